using Microsoft.Data.Sqlite;

namespace LocalServer.Storage;

/// <summary>Yesterday's file beside today's: a damaged disk costs a day, not everything.</summary>
internal static class SafetyCopy
{
    private static readonly TimeSpan Age = TimeSpan.FromDays(1);

    public static bool IsDue(string file) => DateTime.UtcNow - File.GetLastWriteTimeUtc(NameOf(file)) > Age;

    /// <summary>Somebody has played here: a file that is missing or empty was not always so.</summary>
    public static bool Exists(string file) => File.Exists(NameOf(file));

    /// <summary>From a file that is closed and whole. Without room for it there is none.</summary>
    public static void Make(string file)
    {
        try
        {
            var half = NameOf(file) + ".new";
            CopyToDisk(file, half);
            File.SetLastWriteTimeUtc(half, DateTime.UtcNow);
            File.Move(half, NameOf(file), overwrite: true);
        }
        catch (IOException)
        {
            // Tomorrow is another day.
        }
    }

    /// <summary>
    /// Puts the copy in the place of the damaged file, which stays beside it for whoever can mend it. Whenever the server is killed in between,
    /// the next one begins again.
    /// </summary>
    /// <returns>When the copy was made; null when there is none, or none that is whole. Then nothing has changed.</returns>
    public static DateTime? Restore(string file)
    {
        if (!Exists(file))
            return null;
        var half = file + ".new";
        CopyToDisk(NameOf(file), half);
        if (!IsWhole(half))
        {
            File.Delete(half);
            return null;
        }
        if (HasContent(file))
            File.Move(file, file + ".damaged", overwrite: true);
        // What was played last may still be in there.
        if (HasContent(file + "-wal"))
            File.Move(file + "-wal", file + ".damaged-wal", overwrite: true);
        foreach (var part in (string[])["-wal", "-shm"])
            File.Delete(file + part);
        File.Move(half, file, overwrite: true);
        return File.GetLastWriteTime(NameOf(file));
    }

    public static bool HasContent(string file) => new FileInfo(file) is { Exists: true, Length: > 0 };

    /// <summary>All of it is on the disk when this returns: a name must never stand for half a file.</summary>
    private static void CopyToDisk(string file, string copy)
    {
        using var from = File.OpenRead(file);
        using var to = File.Create(copy);
        from.CopyTo(to);
        to.Flush(flushToDisk: true);
    }

    private static bool IsWhole(string file)
    {
        try
        {
            using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
            connection.Open();
            return connection.Read("PRAGMA quick_check(1)") is "ok" && Steps.HasBegun(connection);
        }
        catch (SqliteException)
        {
            return false;
        }
    }

    private static string NameOf(string file) => file + ".yesterday";
}
