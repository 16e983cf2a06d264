/*
 * Works out its paths from GameFolder anew at each reading; build lies beside the content under
 * the root, the others inside the content folder.
 */
using Rules.Masters;

namespace Art;

/// <summary>What is drawn from, and where it goes.</summary>
internal static class Folders
{
    public static string Root => GameFolder.Root;

    public static string Build => Path.Combine(Root, "build");
    public static string Master => Path.Combine(GameFolder.Content, "master");
    public static string ServerRows => Path.Combine(GameFolder.Content, "server");
    public static string Fonts => Path.Combine(GameFolder.Content, "fonts");
}
