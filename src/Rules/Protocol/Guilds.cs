namespace Rules.Protocol;

/// <summary>Whom an alliance of players takes in.</summary>
public enum GuildPolicy
{
    /// <summary>Anyone may join.</summary>
    Public = 0,

    /// <summary>Only those who were invited.</summary>
    Private = 1,
}

/// <summary>What a member is in his alliance; the smaller number is the higher rank.</summary>
public enum Role
{
    Owner = 1,
    Admin = 2,
    Member = 3,
}

/// <summary>How far an alliance's hunt has come.</summary>
public enum HuntStatus
{
    /// <summary>What the beast comes for is being collected.</summary>
    Supplying = 1,

    /// <summary>The beast is there, and is fought.</summary>
    Hunting = 2,

    /// <summary>The beast is beaten, and all rest for a while.</summary>
    Hunted = 3,
}
