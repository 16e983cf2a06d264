using LocalServer.Storage;

namespace LocalServer.Battles;

/// <summary>A battle that has begun and not ended. A player has one at most.</summary>
public sealed class StoredBattle : Record
{
    /// <summary>What is fought: a quest, a step of a tower, a rival ...</summary>
    public required string Code { get; init; }

    public required PartyKind PartyKind { get; init; }

    /// <summary>The fighters who take part.</summary>
    public List<int> UnitIds { get; init; } = [];

    public string EventCode { get; init; } = "";

    public List<string> OptionCodes { get; init; } = [];

    /// <summary>The groups of enemies that come, one after the other; none in a duel.</summary>
    public List<string> EnemyGroups { get; set; } = [];

    public DateTime StartedAt { get; init; }

    /// <summary>The tags that the report must bear, for it to be about this battle.</summary>
    public string UnitTag { get; set; } = "";

    public string EnemyTag { get; set; } = "";

    /// <summary>The record of the battle in the hall; 0 when the client runs it.</summary>
    public int HallId { get; set; }

    /// <summary>Who began it; others fight along.</summary>
    public int OwnerId { get; set; }

    public int RivalId { get; set; }

    public int RivalRank { get; set; }

    /// <summary>The kind of item that was taken for it; none when it was free.</summary>
    public ItemKind Cost { get; set; }

    /// <summary>The player has heard that it ended with his game.</summary>
    public bool IsLossTold { get; set; }

    public override string Key() => $"of {PlayerId}";
}
