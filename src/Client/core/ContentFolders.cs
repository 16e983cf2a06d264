using Rules.Masters;

namespace Orvane.Core;

/// <summary>Where the game looks for what it shows.</summary>
public static class ContentFolders
{
    public static string Root => GameFolder.Root;

    public static string Content => GameFolder.Content;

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

    /// <summary>Removes all that was downloaded, or only one folder of it. False when something could not be removed.</summary>
    public static bool ClearPackages(string folder = "")
    {
        if (Packages is null)
            return true;
        string unwanted = Path.Combine(Packages, folder);
        try
        {
            if (Directory.Exists(unwanted))
                Directory.Delete(unwanted, recursive: true);
            return true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The downloaded files could not be removed: {problem.Message}");
            return false;
        }
    }
}
