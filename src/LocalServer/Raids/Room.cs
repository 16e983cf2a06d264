using LocalServer.Storage;

namespace LocalServer.Raids;

/// <summary>A room in which up to three players meet before a raid.</summary>
public sealed class Room : Record
{
    public const int MostMembers = 3;

    public required string RaidCode { get; init; }

    public string ClanCode { get; init; } = "";

    public string SecretKey { get; init; } = "";

    public string Comment { get; set; } = "";

    public RoomStatus Status { get; set; } = RoomStatus.Open;

    public required DateTime ClosesAt { get; init; }

    /// <summary>The host first.</summary>
    public List<Member> Members { get; init; } = [];

    public int OwnerId => Members[0].PlayerId;

    public Member? Find(int playerId) => Members.Find(member => member.PlayerId == playerId);
}

public enum RoomStatus
{
    Open = 1,
    Ready = 2,
    InBattle = 3,
    AfterBattle = 4,
    Closed = 5,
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

    /// <summary>Played by the server.</summary>
    public bool Ghost { get; init; }
}
