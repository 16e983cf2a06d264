namespace LocalServer.Storage;

/// <summary>Yesterday's file beside today's: a damaged disk costs a day, not everything.</summary>
internal static class SafetyCopy
{
    private static readonly TimeSpan Age = TimeSpan.FromDays(1);

    public static bool IsDue(string file) => DateTime.UtcNow - File.GetLastWriteTimeUtc(NameOf(file)) > Age;

    /// <summary>From a file that is closed and whole. Without room for it there is none.</summary>
    public static void Make(string file)
    {
        try
        {
            var half = NameOf(file) + ".new";
            File.Copy(file, half, overwrite: true);
            File.SetLastWriteTimeUtc(half, DateTime.UtcNow);
            File.Move(half, NameOf(file), overwrite: true);
        }
        catch (IOException)
        {
            // Tomorrow is another day.
        }
    }

    /// <summary>Puts the copy in the place of the damaged file, which stays beside it for whoever can mend it.</summary>
    /// <returns>False without a copy.</returns>
    public static bool Restore(string file)
    {
        if (!File.Exists(NameOf(file)))
            return false;
        File.Move(file, file + ".damaged", overwrite: true);
        foreach (var part in (string[])["-wal", "-shm"])
            File.Delete(file + part);
        File.Copy(NameOf(file), file);
        return true;
    }

    private static string NameOf(string file) => file + ".yesterday";
}
