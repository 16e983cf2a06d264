using Microsoft.Data.Sqlite;

namespace LocalServer.Storage;

/// <summary>Yesterday's file beside today's: a damaged disk costs a day, not everything.</summary>
internal static class SafetyCopy
{
    private static readonly TimeSpan Age = TimeSpan.FromDays(1);

    /// <summary>One from the future is as good as none: the clock was ahead when it was made. So is an empty one.</summary>
    public static bool IsDue(string file) =>
        !HasContent(NameOf(file))
        || DateTime.UtcNow - File.GetLastWriteTimeUtc(NameOf(file)) is var age && (age > Age || age < TimeSpan.Zero);

    /// <summary>Somebody has played here: a file that is missing or empty was not always so.</summary>
    public static bool Exists(string file) => File.Exists(NameOf(file));

    /// <summary>Null when there is none.</summary>
    public static DateTime? MadeAt(string file) => Exists(file) ? File.GetLastWriteTime(NameOf(file)) : null;

    /// <summary>
    /// From a file that is closed. Without room for it there is none, nor of a file that has changed on the disk since it was read: whoever had it
    /// open has not seen that.
    /// </summary>
    public static void Make(string file)
    {
        try
        {
            var half = NameOf(file) + ".new";
            CopyToDisk(file, half);
            if (!IsWhole(half))
            {
                File.Delete(half);
                return;
            }
            File.SetLastWriteTimeUtc(half, DateTime.UtcNow);
            File.Move(half, NameOf(file), overwrite: true);
        }
        catch (IOException)
        {
            // The copy from before stays, and the next end of the server tries again.
        }
    }

    /// <summary>
    /// Puts the copy in the place of the file, which stays beside it for whoever can mend it. Whenever the server is killed in between, the next
    /// one begins again.
    /// </summary>
    /// <returns>Null when there is no copy, or none that is whole. Then nothing has changed.</returns>
    /// <exception cref="IOException">There is no room for it. Nothing has changed.</exception>
    public static Exchange? Restore(string file)
    {
        if (MadeAt(file) is not { } madeAt)
            return null;
        var half = file + ".new";
        CopyToDisk(NameOf(file), half);
        if (!IsWhole(half))
        {
            File.Delete(half);
            return null;
        }
        var aside = NameAside(file);
        // What was played last may still be in the log.
        foreach (var part in (string[])["", "-wal"])
            if (HasContent(file + part))
                File.Move(file + part, aside + part);
        DeleteLog(file);
        File.Move(half, file, overwrite: true);
        return new Exchange(file, aside, madeAt);
    }

    public static bool HasContent(string file) => new FileInfo(file) is { Exists: true, Length: > 0 };

    /// <summary>All of it is on the disk when this returns: a name must never stand for half a file.</summary>
    private static void CopyToDisk(string file, string copy)
    {
        try
        {
            using var from = File.OpenRead(file);
            using var to = File.Create(copy);
            from.CopyTo(to);
            to.Flush();
            DiskLog.Flush(to.SafeFileHandle);
        }
        catch (IOException)
        {
            File.Delete(copy);
            throw;
        }
    }

    private static bool IsWhole(string file)
    {
        try
        {
            using var connection = Sql.ConnectionTo(file);
            connection.Open();
            return connection.Read("PRAGMA quick_check(1)") is "ok" && Steps.HasBegun(connection);
        }
        catch (SqliteException)
        {
            return false;
        }
    }

    private static void DeleteLog(string file)
    {
        foreach (var part in (string[])["-wal", "-shm"])
            File.Delete(file + part);
    }

    public static string NameOf(string file) => file + ".yesterday";

    /// <summary>Each file that had to give way keeps a name of its own.</summary>
    private static string NameAside(string file)
    {
        for (var number = 1; ; number++)
            if ($"{file}.damaged-{number}" is var name && !File.Exists(name) && !File.Exists(name + "-wal"))
                return name;
    }

    /// <summary>The copy stands in the file's place.</summary>
    /// <param name="Aside">Where the player's own file is now.</param>
    /// <param name="MadeAt">When the copy was made.</param>
    public sealed record Exchange(string File, string Aside, DateTime MadeAt)
    {
        /// <summary>The player's own file comes back.</summary>
        public void Undo()
        {
            if (!System.IO.File.Exists(Aside))
                return;
            DeleteLog(File);
            foreach (var part in (string[])["", "-wal"])
                if (System.IO.File.Exists(Aside + part))
                    System.IO.File.Move(Aside + part, File + part, overwrite: true);
        }
    }
}
