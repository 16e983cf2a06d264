using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using LocalServer.Requests;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>
/// A battle that runs here. The same records, seed, times and commands give the same battle: a server that was started again goes on where
/// the old one stood.
/// </summary>
public sealed class HallBattle : Record
{
    public required JObject Snapshot { get; init; }

    /// <summary>The number under which its players know it.</summary>
    [JsonIgnore]
    public int BattleId => (int)Snapshot["battle"]!["id"]!;

    [JsonIgnore]
    public IEnumerable<int> PlayerIds => Snapshot["battle"]!["player_ids"]!.Select(static id => (int)id);

    public required int Seed { get; init; }

    public required int QuestKind { get; init; }

    /// <summary>In milliseconds since the Unix epoch.</summary>
    public required long StartedAt { get; init; }

    /// <summary>What leads the clients of several players into it; null for a battle that one fights alone.</summary>
    public JsonObject? Entry { get; set; }

    /// <summary>The server plays the host.</summary>
    public bool HostIsResident { get; init; }

    /// <summary>How it ended; null while it is fought.</summary>
    public JsonElement? Report { get; set; }

    /// <summary>It has ended without victory.</summary>
    [JsonIgnore]
    public bool IsLost => Report is { } report && !Outcome.Of(Parameters.Of(report)).Won;

    /// <summary>Whether somebody fights in it, or will come back for its result. A resident who hosts never does.</summary>
    public bool IsAwaitedBy(StoredBattle own) => own.HallId == Id && !(HostIsResident && own.PlayerId == own.OwnerId);

    /// <summary>A player's own channel has another name from now on.</summary>
    public void Rename(string channel, string now)
    {
        foreach (var side in Snapshot.Properties())
            if (side.Value is JObject data && data["player"] is JObject player && (string?)player["player_battle_ch"] == channel)
                player["player_battle_ch"] = now;
    }
}

/// <summary>Something that a player has ordered in a battle.</summary>
public sealed class HeardCommand : Record
{
    public required int BattleId { get; init; }

    /// <summary>How many were heard before.</summary>
    public required int Number { get; init; }

    /// <summary>In milliseconds since the Unix epoch.</summary>
    public required long At { get; init; }

    public required JObject Command { get; init; }

    public override string Key() => KeyOf(BattleId, Number);

    /// <summary>All of a battle, in their order.</summary>
    public static IEnumerable<HeardCommand> Of(Records records, int battleId)
    {
        for (var number = 0; records.Find<HeardCommand>(KeyOf(battleId, number)) is { } command; number++)
            yield return command;
    }

    private static string KeyOf(int battleId, int number) => $"{battleId} {number}";
}
