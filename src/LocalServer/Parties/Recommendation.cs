using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Parties;

/// <summary>
/// Puts a party together for a player who does not want to: the strongest of the elements that he named, who fit together into what it may
/// cost.
/// </summary>
public static class Recommendation
{
    public static List<PartyReply> For(Call call)
    {
        var values = call.Values;
        var main = values.Number("main_attribute_kind", 0);
        var others = values.Numbers("attribute_kinds");
        var force = values.Number("group_kind", 0);
        var weapons = call.Records.Of<Weapons.Weapon>(call.Player.Id);
        var candidates = call
            .Records.Of<Unit>(call.Player.Id)
            .Where(unit => force == 0 || Fighters.Force(unit, call.Masters) == force)
            .Select(unit =>
            {
                var element = call.Masters.Get("unit_masters", unit.UnitCode).Number("attribute_kind");
                return (
                    unit,
                    wish: element == main ? 2
                    : others.Contains(element) ? 1
                    : 0,
                    power: Fighters.Power(unit, weapons, call.Masters),
                    cost: Fighters.Cost(unit, call.Masters)
                );
            })
            .OrderByDescending(candidate => candidate.wish)
            .ThenByDescending(candidate => candidate.power);
        var left = Expedition.CostLimit(call);
        var chosen = new List<PartyPlace>();
        foreach (var (unit, _, _, cost) in candidates)
        {
            if (chosen.Count == Layout.Places || cost > left)
                continue;
            left -= cost;
            chosen.Add(new PartyPlace(unit.Id, unit.UnitCode, chosen.Count));
        }
        return [new PartyReply(values.Number("kind"), 0, chosen, 0, "")];
    }
}
