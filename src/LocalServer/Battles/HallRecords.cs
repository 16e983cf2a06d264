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

    public required int Seed { get; init; }

    public required int QuestKind { get; init; }

    /// <summary>In milliseconds since the Unix epoch.</summary>
    public required long StartedAt { get; init; }

    /// <summary>What leads the clients of several players into it; null for a battle that one fights alone.</summary>
    public JObject? Entry { get; set; }

    /// <summary>The server plays the host.</summary>
    public bool HostIsResident { get; init; }

    /// <summary>How it ended; null while it is fought.</summary>
    public JObject? Report { get; set; }
}

/// <summary>What the players of a battle have ordered so far.</summary>
public sealed class HallCommands : Record
{
    public required int BattleId { get; init; }

    public List<HeardCommand> Commands { get; init; } = [];

    public override string Key() => $"{BattleId}";
}

/// <param name="At">In milliseconds since the Unix epoch.</param>
public sealed record HeardCommand(long At, JObject Command);
