namespace Rules.Protocol;

/// <summary>How many are on one of the chat's channels.</summary>
public enum ChannelStatus
{
    None = 0,
    Comfortable = 1,
    Busy = 2,
    Full = 3,
}

/// <summary>Whether the player could go over to another channel.</summary>
public enum ChannelChange
{
    Failed = 0,
    Success = 1,
}
