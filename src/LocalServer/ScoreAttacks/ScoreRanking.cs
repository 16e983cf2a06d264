using System.Text.Json.Nodes;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.ScoreAttacks;

/// <summary>A ranking of scores, whose places tell how they were won.</summary>
/// <param name="board">Where the players' scores are kept.</param>
public abstract class RankingOfScores(Call call, string board, DateTime beginning, DateTime end) : Ranking(call)
{
    private readonly Dictionary<int, Run> runs = [];

    public string Board => board;

    protected Call Call { get; } = call;

    public override DateTime BeginningOf(int count) => beginning;

    public override DateTime EndOf(int count) => end;

    public override object Details(Place place)
    {
        var (quest, time, rate, party) =
            Call.Records.Find<BestRun>(place.Player.Id, board) is { } best ? (best.QuestCode, best.Time, best.Rate, best.Party)
            : runs.TryGetValue(place.Player.Id, out var run) ? (run.QuestCode, run.Time, run.Rate, PartyOf(place.Player))
            : ("", 0, 1.0, null);
        return new
        {
            QuestName = Call.Masters.Find("quest_masters", quest)?.Text("name") ?? "",
            ClearTimeStr = $"{time / 60000}:{time / 1000 % 60:00}",
            TotalScoreRate = rate,
            Parties = party is null ? [] : new[] { party },
            // Of the party that has won the place; where it isn't known, of the one with which he usually goes.
            RankerPower = (int?)party?["power"] ?? place.Power,
            ScoreAttackCrownKind = CrownOf(place),
        };
    }

    protected override string BoardOf(int count) => board;

    protected override IEnumerable<Place> Residents(int count)
    {
        var until = Call.Now < end ? Call.Now : end;
        foreach (var resident in Field())
            if (BestOf(resident, until) is { } run)
            {
                runs[resident.PlayerId] = run;
                yield return PlaceOf(resident, run.Score, run.At);
            }
    }

    /// <summary>The residents who take part.</summary>
    protected abstract IEnumerable<Resident> Field();

    protected abstract Run? BestOf(Resident resident, DateTime until);

    protected abstract int CrownOf(Place place);

    /// <summary>Who may go, beside what each fighter costs.</summary>
    protected virtual PartyRules Rules => new(Call, "");

    /// <summary>Whom a resident can take along, as the contest has them.</summary>
    protected virtual IEnumerable<Unit> FightersOf(Player resident) => Call.Records.Of<Unit>(resident.Id);

    /// <summary>Residents keep to the rules too.</summary>
    private JsonObject PartyOf(Player resident)
    {
        var weapons = Call.Records.Of<Weapon>(resident.Id);
        var party = Recommendation.Under(Rules, FightersOf(resident), weapons, Call.Masters);
        return RankedParty.Of(party.Units, new Equipment(Call.Masters, weapons), party.Leader, Call.Masters);
    }
}

/// <summary>One class of a term of the contest.</summary>
public sealed class ScoreRanking(Call call, ScoreTerm term, int grade)
    : RankingOfScores(call, $"{term.Name} {grade}", term.Beginning, term.End)
{
    private readonly Contestants contestants = new(
        term.Battles,
        battle => call.Masters.Get("quest_masters", battle.Text("quest_code")).Number("recommended_rank"),
        term.Beginning,
        term.End
    );

    /// <summary>What the residents of the class will have reached when the term ends, the highest first.</summary>
    public List<int> FinalScores() =>
        [.. Field().Select(resident => BestOf(resident, term.End)?.Score ?? 0).OrderByDescending(static score => score)];

    /// <summary>The residents who take part in the player's class: all are spread over the classes by their strength.</summary>
    protected override IEnumerable<Resident> Field()
    {
        var all = Call.Records.All<Resident>().OrderBy(RankOf).ToList();
        var classes = term.Classes.Count;
        return all.Where((_, index) => index * classes / all.Count + 1 == grade);
    }

    protected override Run? BestOf(Resident resident, DateTime until) => contestants.Best(resident.PlayerId, RankOf(resident), until);

    protected override PartyRules Rules => term.Rules;

    protected override int CrownOf(Place place) => Call.Records.Find<ScoreMember>(place.Player.Id, term.Name)?.CrownKind ?? 0;

    private int RankOf(Resident resident) => Call.Masters.Get("resident_masters", resident.Code).Number("rank");
}
