using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Towers;

namespace LocalServer.Rankings;

/// <summary>Who has come highest in a tower, week by week since the library opened. An event's tower counts as long as its event goes on.</summary>
public sealed class TowerRanking(Call call, Row tower) : Ranking(call)
{
    /// <summary>The rank at which a resident has climbed all of it.</summary>
    private const int RankAtTheTop = 150;

    private readonly Call call = call;

    private readonly DateTime first = TowerTerms.Begin(call.Masters, Opening(call));

    /// <summary>The number of the running week, from 1.</summary>
    public override int Latest => (TowerTerms.Begin(call.Masters, call.Now) - first).Days / TowerTerms.Days + 1;

    public override DateTime BeginningOf(int count) => first.AddDays((count - 1) * TowerTerms.Days);

    /// <summary>Where the heights of one week are kept.</summary>
    public static string Board(string towerCode, DateTime term) => $"{towerCode} {term:yyyyMMdd}";

    public static Ranking Of(Call call, Row tower) =>
        Climb.IsEvents(tower) ? new EventTowerRanking(call, tower) : new TowerRanking(call, tower);

    /// <summary>Runs are begun anew; this stays.</summary>
    public static void Note(Call call, string towerCode, int position, DateTime? at = null)
    {
        var tower = call.Masters.Get("tower_masters", towerCode);
        var board = Climb.IsEvents(tower)
            ? EventTowerRanking.Board(tower)
            : Board(towerCode, TowerTerms.Begin(call.Masters, at ?? call.Now));
        Standing.Raise(call, board, position);
    }

    protected override string BoardOf(int count) => Board(tower.Text("code"), BeginningOf(count));

    protected override IEnumerable<Place> Residents(int count)
    {
        var lowest = call.Masters.Settings.Number("tower_useable_rank");
        return Climbers(call, tower, count, BeginningOf(count), TowerTerms.Days)
            .Where(climber => climber.Rank >= lowest)
            .Select(climber => PlaceOf(climber.Resident, climber.Height, climber.At));
    }

    /// <summary>Residents climb as high as their rank carries them, some a little higher in one term than in another.</summary>
    internal static IEnumerable<(Resident Resident, int Rank, int Height, DateTime At)> Climbers(
        Call call,
        Row tower,
        int count,
        DateTime beginning,
        int days
    )
    {
        var steps = tower.Parts("floors").Sum(floor => floor.Parts("steps").Count());
        foreach (var resident in call.Records.All<Resident>())
        {
            var rank = call.Records.Find<Player>(resident.PlayerId)!.Rank;
            var luck = new Random(resident.PlayerId * 1000 + count);
            var height = Math.Clamp(rank * steps / RankAtTheTop + luck.Next(-2, 3), 1, steps);
            var at = beginning.AddHours(luck.Next(1, days * 24));
            if (at <= call.Now)
                yield return (resident, rank, height, at);
        }
    }
}
