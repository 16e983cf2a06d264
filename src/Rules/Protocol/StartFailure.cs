namespace Rules.Protocol;

/// <summary>Why the server beside the game could not begin: what its program ends with.</summary>
public enum StartFailure
{
    Other = 1,

    /// <summary>Another game has the player's folder.</summary>
    FileInUse = 2,

    /// <summary>The player's file can't be read, and there is no whole copy of it.</summary>
    DamagedFile = 3,

    /// <summary>The player's file is from a newer game than this one.</summary>
    NewerFile = 4,

    FullDisk = 5,

    /// <summary>Nothing can be written in the player's folder.</summary>
    ClosedFolder = 6,

    /// <summary>The server itself fails over what the player's file says.</summary>
    OwnFault = 7,
}
