/*
 * Finds what has stayed wrong too long in a running battle. Look returns the first complaint or
 * null, and Lasts counts in since, for each component and word, how long a condition has held
 * without a break. Each call adds one clock step, so Look must run once a frame or the limits no
 * longer mean seconds.
 */
using Engine;
using Orvane.Battle;
using Orvane.Battle.UI;
using Orvane.Battle.Unit;

namespace Client.Tests.ways.players;

/// <summary>
/// Looks at the battle on the screen after each frame: whoever can fight does, whoever has an order carries it out or takes another one, and nothing
/// is left of the fallen.
/// </summary>
public sealed class BattleWatch
{
    /// <returns>What is not as it should be.</returns>
    public string? Look(BaseBattle? battle)
    {
        // The counts belong to components of the battle before, so another battle starts from
        // nothing.
        if (battle != watched)
            since.Clear();
        watched = battle;
        // Pauses, wave events and special skills stop the counts without clearing them: 4 seconds
        // before a pause go on from 4 after it.
        if (
            battle is not { _mode: BattleMode.BATTLE_LOOP, HasBegun: true, IsSpecialSkill: false, IsBattleServerFinished: false }
            || battle.uiManager!.GetPaused()
            || battle.unitManager!.isWaveEvent
        )
            return null;
        var (hud, units) = (battle.uiManager, battle.unitManager);
        foreach (var view in units.ownBattleUnitList)
        {
            var unit = view.unitVO;
            bool canAct = unit.alive && !unit.IsOutOfHand && view.Node.ActiveInTree;
            // The limit grows with atb_total_msec: 4000 gives 10 + 2 * 4 = 18 seconds, and a
            // negative value counts as 0.
            if (Lasts(view, "rests", canAct && !IsActing(view) && !IsInHand(view), 10 + 2 * Math.Max(unit.atb_total_msec, 0) / 1000f))
                return $"{view.unitName} does nothing, with {view.info.nowATBPercent:0.00} of his turn";
            if (Lasts(view, "order", canAct && unit.action_inquiry, 20))
                return $"{view.unitName} has an order, and neither carries it out nor takes another one";
        }
        foreach (var view in units.enemyBattleUnitList.Concat<BattleUnitBase>(units.pvpEnemyBattleUnitList))
            if (Lasts(view, "rests", view.unitVOBase is { alive: true, hasStun: false } && view.Node.ActiveInTree && !IsActing(view), 60))
                return $"{view.unitName} does nothing";
        foreach (
            var view in units.playerBattleUnitList.Concat<BattleUnitBase>(units.enemyBattleUnitList).Concat(units.pvpEnemyBattleUnitList)
        )
            if (
                Lasts(view, "touch", !view.unitVOBase.alive && IsShown(hud.buffEffectManager.getUnitChipCursor(view)), 5)
                || Lasts(view, "bar", !view.unitVOBase.alive && IsShown(hud.upperUnitInfoManager.GetUpperUnitInfo(view)), 5)
            )
                return $"{view.unitName} has fallen, and his bar or his window is still there";
        var panels = hud.panelManager;
        // While a target is being chosen the counts for words and glasses go back to 0, so both
        // may stay as long as the choice lasts.
        bool isChoosing = panels.targetCursorManager.Chosen is not null;
        return Lasts(panels, "skills", panels.actionPanel is { Node.ActiveInTree: true, unitVO.alive: false }, 3)
                ? "The skills of somebody who has fallen are open"
            : Lasts(panels, "target", !isChoosing && panels.Node.GetBelow<SkillDescription>() != null, 3)
            || Lasts(panels, "glass", !isChoosing && panels.Node.GetBelow<TargetCursor>() != null, 3)
                ? "Nobody chooses a target, but glasses or words ask for one"
            : null;
    }

    /// <summary>Seconds of the battle for which something has been so.</summary>
    private readonly Dictionary<(Component Of, string What), float> since = [];

    /// <summary>
    /// Look sets it before IsInHand reads it, so it is not null there.
    /// </summary>
    private BaseBattle? watched;

    /// <summary>
    /// Rests on the order of MODE: a value put between ATTACK and MAGIC_LOOP counts as acting, and
    /// one outside them doesn't, save JUMP_LOOP.
    /// </summary>
    private static bool IsActing(BattleUnitBase view) =>
        view.mode is >= BattleUnitBase.MODE.ATTACK and <= BattleUnitBase.MODE.MAGIC_LOOP or BattleUnitBase.MODE.JUMP_LOOP;

    /// <summary>He has his turn, and waits for an order. With automatic play on nobody may wait for long.</summary>
    private bool IsInHand(PlayerBattleUnit view) =>
        !watched!.IsAutomatic
        && view.info.isAtbMax
        && watched.uiManager!.faceManager.FindFace(view.unitVO)?.Node.GetBelow<FaceCard>()!.State == FaceState.Chosen;

    private static bool IsShown(Component? part) => part != null && part.Node.ActiveInTree;

    /// <summary>
    /// One frame without the condition sets the count back to 0. The limit itself is still allowed:
    /// with a step of 0.5 and a longest of 3, the sixth frame gives 3 and passes, the seventh gives
    /// 3.5 and is reported.
    /// </summary>
    private bool Lasts(Component of, string what, bool holds, float longest)
    {
        since[(of, what)] = holds ? since.GetValueOrDefault((of, what)) + Stage.Current.Clock.Step : 0;
        return since[(of, what)] > longest;
    }
}
