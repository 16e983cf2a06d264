using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.ScoreAttacks;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Parties;

/// <summary>
/// Puts parties together for a player who does not want to: the strongest of the elements that he named, who fit together into what it may
/// cost. Those who find no place in the main party fill the ones behind it, if the quest takes more than one.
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
        var isSpecial = values.Flag("is_sp_score_attack");
        var allowed = isSpecial ? SpecialScoreAttack.Allowed(call, values.Text("option_code")) : call.Records.Of<Unit>(call.Player.Id);
        var candidates = allowed
            .Where(unit => force <= 0 || Fighters.Force(unit, call.Masters) == force)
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
        var left = isSpecial ? int.MaxValue : Expedition.CostLimit(call);
        var quest = call.Masters.Find("quest_masters", values.OptionalText("kind_code") ?? "");
        var parties = Enumerable
            .Range(0, Math.Max(1, quest?.Number("party_count_limit") ?? 1))
            .Select(_ => new Formation(call.Masters))
            .ToList();
        var codes = new Dictionary<int, string>();
        foreach (var (unit, _, _, cost) in candidates)
        {
            if (cost > left || !parties.Exists(party => party.Take(unit)))
                continue;
            left -= cost;
            codes[unit.Id] = unit.UnitCode;
        }
        return [.. parties.Select((party, index) => Reply(values.Number("kind"), index, party.UnitIds, codes))];
    }

    /// <param name="codes">Of all who go, the strongest first.</param>
    private static PartyReply Reply(int kind, int index, List<int> places, Dictionary<int, string> codes) =>
        new(
            kind,
            index,
            [
                .. places
                    .Select((id, place) => (id, place))
                    .Where(slot => slot.id != 0)
                    .Select(slot => new PartyPlace(Math.Max(0, slot.id), codes[slot.id], slot.place)),
            ],
            // The strongest leads.
            places.IndexOf(codes.Keys.FirstOrDefault(places.Contains, -1)),
            ""
        );
}
