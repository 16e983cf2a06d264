namespace LocalServer.Masters;

/// <summary>Where the game's files lie: beside the program, or in the project that it was built in.</summary>
internal static class ContentFolders
{
    public static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "master")))
                return Path.Combine(folder.FullName, "content");
        throw new DirectoryNotFoundException($"There is no folder 'content' beside or above {AppContext.BaseDirectory}.");
    }
}
