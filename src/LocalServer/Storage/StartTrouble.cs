using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace LocalServer.Storage;

/// <summary>What kept the server from starting, as far as the player can do something about it.</summary>
public static class StartTrouble
{
    // As the systems number them: Linux and Mac, then Windows.
    private const int FullDisk = 28;
    private const int ReadOnlyDisk = 30;
    private const int FullDiskOnWindows = unchecked((int)0x80070070);

    public static StartFailure Of(Exception problem) =>
        problem switch
        {
            UnusableFileException known => known.Reason,
            SqliteException { SqliteErrorCode: raw.SQLITE_FULL } => StartFailure.FullDisk,
            SqliteException { SqliteErrorCode: raw.SQLITE_READONLY or raw.SQLITE_CANTOPEN or raw.SQLITE_PERM } => StartFailure.ClosedFolder,
            SqliteException { SqliteErrorCode: raw.SQLITE_IOERR } => StartFailure.Other,
            IOException { HResult: FullDisk or FullDiskOnWindows } => StartFailure.FullDisk,
            IOException { HResult: ReadOnlyDisk } or UnauthorizedAccessException => StartFailure.ClosedFolder,
            IOException => StartFailure.Other,
            _ => StartFailure.OwnFault,
        };
}
