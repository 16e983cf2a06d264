using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Rankings;

/// <summary>Who has come highest in an event's tower, from its opening to its end.</summary>
public sealed class EventTowerRanking(Call call, Row tower) : RoundRanking(call, tower, NameOf(tower))
{
    private readonly Call call = call;
    private readonly Row tower = tower;

    /// <summary>Where the heights of the running round are kept.</summary>
    public static string Board(Row tower) => Board(tower, NameOf(tower));

    protected override IEnumerable<Place> Residents(int count) =>
        TowerRanking
            .Climbers(call, tower, count, BeginningOf(count), (EndOf(count) - BeginningOf(count)).Days)
            .Select(climber => PlaceOf(climber.Resident, climber.Height, climber.At));

    private static string NameOf(Row tower) => $"event {tower.Text("code")}";
}
