using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.ScoreAttacks;
using LocalServer.Towers;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Parties;

/// <summary>
/// Puts parties together for a player who does not want to: the strongest who fit together into what it may cost, with somebody who heals and
/// somebody of the element that he wants most. What the enemies resist counts for nothing: it wins no battle more, and whoever is left with less
/// power than before takes that for a mistake. Only those who get at a barrier are worth more while it stands. The main party is filled first,
/// then those behind it, if the quest takes more than one.
/// </summary>
public static class Recommendation
{
    // What a player's wishes, and an enemy's barrier, add to a fighter's strength. An advantage makes up for a third of it: whoever has just come is
    // only in the way.
    private const double Favourite = 0.5;
    private const double Unwanted = -0.9;
    private const double BreakingBarriers = 1;

    public static List<PartyReply> For(Call call)
    {
        var values = call.Values;
        var asked = values.Number("main_attribute_kind", 0);
        var others = values.Numbers("attribute_kinds");
        var isSpecial = values.Flag("is_sp_score_attack");
        var units = isSpecial ? SpecialScoreAttack.Allowed(call, values.Text("option_code")) : call.Records.Of<Unit>(call.Player.Id);
        var code = values.OptionalText("kind_code") ?? "";
        var quest = call.Masters.Find("quest_masters", code);
        // Whoever defends in the arena keeps to the same limit as his rivals.
        var kind = (PartyKind)values.Number("kind") switch
        {
            PartyKind.DuelDefence => PartyKind.Duel,
            PartyKind.EventDuelDefence => PartyKind.EventDuel,
            var own => own,
        };
        var encounter = Encounter.For(call, kind, code);
        var barrier = encounter?.BarrierElement(call) ?? 0;
        var main = asked > 0 ? asked : barrier;
        var rules = isSpecial
            ? SpecialScoreAttack.RulesOf(call, values.Texts("option_codes"))
            : encounter?.RulesOf(call, values.OptionalText("pvp_code") ?? code) ?? new PartyRules(call, "", Expedition.CostLimit(call));
        var resting = encounter?.RestingUnitIds(call) ?? [];
        var favoured = values.Flag("is_special_effect") ? Favoured(call) : [];
        var weapons = call.Records.Of<Weapon>(call.Player.Id);
        var parties = Choose(
            call.Masters,
            OfOneAttribute(call.Masters, rules, Admitted(call, quest, units.Where(unit => !resting.Contains(unit.Id))), weapons, element =>
                element == main ? 2
                : others.Contains(element) ? 1
                : 0
            ),
            weapons,
            unit =>
                (favoured.Contains(unit.UnitCode) ? Favourite : 0)
                + (barrier > 0 && ElementOf(unit) == barrier ? BreakingBarriers : 0)
                + (ElementOf(unit) == main || others.Contains(ElementOf(unit)) ? 0 : Unwanted),
            rules.MostCost,
            Math.Max(1, quest?.Number("party_count_limit") ?? encounter?.PartyCount(call) ?? 1),
            rules.MostMembers,
            unit => ElementOf(unit) == main
        );
        return [.. parties.Select((party, index) => Reply((PartyKind)values.Number("kind"), index, party))];

        int ElementOf(Unit unit) => call.Masters.Get("unit_masters", unit.UnitCode).Number("attribute_kind");
    }

    /// <summary>The best party that the rules allow.</summary>
    public static Formation Under(PartyRules rules, IEnumerable<Unit> units, List<Weapon> weapons, MasterRows masters) =>
        Choose(masters, OfOneAttribute(masters, rules, units, weapons), weapons, static _ => 0, rules.MostCost, 1, rules.MostMembers)[0];

    /// <param name="wish">How much more than his strength a fighter counts because the player wants him; 0 for as much.</param>
    /// <param name="left">What all of them may cost.</param>
    /// <param name="mostMembers">Of each party.</param>
    /// <param name="isAskedFor">Of these one comes along in each party, if he can.</param>
    public static List<Formation> Choose(
        MasterRows masters,
        IEnumerable<Unit> units,
        IEnumerable<Weapon> weapons,
        Func<Unit, double> wish,
        int left,
        int partyCount,
        int mostMembers = Layout.Places,
        Func<Unit, bool>? isAskedFor = null
    )
    {
        var powers = units.ToDictionary(unit => unit, new Equipment(masters, weapons).Power);
        var strongest = powers.Keys.OrderByDescending(unit => powers[unit]).ToList();
        var search = new BestFour(masters, Worth, isAskedFor ?? (static _ => false));
        // Where the main party leaves little, one costly fighter may do less than some small ones in both behind it.
        return new[] { Fill(sharesRest: false), Fill(sharesRest: true) }.MaxBy(parties =>
            parties.SelectMany(party => party.Units).OfType<Unit>().Sum(Worth)
        )!;

        int Worth(Unit unit) => (int)(powers[unit] * (1 + wish(unit)));

        List<Formation> Fill(bool sharesRest)
        {
            var (rest, free) = (strongest.ToList(), left);
            var parties = new List<Formation>();
            for (var index = 0; index < partyCount; index++)
            {
                var party = new Formation(masters);
                foreach (var unit in search.Among(rest, sharesRest && index > 0 ? free / (partyCount - index) : free, mostMembers))
                {
                    party.Take(unit);
                    free -= Fighters.Cost(unit, masters);
                    rest.Remove(unit);
                }
                party.ChooseLeader(strongest);
                parties.Add(party);
            }
            return parties;
        }
    }

    /// <summary>Where only one may come, that of the four strongest.</summary>
    /// <param name="wish">How much the player wants to see it: that comes before strength.</param>
    private static IEnumerable<Unit> OfOneAttribute(
        MasterRows masters,
        PartyRules rules,
        IEnumerable<Unit> units,
        List<Weapon> weapons,
        Func<int, int>? wish = null
    ) =>
        !rules.AsksForOneAttribute
            ? units
            : units
                .GroupBy(unit => masters.Get("unit_masters", unit.UnitCode).Number("attribute_kind"))
                .MaxBy(group =>
                    (
                        wish?.Invoke(group.Key) ?? 0,
                        group.Select(new Equipment(masters, weapons).Power).OrderDescending().Take(Layout.Places).Sum()
                    )
                )
                ?? Enumerable.Empty<Unit>();

    /// <summary>Those who may go there, and whom the player wants to see.</summary>
    private static IEnumerable<Unit> Admitted(Call call, Row? quest, IEnumerable<Unit> units)
    {
        var force = call.Values.Number("group_kind", 0);
        var climb = (PartyKind)call.Values.Number("kind") == PartyKind.Tower ? Climb.At(call, call.Values.Text("kind_code")) : null;
        var forces = climb?.ForcesOfToday ?? quest?.Numbers("allowed_groups").ToList() ?? [];
        return units.Where(unit =>
            Fighters.Force(unit, call.Masters) is var own
            && (force <= 0 || own == force)
            && (forces.Count == 0 || forces.Contains(own))
            && climb?.HasFallen(unit) != true
        );
    }

    /// <summary>The fighters whom a campaign gives an advantage over these enemies, or who find more there.</summary>
    private static HashSet<string> Favoured(Call call)
    {
        var enemies = call.Values.Texts("enemy_unit_codes").ToHashSet();
        var drops = call.Values.Texts("drop_item_codes").ToHashSet();
        return
        [
            .. call
                .Masters.All("sp_attack_masters")
                .Where(row =>
                    row.IsOpen(call.Now) && (enemies.Contains(row.Text("sp_attack_enemy")) || drops.Contains(row.Text("sp_attack_item")))
                )
                .Select(row => row.Text("sp_attack_from")),
        ];
    }

    private static PartyReply Reply(PartyKind kind, int index, Formation party) =>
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
