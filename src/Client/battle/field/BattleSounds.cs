using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;

namespace Orvane.Battle;

/// <summary>What is heard in a battle.</summary>
internal static class BattleSounds
{
    /// <summary>An effect by its name or package; false when there is none.</summary>
    public static bool Play(string? name)
    {
        string effect = NameOf(name);
        if (effect.Length == 0 || SoundNames.PathOf(effect) is null)
            return false;
        SoundManager.Instance.LoadAndPlaySE(effect);
        return true;
    }

    public static void PlayUnitDeath() => Play(Own.unitDeath);

    public static void PlayUnitMagic() => Play(Own.unitMagic);

    public static void PlayEnemyMagic() => Play(Own.enemyMagic);

    public static void PlayEnemyPop() => Play(Own.enemyPop);

    public static void PlayEnemyDeath(bool isLarge) => Play(isLarge ? Own.bossDead : Own.enemyDead);

    public static void PlayCritical() => Play(Own.critical);

    /// <summary>What a plain blow with that weapon sounds like.</summary>
    public static void PlayNormalAttack(string weaponKind) => Play(Own.GetNormalAttackSE(weaponKind));

    public static void PlayMusic(string? name) => SoundManager.Instance.LoadAndPlayBGM(NameOf(name));

    public static void FadeOutMusic(string? name) => SoundManager.Instance.bgmPlayer.FadeOut(NameOf(name), 2);

    public static void FadeOutEffects() => SoundManager.Instance.sePlayer.FadeOutAll(1);

    /// <returns>False when the fighter has no such line.</returns>
    public static bool Speak(VoiceMasterVO.KIND_ENUM kind, string? unitCode, bool isTransformed)
    {
        if (unitCode is null || VoiceManager.PickVoice((int)kind, unitCode, isSwitchBurstBreakVoice: isTransformed) is not { } voice)
            return false;
        SoundManager.Instance.PlayVoice(voice.voice_path);
        return true;
    }

    /// <summary>One of the main party who has a voice speaks for all; the first when none has.</summary>
    /// <returns>Who it was.</returns>
    public static UnitVO? SpeakOneOf(List<PlayerBattleUnit> units, VoiceMasterVO.KIND_ENUM kind)
    {
        var voices = App.core.voiceMasters;
        var able = units.FindAll(view =>
            view.party_index == 0 && voices.Exists(voice => voice.unit_code == view.unitVO.unit_code && !string.IsNullOrEmpty(voice.number))
        );
        var speaker = able.Count > 0 ? able[App.Chance.Next(able.Count)] : units.FirstOrDefault();
        if (speaker == null)
            return null;
        Speak(kind, speaker.unitVO.unit_code, speaker.isMetamorphosis);
        return speaker.unitVO;
    }

    private static BattleSEAsset Own => BattleSEAsset.Instance;

    private static void Play(SEData? effect)
    {
        if (effect is not null)
            SoundManager.Instance.PlaySE(effect);
    }

    /// <summary>Rows name some sounds with the folder of their package.</summary>
    private static string NameOf(string? name) => name?[(name.LastIndexOf('/') + 1)..] ?? "";
}
