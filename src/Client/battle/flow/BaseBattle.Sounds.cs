using Orvane.VO;
using static Orvane.VO.VoiceMasterVO;

namespace Orvane.Battle;

// What is heard at the turns of the battle.
public abstract partial class BaseBattle
{
    /// <summary>The music that plays now.</summary>
    public string? currentBgmPath { get; private set; }

    /// <summary>Whoever spoke for his party when it had lost or given up.</summary>
    public UnitVO? lastSpeaker { get; private set; }

    public void PlayBattleStartSound()
    {
        BattleSounds.SpeakOneOf(unitManager!.playerBattleUnitList, KIND_ENUM.BATTLE_START);
        PlayMetamorphosisBGM(record.bgm_path);
    }

    public void PlayWinSound()
    {
        if (winUnit != null)
            BattleSounds.Speak(KIND_ENUM.WIN, winUnitCode, winUnit.isMetamorphosis);
        BattleSounds.PlayMusic(WIN_BGM);
    }

    public void MusicResultLose()
    {
        lastSpeaker = BattleSounds.SpeakOneOf(unitManager!.playerBattleUnitList, KIND_ENUM.LOSE);
        BattleSounds.Play(LOSE_SE);
        // Against a beast that all strike the damage counts, won or lost.
        if (record.partyKind != (int)PartyVO.KINDS.WORLD_BOSS)
            BattleSounds.PlayMusic(BgmMasterVO.PickBgmName("", (int)BgmMasterVO.BGM_LOCATION_ENUM.BATTLE_RESULT_LOSE, 0, "", "", ""));
    }

    public void PlayBattleRetireSound() => lastSpeaker = BattleSounds.SpeakOneOf(unitManager!.playerBattleUnitList, KIND_ENUM.RETIRE);

    public void FadeOutBGM() => BattleSounds.FadeOutMusic(currentBgmPath);

    public void PlayMetamorphosisBGM(string? name)
    {
        currentBgmPath = name;
        BattleSounds.PlayMusic(name);
    }
}
