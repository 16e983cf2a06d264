namespace Orvane.Core;

/// <summary>Where a player's settings and his server's data lie. Leaving it ends his server.</summary>
public sealed class PlayerFolder(string path) : IDisposable
{
    /// <summary>Where the system keeps such things.</summary>
    public static PlayerFolder OfThisUser() => new(Path.Combine(UserData.Length > 0 ? UserData : Path.GetTempPath(), "luminart"));

    /// <summary>What all programs keep for this user. Whoever is new on his machine may not have it yet.</summary>
    public static string UserData =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>For a game that nobody wants to keep.</summary>
    public static PlayerFolder Passing() => new(Directory.CreateTempSubdirectory("luminart-").FullName) { isPassing = true };

    public string Settings => Path.Combine(path, "settings");

    /// <summary>Each server has players of its own: an account that is left on another one stays known at home.</summary>
    public string SettingsOn(string server)
    {
        string own = Path.Combine(Settings, Uri.EscapeDataString(server));
        // All servers once had the same. Where none has run beside the game, they are those of this one.
        if (Directory.Exists(Settings) && !Directory.Exists(own) && !Directory.Exists(Server))
        {
            string[] known = Directory.GetFiles(Settings);
            Directory.CreateDirectory(own);
            foreach (string file in known)
                File.Copy(file, Path.Combine(own, Path.GetFileName(file)));
        }
        return own;
    }

    public string Server => Path.Combine(path, "server");

    public string Packages => Path.Combine(path, "packages");

    /// <summary>Notes that wait for the player while he is away.</summary>
    public string Notes => Path.Combine(path, "notes");

    /// <summary>What went wrong in the game.</summary>
    public string Reports => Path.Combine(path, "errors.txt");

    public bool IsPassing => isPassing;

    public void Dispose()
    {
        ServerProcess.Current?.Dispose();
        if (!isPassing)
            return;
        try
        {
            Directory.Delete(path, recursive: true);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"'{path}' could not be removed: {problem.Message}");
        }
    }

    private bool isPassing;
}
