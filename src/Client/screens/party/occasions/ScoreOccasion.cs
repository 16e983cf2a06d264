using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>A quest that is fought for points.</summary>
internal sealed class ScoreOccasion(string code, int kind, string? term) : Occasion(code, kind)
{
    public override string Room => contest;

    public override string? Rule => term is null ? null : RuleOf(term)?.rule_description ?? "なし";

    public override PresetKindType PresetKind => PresetKindType.ScoreAttack;

    private static TowerRuleChoiceMasterVO? RuleOf(string term)
    {
        var rows = MasterVO.Instance;
        string? group = rows.score_attack_term_masters.Find(row => row.code == term)?.tower_rule_choice_group_code;
        return string.IsNullOrEmpty(group) ? null : rows.tower_rule_choice_masters.Find(choice => choice.group_code == group);
    }
}

/// <summary>Copies of all fighters are lent for it, and each cost limit has a party of its own.</summary>
internal sealed class SpecialScoreOccasion(string code, int kind) : Occasion(code, kind)
{
    public override string Room => contest;

    public override int PartyKind => SpecialScoreAttack.PartyKind;

    protected override PartyVO? Offered(int index) => null;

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
