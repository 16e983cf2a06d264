using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Units;

namespace LocalServer.ScoreAttacks;

/// <summary>Who has done best with fighters up to one limit of cost, or under all limits together.</summary>
public sealed class SpecialRanking(Call call, SpecialTerm term, int limit)
    : RankingOfScores(call, term.Board(limit), term.Beginning, term.End)
{
    /// <summary>Everybody is as strong as the floor makes him: what tells them apart is their form.</summary>
    private const int RankOfAll = 45;

    /// <summary>The last places that wear a crown, from the best of all down to bronze.</summary>
    private static readonly int[] Crowned = [1, 3, 10, 20];

    private readonly Contestants contestants = new(
        ScoreTerm.BattlesOf(call, term.Row),
        battle => call.Masters.Get("quest_masters", battle.Text("quest_code")).Number("recommended_rank"),
        term.Beginning,
        term.End
    );

    private readonly RaisedFighters raised = new(call, term.Row);

    public static int CrownOf(int rank) =>
        rank == 0 ? 0
        : Array.FindIndex(Crowned, last => rank <= last) is >= 0 and var step ? 4 - step
        : 0;

    protected override IEnumerable<Resident> Field() => Call.Records.All<Resident>();

    protected override Run? BestOf(Resident resident, DateTime until)
    {
        if (limit != SpecialTerm.Total)
            return Under(limit, resident, until);
        var runs = term.Limits.Select(option => Under(option.Number("kind_num"), resident, until)).OfType<Run>().ToList();
        return runs.Count == 0
            ? null
            : runs.MaxBy(static run => run.Score)! with
            {
                Score = runs.Sum(static run => run.Score),
                At = runs.Max(static run => run.At),
            };
    }

    protected override int CrownOf(Place place) => CrownOf(place.Rank);

    /// <summary>Whose own fighters are too dear has drawn some that are not.</summary>
    protected override IEnumerable<Unit> FightersOf(Player resident)
    {
        var own = Call.Records.Of<Unit>(resident.Id).ConvertAll(raised.Raise);
        var luck = new Random(resident.Id);
        var drawn = Call
            .Masters.All("unit_masters")
            .Select(static row => row.Text("code"))
            .Except(own.Select(static unit => unit.UnitCode))
            .Select((code, i) => raised.Lend(code, -1 - i))
            .Where(IsAllowed)
            .OrderBy(_ => luck.Next())
            .Take(Layout.Places);
        return [.. own.Where(IsAllowed), .. drawn];

        bool IsAllowed(Unit unit) => limit == SpecialTerm.Total || SpecialScoreAttack.Cost(Call, unit) <= limit;
    }

    /// <summary>Not everybody tries every limit.</summary>
    private Run? Under(int cost, Resident resident, DateTime until)
    {
        if ((resident.PlayerId + cost) % 3 == 0)
            return null;
        var rate = (double)term.Limits.Find(option => option.Number("kind_num") == cost)!["score_rate"]!;
        return contestants.Best(resident.PlayerId, RankOfAll, until, rate, cost);
    }
}
