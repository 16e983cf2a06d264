/*
 * Lays out the cursors for the targets that a skill can reach, and clears them away. CreateCursors
 * goes by the target kind of the effect: it makes either one cursor for each eligible unit, listed
 * in soloCursors, or a single unlisted one for a whole party or side. A tap on a solo cursor gives
 * the order with its unit as the target, while a group cursor goes through OnClickCursor and names
 * nobody.
 */
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.UI;

// Which glasses lie over whom.
public sealed partial class TargetCursorManager
{
    [Bound]
    private Template _soloCursorPrefab = null!;

    /// <summary>Over a friend.</summary>
    [Bound]
    private Template _friendCursorPrefab = null!;

    [Bound]
    private Template _partyCursorPrefab = null!;

    /// <summary>Lies lower: other parties stand behind.</summary>
    [Bound]
    private Template _firstPartyCursorPrefab = null!;

    [Bound]
    private Template _allCursorPrefab = null!;

    [Bound]
    private Template _allEnemyCursorPrefab = null!;

    [Bound]
    private Node _cursorParent = null!;

    private readonly List<TargetCursor> soloCursors = [];

    private void CreateCursors()
    {
        var units = App.core.currentBattle!.unitManager!;
        // The kinds are grouped as in SkillOrders.Give, so that the cursor shows the reach of the
        // order; change both together. A kind without a case gets no cursor.
        switch ((TargetKinds)Effect.target_kind)
        {
            case TargetKinds.AllyOne when ReachesAll:
            case TargetKinds.AllyParty or TargetKinds.AllyPartyDead:
                CreatePartyCursor();
                break;
            case TargetKinds.AllyOne:
                int party = PartyVO.GetPartyIndexFor(user!.unit_vo);
                // Other parties' units may be in the list too, so the index keeps the choice
                // within the user's own party.
                CreateSoloCursors(units.playerBattleUnitList, view => view.unitVO.alive && PartyVO.GetPartyIndexFor(view.unitVO) == party);
                break;
            case TargetKinds.AllySelf:
                CreateSoloCursors(units.playerBattleUnitList, view => view.unitVO.battle_index == user!.battle_index);
                break;
            case TargetKinds.AllyDead:
                CreateSoloCursors(units.playerBattleUnitList, static view => !view.unitVO.alive);
                break;
            case TargetKinds.AllyAll or TargetKinds.AllyAllDead:
                CreateAllCursor(isPlayerSide: true);
                break;
            case TargetKinds.EnemyOne when !ReachesAll:
                CreateSoloCursors(units.enemyBattleUnitList, static view => view.enemyUnitVO is { pos: >= 1, alive: true });
                break;
            // EnemyOne comes here only when ReachesAll holds, because the guarded case above takes
            // it otherwise.
            case TargetKinds.EnemyOne or TargetKinds.EnemyParty or TargetKinds.EnemyAll or TargetKinds.EnemyRandom:
                CreateAllCursor(isPlayerSide: false);
                break;
        }
    }

    private void CreateSoloCursors<T>(List<T> views, Predicate<T> isTarget)
        where T : BattleUnitBase
    {
        foreach (var view in views)
            if (isTarget(view))
                CreateSoloCursor(view);
    }

    private void CreateSoloCursor(BattleUnitBase view)
    {
        // A unit carries one solo cursor at most, so asking again for the same view adds nothing.
        if (soloCursors.Exists(cursor => ReferenceEquals(cursor.unit, view)))
            return;
        var template = view is EnemyBattleUnit ? _soloCursorPrefab : _friendCursorPrefab;
        var cursor = template.Create<TargetCursor>(_cursorParent);
        // The target is read from the view at the tap, not when the cursor is made.
        cursor.Initialize(() => GiveOrder(view.unitVOBase), TargetCursor.RANGE_TYPE.SOLO, view);
        soloCursors.Add(cursor);
    }

    private void CreatePartyCursor()
    {
        bool isAlone = App.core.currentBattle!.record.partiesNum < 2;
        CreateGroupCursor(isAlone ? _partyCursorPrefab : _firstPartyCursorPrefab, TargetCursor.RANGE_TYPE.PT);
    }

    private void CreateAllCursor(bool isPlayerSide) =>
        CreateGroupCursor(isPlayerSide ? _allCursorPrefab : _allEnemyCursorPrefab, TargetCursor.RANGE_TYPE.ALL);

    /// <summary>Makes the cursor for a whole group; its template says where it lies.</summary>
    private void CreateGroupCursor(Template template, TargetCursor.RANGE_TYPE range) =>
        template.Create<TargetCursor>(_cursorParent).Initialize(OnClickCursor, range, null);

    private void DisposeAllCursors()
    {
        // Stale entries would make CreateSoloCursor skip their units next time. A tapped cursor
        // has already moved out of this parent, so it can finish fading.
        soloCursors.Clear();
        _cursorParent.ClearChildren();
    }
}
