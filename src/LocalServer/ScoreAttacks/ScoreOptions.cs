/*
 * Turns the option codes of an order into limits for the party, a rate for the score and stronger
 * enemies. The constructor refuses codes that don't go together, and all else is read from the
 * rows it has kept. At the start of a battle CostLimit helps to choose the parties, Check tests
 * them and Strengthen changes the enemies; at its end a new instance is built from the stored
 * codes for Rate alone.
 */
using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Requests;
using LocalServer.Units;

namespace LocalServer.ScoreAttacks;

/// <summary>What a player takes upon himself for a higher score; each option is held to.</summary>
public sealed class ScoreOptions
{
    private const int PerMille = 1000;

    /// <summary>What a kind of effect raises in an enemy.</summary>
    private static readonly Dictionary<int, string> Raised = new()
    {
        [1] = "max_hp",
        [3] = "total_offense",
        [4] = "total_defense",
    };

    private readonly Call call;
    private readonly List<Row> chosen;

    public ScoreOptions(Call call, Row term, IReadOnlyList<string> codes)
    {
        this.call = call;
        // Rows of another option group are dropped here, which makes the count below differ: two
        // codes with one from another group leave 1 against 2, and the order is refused.
        chosen = codes
            .Select(code => call.Masters.Find("score_option_masters", code) ?? throw Refusal.Unreadable("option_codes"))
            .Where(option => option.Text("option_group_code") == term.Text("option_group_code"))
            .ToList();
        // Only one option of each kind group may be chosen, which also rules out the same code
        // twice.
        if (chosen.Count != codes.Count || chosen.DistinctBy(option => option.Text("kind_group_code")).Count() != codes.Count)
            throw Refusal.Unreadable("option_codes");
    }

    /// <summary>
    /// Without such an option the limit is the highest int, so that Math.Min in Begin keeps the
    /// other one.
    /// </summary>
    public int CostLimit => Chosen(ScoreOption.MostCost)?.Number("kind_num") ?? int.MaxValue;

    /// <summary>What the party has to keep to; towers have the same rules.</summary>
    public PartyRules Rules
    {
        get
        {
            var rule = Chosen(ScoreOption.TowerRule);
            return new(
                call,
                rule is null
                    ? ""
                    : call
                        .Masters.All("tower_rule_choice_masters")
                        .First(row => row.Text("group_code") == rule.Text("kind_code"))
                        .Text("code")
            );
        }
    }

    /// <summary>Players read it to the last digit, so it is multiplied as they would.</summary>
    public double Rate => (double)chosen.Aggregate(1m, static (rate, option) => rate * (decimal)(option.Ratio("score_rate") ?? 1));

    public void Check(IReadOnlyList<IReadOnlyList<Unit>> parties)
    {
        var units = parties.SelectMany(party => party).ToList();
        var rows = units.ConvertAll(unit => call.Masters.Get("unit_masters", unit.UnitCode));
        // The numbers must match exactly: an option for 2 attributes refuses a party with 1 as
        // well as one with 3. Kinds that weren't chosen pass.
        if (
            !Fits(ScoreOption.Attributes, rows.DistinctBy(row => row.Number("attribute_kind")).Count())
            || !Fits(ScoreOption.WeaponKinds, rows.DistinctBy(row => row.Text("kind")).Count())
            || !Fits(ScoreOption.SpecialLevels, units.Sum(unit => unit.SpecialLevel))
            || !Fits(ScoreOption.LentFighters, units.Count(RaisedFighters.IsLent))
        )
            throw new Refusal("選んだ条件に合わないパーティです。");
        var rules = Rules;
        if (units.Sum(unit => Fighters.Cost(unit, call.Masters)) > rules.MostCost)
            throw new Refusal("コストオーバーのため開始できません。");
        if (!rules.Allow(parties))
            throw new Refusal("選んだ掟に合わないパーティです。");
    }

    /// <summary>A handicap is an ability that works for all enemies.</summary>
    public void Strengthen(StartedBattle battle)
    {
        // Takes every chosen handicap, where Chosen would give only the first.
        var effects = chosen
            .Where(option => (ScoreOption)option.Number("kind") == ScoreOption.Handicap)
            .SelectMany(option => call.Masters.Get("passive_ability_masters", option.Text("kind_code")).Parts("effects"))
            .ToList();
        if (effects.Count == 0)
            return;
        // Distinct keeps a group that is listed twice from being raised twice. Effects build on
        // each other and fractions are cut off: 1000 HP with ratios 150 and 100 become 1150, then
        // 1265. Kinds that are not in Raised change nothing.
        foreach (var enemy in battle.EnemyGroups.Distinct().SelectMany(group => battle.Records.Change(group)["enemy_units"]!))
        foreach (var effect in effects)
            if (Raised.TryGetValue(effect.Number("kind"), out var number))
                enemy[number] = (int)enemy[number]! * (PerMille + effect.Number("ratio")) / PerMille;
    }

    private Row? Chosen(ScoreOption kind) => chosen.Find(option => (ScoreOption)option.Number("kind") == kind);

    /// <summary>Whether the party has the very number that the chosen option pays for.</summary>
    private bool Fits(ScoreOption kind, int number) => Chosen(kind) is not { } option || option.Number("kind_num") == number;
}
