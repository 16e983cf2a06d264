using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Units;

namespace LocalServer.Parties;

/// <summary>What the rule of a tower or a contest allows: it may bound what a party costs, how many go, or ask for one attribute.</summary>
public sealed class PartyRules
{
    private readonly Call call;
    private readonly List<Row> rules;
    private readonly int mostCost;

    /// <param name="mostCost">What a party may cost in any case.</param>
    public PartyRules(Call call, string choiceCode, int mostCost = int.MaxValue)
    {
        (this.call, this.mostCost) = (call, mostCost);
        rules = [.. call.Masters.All("tower_rule_masters").Where(rule => choiceCode.Length > 0 && rule.Text("choice_code") == choiceCode)];
    }

    public int MostCost => Math.Min(Amount(PartyRule.Cost), mostCost);

    public int MostMembers => Amount(PartyRule.Members);

    public bool AsksForOneAttribute => rules.Exists(rule => (PartyRule)rule.Number("party_rule_kind") == PartyRule.OneAttribute);

    public void Check(IReadOnlyList<IReadOnlyList<Unit>> parties)
    {
        if (!Allow(parties))
            throw new Refusal("塔の掟に合わないパーティです。");
    }

    /// <summary>Whether the right ones go, whatever they cost.</summary>
    public bool Allow(IReadOnlyList<IReadOnlyList<Unit>> parties)
    {
        var oneAttribute = AsksForOneAttribute;
        return parties.All(party => party.Count <= MostMembers && !(oneAttribute && AttributesOf(party) > 1));
    }

    private int AttributesOf(IEnumerable<Unit> party) =>
        party.Select(unit => call.Masters.Get("unit_masters", unit.UnitCode).Number("attribute_kind")).Distinct().Count();

    private int Amount(PartyRule kind) =>
        rules
            .Where(rule => (PartyRule)rule.Number("party_rule_kind") == kind)
            .Select(rule => rule.Number("party_rule_amount"))
            .DefaultIfEmpty(int.MaxValue)
            .Min();
}
