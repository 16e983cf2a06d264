namespace Orvane.Core;

/// <summary>Where the game's files lie: beside the program, or in the project that it was built in.</summary>
public static class ContentFolders
{
    public static string Root { get; } = Find();

    public static string Content => Path.Combine(Root, "content");

    public static string Build => Path.Combine(Root, "build");

    /// <summary>Where files from another server are kept; null when the server is beside the game, since then all are present.</summary>
    public static string? Packages { get; set; }

    /// <summary>What the game shows: what was downloaded last, its own files, the drawn packages.</summary>
    public static AssetFolders Assets => AssetsAnd();

    /// <summary>The game's assets together with further folders, whose files go first.</summary>
    public static AssetFolders AssetsAnd(params string[] more) =>
        new([
            .. more,
            .. Packages is null ? [] : new[] { Packages },
            Content,
            Path.Combine(Build, "pictures"),
            Path.Combine(Build, "figures"),
            Build,
        ]);

    /// <summary>Removes all that was downloaded. False when something could not be removed.</summary>
    public static bool ClearPackages()
    {
        try
        {
            if (Directory.Exists(Packages))
                Directory.Delete(Packages, recursive: true);
            return true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The downloaded files could not be removed: {problem.Message}");
            return false;
        }
    }

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "content", "styles.txt")))
                return folder.FullName;
        throw new DirectoryNotFoundException($"There is no folder 'content' beside or above {AppContext.BaseDirectory}.");
    }
}
