using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>A quest that is fought for points.</summary>
internal sealed class ScoreOccasion(string code, int kind, string? term) : Occasion(code, kind)
{
    public override string Room => contest;

    public override string? Rule => term is null ? null : Choice?.rule_description ?? "なし";

    public override int CostLimit => Math.Min(RuledCost ?? int.MaxValue, base.CostLimit);

    public override PresetKindType PresetKind => PresetKindType.ScoreAttack;

    protected override TowerRuleChoiceMasterVO? Choice =>
        ChoiceOf(MasterVO.Instance.score_attack_term_masters.Find(row => row.code == term)?.tower_rule_choice_group_code);
}

/// <summary>Copies of all fighters are lent for it, and each cost limit has a party of its own.</summary>
internal sealed class SpecialScoreOccasion(string code, int kind) : Occasion(code, kind)
{
    public override string Room => contest;

    public override int PartyKind => SpecialScoreAttack.PartyKind;

    /// <summary>What the player has taken upon himself; he may change his mind while the parties stand there.</summary>
    protected override TowerRuleChoiceMasterVO? Choice =>
        ChoiceOf(SpecialScoreAttack.ChosenRules.Find(static option => option.isTowerRule)?.kind_code);

    public override PresetKindType PresetKind =>
        SpecialScoreAttack.Term is { MaxCosts: { Count: > 0 } costs }
        && Kind > PartyVO.SP_SCORE_BASE_KIND
        && Kind <= PartyVO.SP_SCORE_BASE_KIND + costs.Max()
            ? PresetKindType.SpScoreAttack
            : PresetKindType.Solo;

    public override bool HasPresetsOnServer => true;

    public override void Save(List<PartyVO> parties, Action saved) =>
        App.proxy.partyProxy.ReflectSpScoreAttackParty(PartyKind, parties[0], _ => saved(), SpecialScoreAttack.Member?.option_codes);
}
