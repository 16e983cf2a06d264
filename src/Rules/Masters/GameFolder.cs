namespace Rules.Masters;

/// <summary>Where the game's files lie: beside the program, or in the project that it was built in.</summary>
public static class GameFolder
{
    /// <exception cref="DirectoryNotFoundException">There is no content anywhere above the program.</exception>
    public static string Root => field ??= Find();

    public static string Content => Path.Combine(Root, "content");

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "master")))
                return folder.FullName;
        throw new DirectoryNotFoundException($"There is no folder 'content' beside or above {AppContext.BaseDirectory}.");
    }
}
