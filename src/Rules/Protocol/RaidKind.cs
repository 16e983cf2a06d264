namespace Rules.Protocol;

/// <summary>For whom a raid is there.</summary>
public enum RaidKind
{
    Event = 1,
    Normal = 2,

    /// <summary>For the alliances of the war.</summary>
    Clans = 3,
}

/// <summary>How far the room of a raid has come.</summary>
public enum RoomStatus
{
    Open = 1,
    Ready = 2,
    InBattle = 3,
    AfterBattle = 4,

    /// <summary>The room's owner has closed it.</summary>
    Closed = 5,

    /// <summary>The player was sent out of it.</summary>
    SentAway = 6,

    Expired = 10,
}
