using LocalServer.Storage;

namespace LocalServer.Raids;

/// <summary>A room in which up to three players meet before a raid.</summary>
public sealed class Room : Record
{
    public const int MinutesOpen = 10;

    public required string RaidCode { get; init; }

    /// <summary>The clan whose members alone see it and get in; empty for everybody.</summary>
    public string ClanCode { get; init; } = "";

    public string SecretKey { get; init; } = "";

    /// <summary>The players who have named the pass phrase.</summary>
    public HashSet<int> Initiated { get; init; } = [];

    public string Comment { get; set; } = "";

    public RoomStatus Status { get; set; } = RoomStatus.Open;

    public required DateTime ClosesAt { get; set; }

    /// <summary>When somebody came or went last.</summary>
    public DateTime ChangedAt { get; set; }

    /// <summary>The host first.</summary>
    public List<Member> Members { get; init; } = [];

    public int OwnerId => Members[0].PlayerId;

    /// <summary>All may hear of it. Who wants to be found by a phrase, or has his first lesson, stays among himself.</summary>
    public bool IsListed => SecretKey.Length == 0 && !IsLesson;

    public bool IsLesson { get; init; }

    public bool IsFull => Members.Count >= GameLimits.RaidMembers;

    /// <summary>Also where one is kept for him.</summary>
    public bool HasPlaceFor(int playerId) => !IsFull || Find(playerId) is not null;

    public Member? Find(int playerId) => Members.Find(member => member.PlayerId == playerId);
}

public sealed class Member
{
    public required int PlayerId { get; init; }

    /// <summary>The fighters by their places; 0 for an empty one.</summary>
    public List<int> UnitIds { get; set; } = [0, 0, 0, 0];

    public int LeaderIndex { get; set; }

    public string PassiveAbilityCode { get; set; } = "";

    public bool Ready { get; set; }

    /// <summary>Has seen the room again after a battle.</summary>
    public bool Inspected { get; set; } = true;

    /// <summary>A resident whom the host has called in.</summary>
    public bool Ghost { get; init; }

    /// <summary>The server plays him, whether he was called or came by himself.</summary>
    public bool IsResident { get; init; }

    /// <summary>When his client was heard of last.</summary>
    public DateTime SeenAt { get; set; }

    public bool HasParty => UnitIds.Exists(id => id != 0);
}
