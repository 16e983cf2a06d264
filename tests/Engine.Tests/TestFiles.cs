namespace Engine.Tests;

/// <summary>Files of the project that tests of the platform layer use.</summary>
internal static class TestFiles
{
    public static string Fonts { get; } = Path.Combine(Find(), "content", "fonts");

    /// <summary>The shortest of the game's sounds.</summary>
    public static string Tick { get; } = Path.Combine(Find(), "content", "sound", "effects", "tick.ogg");

    /// <summary>A piece of music.</summary>
    public static string Music { get; } = Path.Combine(Find(), "content", "sound", "music", "title.ogg");

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "fonts")))
                return folder.FullName;
        throw new DirectoryNotFoundException("The fonts of the game are missing.");
    }
}
