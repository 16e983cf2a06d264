using LocalServer.Storage;

namespace LocalServer.Guilds;

/// <summary>What an alliance hunts together, and how far it has come.</summary>
public sealed class Hunt : Record
{
    public required int GuildId { get; init; }

    /// <summary>The code of the beast's row in <c>hunting_masters</c>.</summary>
    public required string Code { get; init; }

    public HuntStatus Status { get; set; } = HuntStatus.Supplying;

    public required DateTime BegunAt { get; init; }

    /// <summary>When it came to this.</summary>
    public required DateTime Since { get; set; }

    /// <summary>Up to here the residents' part is in.</summary>
    public required DateTime CountedUntil { get; set; }

    /// <summary>What each resident has done since then, so that nothing counts twice.</summary>
    public Dictionary<int, int> Counted { get; set; } = [];

    public int Supplied { get; set; }

    /// <summary>What of it each player has brought.</summary>
    public Dictionary<int, int> Brought { get; init; } = [];

    public int Hp { get; set; }

    public int BarrierHp { get; set; }

    /// <summary>The players who have added something to it.</summary>
    public HashSet<int> Helpers { get; init; } = [];

    /// <summary>The fighters who have had their turn; they rest until the next morning.</summary>
    public List<HuntFighter> Fighters { get; init; } = [];

    /// <summary>The newest last.</summary>
    public List<HuntMessage> Messages { get; init; } = [];

    public override string Key() => KeyOf(GuildId);

    public static string KeyOf(int guildId) => $"of {guildId}";

    public void Note(string content, DateTime at)
    {
        Messages.Add(new HuntMessage(content, at));
        if (Messages.Count > GameLimits.HuntMessages)
            Messages.RemoveAt(0);
    }
}

public sealed record HuntFighter(int UnitId, int PlayerId, DateTime FoughtAt = default);

public sealed record HuntMessage(string Content, DateTime PublishedAt);
