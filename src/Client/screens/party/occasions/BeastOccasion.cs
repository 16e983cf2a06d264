/*
 * Reduces a battle against one shared beast to a single lookup: each concrete class finds its
 * Beast by Code in its own master table, and Enemies wraps the result in a list.
 */
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>Many strike the same one, each in a battle of his own.</summary>
internal abstract class BeastOccasion(string code, int kind) : Occasion(code, kind)
{
    public override string Room => contest;

    /// <summary>
    /// A code without a row makes Beast null, which gives an empty list and not a list that holds
    /// null.
    /// </summary>
    public override List<EnemyUnitMasterVO> Enemies => Beast is { } beast ? [beast] : [];

    protected abstract EnemyUnitMasterVO? Beast { get; }
}

internal sealed class HuntOccasion(string code, int kind) : BeastOccasion(code, kind)
{
    public override PresetKindType PresetKind => PresetKindType.Solo;

    protected override EnemyUnitMasterVO? Beast => MasterVO.Instance.HuntingMasterDic.Find(Code)?.enemy_unit_master;
}

internal sealed class WorldBossOccasion(string code, int kind) : BeastOccasion(code, kind)
{
    public override PresetKindType PresetKind => PresetKindType.WorldBoss;

    protected override EnemyUnitMasterVO? Beast => MasterVO.Instance.WorldBossEnemyMasterDic.Find(Code)?.enemyUnitMaster;
}
