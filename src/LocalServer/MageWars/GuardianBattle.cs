using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.MageWars;

/// <summary>An attack that is over, as one of the two remembers it.</summary>
public sealed class GuardianBattle : Record
{
    private const int Kept = 100;

    public required int OffenseId { get; init; }

    public required int DefenseId { get; init; }

    /// <summary>For which force he fought then: with each month that may be another. Older games did not keep it.</summary>
    public int OffenseForce { get; init; }

    public int DefenseForce { get; init; }

    public required int OffensePoint { get; init; }

    public required int DefensePoint { get; init; }

    /// <summary>Whether the crystal broke.</summary>
    public required bool HasFallen { get; init; }

    public required DateTime At { get; init; }

    public bool IsOffense => PlayerId == OffenseId;

    /// <summary>The newest first.</summary>
    public static IEnumerable<GuardianBattle> Of(Call call, bool isOffense) =>
        call
            .Records.Of<GuardianBattle>(call.Player.Id)
            .Where(battle => battle.IsOffense == isOffense)
            .OrderByDescending(battle => battle.At)
            .ThenByDescending(battle => battle.Id);

    /// <summary>Notes it for the player of the call; the oldest is forgotten.</summary>
    public static void Note(Call call, GuardianBattle battle)
    {
        battle.PlayerId = call.Player.Id;
        call.Records.Add(battle);
        call.Records.KeepNewest(call.Records.Of<GuardianBattle>(call.Player.Id), Kept);
    }

    public object View(Call call) =>
        new
        {
            Offense = View(call, OffenseId, OffenseForce),
            OffensePoint,
            Defense = View(call, DefenseId, DefenseForce),
            DefensePoint,
            Winner = HasFallen ? 1 : 2,
            CreatedAt = At,
        };

    private static object View(Call call, int playerId, int force)
    {
        var player = call.Records.Find<Player>(playerId)!;
        return Json.Join(Profile.Public(player), new { Group = force > 0 ? force : player.Group });
    }
}
