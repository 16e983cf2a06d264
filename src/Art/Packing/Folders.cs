namespace Art;

/// <summary>Where the repository keeps things, found from the running program upwards.</summary>
internal static class Folders
{
    public static readonly string Root = FindRoot();

    public static string Build => Path.Combine(Root, "build");
    public static string Master => Path.Combine(Root, "content", "master");
    public static string ServerRows => Path.Combine(Root, "content", "server");
    public static string Fonts => Path.Combine(Root, "content", "fonts");

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "Luminart.slnx")))
                return folder.FullName;
        }
        throw new DirectoryNotFoundException($"{AppContext.BaseDirectory} lies outside the repository.");
    }
}
