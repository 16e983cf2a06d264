using Orvane.Battle.UI;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Battle.Unit;

// The leaders' passive abilities, announced before the first blow.
public sealed partial class BattleUnitManager
{
    public bool HasUnitPassive() => HasPlayerUnitPassive() || HasPvpUnitPassive();

    public bool HasPlayerUnitPassive() => playerBattleUnitList.Exists(static view => Works(view.GetPassiveAbilityMaster(), view.unitVO));

    public bool HasPvpUnitPassive() => pvpEnemyBattleUnitList.Exists(static view => Works(view.GetPassiveAbilityMaster(), view.unitVO));

    /// <summary>A banner over each leader who brings one.</summary>
    public void ShowPassiveName()
    {
        if (HasPlayerUnitPassive())
            foreach (var view in playerBattleUnitList)
                if (view.IsLeader && view.GetPassiveAbilityMaster() is { } passive)
                    CreatePsssiveName(passive, view);
        if (HasPvpUnitPassive())
            foreach (var view in pvpEnemyBattleUnitList)
                if (view.pvpEnemyUnitVO.leader_flag && view.GetPassiveAbilityMaster() is { } passive)
                    CreatePsssiveName(passive, view);
    }

    /// <summary>Shows the leader's passive ability on all for whom it works; points at the start show on the leader alone.</summary>
    public void ShowPassiveEffect()
    {
        foreach (var view in playerBattleUnitList)
            ShowPassiveEffect(view, view.GetPassiveAbilityMaster(), view.unitVO, view.IsLeader);
        foreach (var view in pvpEnemyBattleUnitList)
            ShowPassiveEffect(view, view.GetPassiveAbilityMaster(), view.unitVO, view.pvpEnemyUnitVO.leader_flag);
    }

    /// <summary>How long a banner stays.</summary>
    public float GetShowPassiveNameAnimTime() => LeaderSkillStarting.GetAnimTime();

    private const float overHead = 30;
    private const float fromEdge = 8;

    private static void CreatePsssiveName(PassiveAbilityMasterVO passive, BattleUnitBase leader)
    {
        var parent = uiManager.upperUnitInfoManager.Node;
        var banner = Dialogs.New<LeaderSkillStarting>(parent);
        banner.Initialize(passive);
        // Whoever stands at the edge is announced whole as well.
        var place = leader.Chip.Above(1, overHead);
        float farthest = (Stage.DesignSize.X - banner.Node.Width) / 2 - fromEdge;
        banner.Node.Position = parent.FromStage(place with { X = Math.Clamp(place.X, -farthest, farthest) });
    }

    private static void ShowPassiveEffect(BattleUnitBase view, PassiveAbilityMasterVO? passive, UnitVO unit, bool isLeader)
    {
        if (Works(passive, unit) && (isLeader || !passive!.IsBattleStartSpUp))
            view.ShowPassiveEffect(passive!);
    }

    private static bool Works(PassiveAbilityMasterVO? passive, UnitVO unit) => passive is not null && passive.IsPassiveTarget(unit);
}
