using Rules.Protocol;

namespace Orvane.VO;

/// <summary>One restriction of a rule choice: on the party, on the battle or on how it is won.</summary>
public class TowerRuleMasterVO
{
    public string choice_code;
    public int rule_kind;
    public List<int> target_attributes;
    public List<string> target_kinds;
    public string active_ability_code;
    public int party_rule_kind;
    public int party_rule_amount;
    public int battle_rule_kind;
    public int battle_rule_amount;
    public int win_rule_kind;
    public int win_rule_amount;

    public enum PARTY_RULE_KIND
    {
        NONE = (int)PartyRule.None,
        PARTY_COST = (int)PartyRule.Cost,
        PARTY_MEMBER_NUM = (int)PartyRule.Members,
        ALL_SAME_ATTRIBUTE = (int)PartyRule.OneAttribute,
    }

    /// <summary>Rules are told by the description of their choice.</summary>
    public string GetRuleText => "";

    /// <summary>Whether a party keeps to it. What it costs is counted for all parties together.</summary>
    public bool Allows(IReadOnlyCollection<UnitVO> party) =>
        (PARTY_RULE_KIND)party_rule_kind switch
        {
            PARTY_RULE_KIND.PARTY_MEMBER_NUM => party.Count <= party_rule_amount,
            PARTY_RULE_KIND.ALL_SAME_ATTRIBUTE => party.Select(static unit => unit.unitMaster.attribute_kind).Distinct().Count() < 2,
            _ => true,
        };

    /// <summary>What all parties together may cost by a choice; null when it says nothing about that.</summary>
    public static int? CostOf(TowerRuleChoiceMasterVO? choice) =>
        Of(choice).Find(static rule => rule.party_rule_kind == (int)PARTY_RULE_KIND.PARTY_COST)?.party_rule_amount;

    /// <summary>The rules of a choice in order; none without a choice.</summary>
    public static List<TowerRuleMasterVO> Of(TowerRuleChoiceMasterVO? choice) =>
        choice is null ? [] : MasterVO.Instance.tower_rule_masters.FindAll(rule => rule.choice_code == choice.code);
}
