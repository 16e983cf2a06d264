using LocalServer.Storage;

namespace LocalServer.Guilds;

/// <summary>An alliance of players. One that was dissolved stays on record for a while, since lists may still name it.</summary>
public sealed class Guild : Record
{
    /// <summary>The number by which others find it.</summary>
    public required string DisplayId { get; init; }

    /// <summary>The row that it was founded from; empty for those that players have founded.</summary>
    public string Code { get; init; } = "";

    public required string Name { get; init; }

    public required GuildPolicy Policy { get; set; }

    /// <summary>Where the picture of its emblem lies.</summary>
    public required string IconName { get; set; }

    public bool Active { get; set; } = true;

    /// <summary>Older games did not note it.</summary>
    public DateTime? DissolvedAt { get; set; }

    /// <summary>What stands on the board, for members alone.</summary>
    public string Message { get; set; } = "";

    public DateTime? MessageUpdatedAt { get; set; }

    public override string Key() => DisplayId;
}

/// <summary>A player belongs to an alliance, and to one alone.</summary>
public sealed class Membership : Record
{
    public required int GuildId { get; init; }

    public required Role Role { get; set; }

    public required DateTime JoinedAt { get; init; }

    /// <summary>The hunt that he has last seen, and how far it had come by then.</summary>
    public int SeenHuntId { get; set; }

    public HuntStatus SeenHuntStatus { get; set; }

    public override string Key() => KeyOf(PlayerId);

    public static string KeyOf(int playerId) => $"of {playerId}";
}

/// <summary>An alliance would like to have a player, to whom this belongs.</summary>
public sealed class GuildInvitation : Record
{
    public required int GuildId { get; init; }

    public required int SenderId { get; init; }

    public required DateTime At { get; init; }

    /// <summary>The player has been shown it: it marks nothing any more.</summary>
    public bool IsShown { get; set; }

    public override string Key() => KeyOf(PlayerId, GuildId);

    public static string KeyOf(int playerId, int guildId) => $"{playerId} {guildId}";

    public object View() =>
        new
        {
            GuildId,
            RecipientId = PlayerId,
            SenderId,
        };
}
