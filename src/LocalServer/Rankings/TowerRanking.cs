using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Towers;
using Newtonsoft.Json.Linq;

namespace LocalServer.Rankings;

/// <summary>Who has come highest in a tower, week by week since the library opened.</summary>
public sealed class TowerRanking(Call call, JObject tower) : Ranking
{
    /// <summary>The rank at which a resident has climbed all of it.</summary>
    private const int RankAtTheTop = 150;

    private readonly DateTime _first = TowerTerms.Begin(call.Masters, call.Records.All<Player>().Min(player => player.CreatedAt));

    /// <summary>The number of the running week, from 1.</summary>
    public override int Latest => (TowerTerms.Begin(call.Masters, call.Now) - _first).Days / TowerTerms.Days + 1;

    public override DateTime BeginningOf(int count) => _first.AddDays((count - 1) * TowerTerms.Days);

    /// <summary>The highest first; of two who have come as high, whoever was there before.</summary>
    public override List<Place> Places(int count)
    {
        var term = BeginningOf(count);
        var climbed = call
            .Records.All<TowerMark>()
            .Where(mark => mark.TowerCode == tower.Text("code") && mark.Term == term)
            .Select(mark => (Player: call.Records.Find<Player>(mark.PlayerId)!, Value: (long)mark.Position, At: mark.ReachedAt));
        return InOrder(climbed.Concat(Residents(count, term)));
    }

    /// <summary>Residents climb as high as their rank carries them, some a little higher in one week than in another.</summary>
    private IEnumerable<(Player Player, long Value, DateTime At)> Residents(int count, DateTime term)
    {
        var steps = tower.Parts("floors").Sum(floor => floor.Parts("steps").Count());
        foreach (var player in call.Records.All<Resident>().Select(resident => call.Records.Find<Player>(resident.PlayerId)!))
        {
            if (player.Rank < call.Masters.Settings.Number("tower_useable_rank"))
                continue;
            var luck = new Random(player.Id * 1000 + count);
            var height = Math.Clamp(player.Rank * steps / RankAtTheTop + luck.Next(-2, 3), 1, steps);
            var at = term.AddHours(luck.Next(1, TowerTerms.Days * 24));
            if (at <= call.Now)
                yield return (player, height, at);
        }
    }
}
