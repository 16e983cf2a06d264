using BattleServer;
using LocalServer.Requests;

namespace LocalServer.Battles;

/// <summary>How a battle ended, read from the report of whoever ran it and checked against the battle that was given out.</summary>
public sealed record Outcome(
    bool Won,
    bool Surrendered,
    int TotalTime,
    int EnemyHp,
    IReadOnlyDictionary<string, int> Report,
    IReadOnlyList<FighterLeft> Fighters
)
{
    private const int Victory = 1;

    /// <summary>So often not even two full parties show special skills.</summary>
    private const int LeastMillisecondsForSpecial = 4000;

    /// <summary>How much faster than the clock a battle can run.</summary>
    private const double DoubleSpeed = 1.5;

    /// <summary>The groups of the special skills that were shown, one for each time.</summary>
    public IReadOnlyList<string> SeenSpecials { get; init; } = [];

    /// <summary>What is left of the barrier of the last enemy, if it has one.</summary>
    public int EnemyBarrierHp { get; init; }

    /// <param name="now">When the report came.</param>
    public static Outcome Read(Parameters report, StoredBattle battle, ReportSalts salts, DateTime now)
    {
        var outcome = Of(report);
        if (
            report.Number("battle_id") != battle.Id
            || report.Text("ps") != battle.UnitTag
            || report.Text("ep") != battle.EnemyTag
            || report.Text("ab")
                != BattleTracker.outcome_tag(battle.Id, report.Number("result_code"), outcome.TotalTime, outcome.Report, salts)
        )
            throw new Refusal("戦いの記録が、始めた戦いと合いません。");
        // A battle takes time, and somebody must have fought it.
        if (outcome.Won && (outcome.TotalTime <= 0 || outcome.Fighters.Count == 0))
            throw new Refusal("戦いの記録が、正しくありません。");
        // No tag tells of them, but of who was there, and the clock of how long it took. The battle's own time stands still while they are shown.
        var lasted = (now - battle.StartedAt).TotalMilliseconds * DoubleSpeed;
        return outcome with
        {
            SeenSpecials =
            [
                .. outcome
                    .SeenSpecials.Where(group => battle.SpecialGroups?.Contains(group) != false)
                    .Take((int)(lasted / LeastMillisecondsForSpecial)),
            ],
        };
    }

    /// <summary>From a report that needs no check, or has still to be checked.</summary>
    public static Outcome Of(Parameters report)
    {
        var units = report.Objects("units");
        return new Outcome(
            report.Number("result_code") == Victory,
            report.Flag("surrender"),
            report.Number("total_time"),
            report.Number("enemy_hp"),
            report.Object("battle_report") is { } numbers ? numbers.Names.ToDictionary(name => name, name => numbers.Number(name)) : [],
            units.ConvertAll(unit => new FighterLeft(unit.Number("id"), unit.Flag("dead"), unit.Number("real_hp"), unit.Number("real_mp")))
        )
        {
            EnemyBarrierHp = report.Number("enemy_barrier_hp", 0),
            SeenSpecials = report.Texts("seen_special_ability_group_codes"),
        };
    }

    /// <summary>All that the fighters have dealt together.</summary>
    public long Damage =>
        Report
            .Where(static entry => entry.Key.EndsWith("/take", StringComparison.Ordinal))
            .Sum(static entry => Math.Abs((long)entry.Value));

    public int Fallen => Fighters.Count(fighter => fighter.Dead);

    /// <summary>What each fighter struck, took and healed, as clients show it.</summary>
    public object Summary()
    {
        var summary = new SortedDictionary<string, Dictionary<string, int>>(StringComparer.Ordinal);
        foreach (var part in (string[])["take", "give", "heal"])
            (summary[part], summary[part + "-count"]) = ([], []);
        foreach (var (key, value) in Report)
            if (key.Split('/') is [var unit, var part] && summary.TryGetValue(part, out var numbers))
                numbers[unit] = value;
        return summary;
    }
}

/// <summary>What a battle has left of a fighter.</summary>
public sealed record FighterLeft(int Id, bool Dead, int Hp, int Mp);
