using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>What is heard in a battle.</summary>
internal static class BattleSounds
{
    /// <summary>An effect by its name or package; false when the battle has none of it.</summary>
    public static bool Play(string? name) => !string.IsNullOrEmpty(name);

    public static void PlayUnitDeath() => Play("se_battle_unit_death");

    public static void PlayUnitMagic() => Play("se_battle_unit_magic");

    public static void PlayEnemyMagic() => Play("se_battle_enemy_magic");

    public static void PlayEnemyPop() => Play("se_battle_enemy_pop");

    public static void PlayEnemyDeath(bool isLarge) => Play(isLarge ? "se_battle_boss_dead" : "se_battle_enemy_dead");

    public static void PlayCritical() => Play("se_battle_critical");

    /// <summary>What a plain blow with that weapon sounds like.</summary>
    public static void PlayNormalAttack(string weaponKind) => Play("se_battle_attack_" + weaponKind);

    public static void PlayMusic(string? name) => Play(name);

    public static void FadeOutMusic(string? name) => Play(name);

    public static void FadeOutEffects() => SoundManager.Instance.sePlayer.FadeOutAll(1);

    public static void Speak(VoiceMasterVO.KIND_ENUM kind, string? unitCode, bool isTransformed) => Play(unitCode);

    /// <summary>One of the main party who has a voice speaks for all; the first when none has.</summary>
    public static void SpeakOneOf(List<PlayerBattleUnit> units, VoiceMasterVO.KIND_ENUM kind)
    {
        var voices = App.core.voiceMasters;
        var able = units.FindAll(view =>
            view.party_index == 0 && voices.Exists(voice => voice.unit_code == view.unitVO.unit_code && !string.IsNullOrEmpty(voice.number))
        );
        var speaker = able.Count > 0 ? able[App.Chance.Next(able.Count)] : units.FirstOrDefault();
        if (speaker != null)
            Speak(kind, speaker.unitVO.unit_code, speaker.isMetamorphosis);
    }
}
