/*
 * Answers what Occasion asks from a run up a tower instead of from a quest: enemies, entry price
 * and bonuses come from the run and its current step, the cost limit from its rule choice.
 * EventTowerOccasion replaces the heading, the rule text, the check for the wounded, the strength
 * left and the saving. The run is read anew at each call, but Code is taken from the current step
 * once, at construction.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>The next step up a tower. Who has been wounded on the way stays so.</summary>
internal class TowerOccasion(TowerVO run) : Occasion(run.currentTowerStepMasterVO.code, (int)PartyVO.KINDS.TOWER)
{
    /// <summary>
    /// Without a quest the inherited Finds is null, and the inherited Describe can't be used
    /// because it needs one.
    /// </summary>
    public override QuestMasterVO? Quest => null;

    public override TowerVO Tower => run;

    public override string Title(string? given) => given ?? "編成";

    public override bool IsSpecial => run.isSpecialTower;

    public override void Describe(SpecialInfoDialog bonuses) => bonuses.Initialize(run);

    /// <summary>
    /// An enemy who stands in two groups of the step is listed once; CountOf supplies the number.
    /// </summary>
    public override List<EnemyUnitMasterVO> Enemies =>
        [.. run.currentTowerStepMasterVO.enemyGroupMasterVOs.SelectMany(static group => group.enemyUnitMasterVOs).Distinct()];

    public override int CountOf(EnemyUnitMasterVO enemy) => run.GetEnemyNumforSelectStep(enemy.code, run.currentTowerStepMasterVO);

    public override List<int>? Groups => run.masterVO?.currentTowerGroupMaster?.groups;

    /// <summary>
    /// Free when required_ap is 0 or no AP item is found. With 5 it gives (rice, 5), and
    /// MissingEntry compares that 5 with the player's ap, not with have_num, because the item isAP.
    /// </summary>
    public override (ItemMasterVO Item, int Count)? Entry =>
        run.currentTowerStepMasterVO.required_ap is > 0 and var count
        && MasterVO.Instance.item_masters.Find(static item => item.isAP) is { } rice
            ? (rice, count)
            : null;

    public override bool IsWounded(int unitId) => run.isDeadUnit(unitId);

    /// <summary>What he has left. Whoever has not climbed yet is measured like the others.</summary>
    public virtual (int Hp, int Mp) StrengthOf(UnitVO unit)
    {
        var climber = ClimberOf(unit.id) ?? TowerUnitVO.ConvertFromUnitVO(unit);
        return (climber.hp, climber.mp);
    }

    public TowerUnitVO? ClimberOf(int unitId) => run.units?.Find(entry => entry.unit_id == unitId);

    /// <summary>
    /// The rule's cost replaces the player's own limit even when it is higher: a rule of 120
    /// against a limit of 100 gives 120.
    /// </summary>
    public override int CostLimit => RuledCost ?? base.CostLimit;

    /// <summary>A higher limit would be paid for in vain.</summary>
    public override string? FixedCost => RuledCost is null ? null : "この階のコストは固定されています";

    protected override TowerRuleChoiceMasterVO? Choice => run.TowerRuleChoiceMaster;

    public override PresetKindType PresetKind => PresetKindType.Solo;

    public override bool HasPresetsOnServer => true;
}

/// <summary>An event's tower has rules that the player chooses, and its fighters can be rested for an item.</summary>
internal sealed class EventTowerOccasion(TowerVO run) : TowerOccasion(run)
{
    public override string Title(string? given)
    {
        var tower = Tower.masterVO!;
        string title = $"{tower.name}  {Tower.CurrentPostiontoString()}";
        return Tower.currentTowerStepMasterVO.extra_flg ? title : $"{title}/{tower.GetLastStepPositionExceptEx()}階";
    }

    public override string Rule => Tower.TowerRuleChoiceMaster is { rule_description: { Length: > 0 } rule } ? rule : "なし";

    public override bool IsWounded(int unitId) => Tower.isDeadUnitEventTower(unitId);

    /// <summary>
    /// Whoever has no entry in the run counts with the values of his statusVO.
    /// </summary>
    public override (int Hp, int Mp) StrengthOf(UnitVO unit) => ClimberOf(unit.id)?.LeftNow ?? (unit.statusVO.hp, unit.statusVO.mp);

    public override void Save(List<PartyVO> parties, Action saved) =>
        App.proxy.partyProxy.ReflectParty(PartyKind, parties, _ => saved(), tower_rule_choice_code: Tower.rule_choice_code);
}
