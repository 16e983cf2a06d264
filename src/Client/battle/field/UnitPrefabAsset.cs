/*
 * Creates a figure from a template under the given parent, then initializes its view before
 * returning it, so callers get a view that already has its data.
 */
using Orvane.VO;

namespace Orvane.Battle.Unit;

/// <summary>Builds the figures on the field from their templates.</summary>
public sealed class UnitPrefabAsset : Component
{
    public OwnBattleUnit BuildOwnBattleUnit(UnitVO unit, BattlePartyVO party, Node parent) => Build<OwnBattleUnit>(unit, party, parent);

    public PlayerBattleUnit BuildPlayerBattleUnit(UnitVO unit, BattlePartyVO party, Node parent) =>
        Build<PlayerBattleUnit>(unit, party, parent);

    public EnemyBattleUnit BuildEnemyBattleUnit(EnemyUnitVO enemy, Node parent)
    {
        // Here Create itself yields the view; the unit template instead needs one added.
        var view = (enemy.IsLarge ? _largeEnemyPrefab : _enemyPrefab).Create<EnemyBattleUnit>(parent);
        view.Initialize(enemy);
        return view;
    }

    public PvPEnemyBattleUnit BuildPvPEnemyBattleUnit(PvPRivalVO.EnemyUnitVO rival, Node parent)
    {
        var root = _unitPrefab.Create(parent);
        // The view goes on the child, not the root; `!` checks nothing at run time, so the
        // template must contain "Unit".
        var view = root.Find("Unit")!.Add<PvPEnemyBattleUnit>();
        view.Initialize(root, rival);
        return view;
    }

    /// <summary>
    /// Shared by own, player and PvP enemy figures, which differ in the component added.
    /// </summary>
    [Bound]
    private Template _unitPrefab = null!;

    [Bound]
    private Template _enemyPrefab = null!;

    [Bound]
    private Template _largeEnemyPrefab = null!;

    private T Build<T>(UnitVO unit, BattlePartyVO party, Node parent)
        where T : PlayerBattleUnit, new()
    {
        var root = _unitPrefab.Create(parent);
        var view = root.Find("Unit")!.Add<T>();
        view.Initialize(root, unit, party);
        return view;
    }
}
