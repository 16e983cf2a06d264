using LocalServer.Storage;

namespace LocalServer.Chat;

/// <summary>Something that a player has said to many.</summary>
public sealed class Message : Record, ISaying
{
    public required ChatChannel Channel { get; init; }

    public string Content { get; init; } = "";

    public string StampName { get; init; } = "";

    /// <summary>The force among whom it was said; 0 for all others.</summary>
    public int Force { get; init; }

    /// <summary>The guild among whose members it was said; 0 for all others.</summary>
    public int GuildId { get; init; }

    /// <summary>The team of an event among whom it was said; empty for all others.</summary>
    public string Team { get; init; } = "";

    public required DateTime At { get; init; }

    public bool HasSameListeners(Message other) =>
        (Channel, Force, GuildId, Team) == (other.Channel, other.Force, other.GuildId, other.Team);
}

/// <summary>A message between two, as it lies with one of them.</summary>
public sealed class Letter : Record, ISaying
{
    public required int OtherId { get; init; }

    /// <summary>Whether the owner wrote it.</summary>
    public required bool Sent { get; init; }

    public string Content { get; init; } = "";

    public string StampName { get; init; } = "";

    public required DateTime At { get; init; }
}

public interface ISaying
{
    int Id { get; }

    string Content { get; }

    string StampName { get; }

    DateTime At { get; }
}
