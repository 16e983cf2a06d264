using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.ScoreAttacks;
using LocalServer.Units;

namespace LocalServer.Parties;

/// <summary>
/// Puts parties together for a player who does not want to: the strongest of the elements that he named, who fit together into what it may
/// cost, and somebody who heals. Those who find no place in the main party fill the ones behind it, if the quest takes more than one.
/// </summary>
public static class Recommendation
{
    public static List<PartyReply> For(Call call)
    {
        var values = call.Values;
        var main = values.Number("main_attribute_kind", 0);
        var others = values.Numbers("attribute_kinds");
        var force = values.Number("group_kind", 0);
        var isSpecial = values.Flag("is_sp_score_attack");
        var allowed = isSpecial ? SpecialScoreAttack.Allowed(call, values.Text("option_code")) : call.Records.Of<Unit>(call.Player.Id);
        var quest = call.Masters.Find("quest_masters", values.OptionalText("kind_code") ?? "");
        var parties = Choose(
            call.Masters,
            allowed.Where(unit => force <= 0 || Fighters.Force(unit, call.Masters) == force),
            call.Records.Of<Weapons.Weapon>(call.Player.Id),
            element =>
                element == main ? 2
                : others.Contains(element) ? 1
                : 0,
            isSpecial ? int.MaxValue : Expedition.CostLimit(call),
            Math.Max(1, quest?.Number("party_count_limit") ?? 1)
        );
        return [.. parties.Select((party, index) => Reply(values.Number("kind"), index, party))];
    }

    /// <param name="wish">How much the player wants fighters of an element.</param>
    /// <param name="left">What all of them may cost.</param>
    public static List<Formation> Choose(
        MasterRows masters,
        IEnumerable<Unit> units,
        IEnumerable<Weapons.Weapon> weapons,
        Func<int, int> wish,
        int left,
        int partyCount
    )
    {
        var parties = Enumerable.Range(0, partyCount).Select(_ => new Formation(masters)).ToList();
        var best = units
            .OrderByDescending(unit => wish(masters.Get("unit_masters", unit.UnitCode).Number("attribute_kind")))
            .ThenByDescending(unit => Fighters.Power(unit, weapons, masters))
            .ToList();
        // Without somebody who heals no party lasts.
        foreach (var unit in best.Where(unit => Fighters.Heals(unit.UnitCode, masters)).Take(1).Union(best))
        {
            var cost = Fighters.Cost(unit, masters);
            if (cost <= left && parties.Exists(party => party.Take(unit)))
                left -= cost;
        }
        parties.ForEach(party => party.ChooseLeader(best));
        return parties;
    }

    private static PartyReply Reply(int kind, int index, Formation party) =>
        new(
            kind,
            index,
            [
                .. party
                    .Units.Select((unit, place) => (unit, place))
                    .Where(slot => slot.unit is not null)
                    // Lent fighters have no number of their own.
                    .Select(slot => new PartyPlace(Math.Max(0, slot.unit!.Id), slot.unit.UnitCode, slot.place)),
            ],
            party.Leader,
            ""
        );
}
