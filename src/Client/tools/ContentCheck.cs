using Orvane.Core;

namespace Orvane.Tools;

/// <summary>Builds every scene and template without a window and tells what is wrong in them, one line each, with file and line.</summary>
public static class ContentCheck
{
    public static List<string> FindProblems()
    {
        var output = Log.Output;
        Log.Output = static (_, _) => { };
        try
        {
            var stage = GameStart.CreateStage(new ManualTime());
            return [.. stage.Styles.Errors, .. Files().SelectMany(path => stage.Assets.Template(path).Errors)];
        }
        finally
        {
            Log.Output = output;
        }
    }

    /// <summary>The scenes by name. What lies in folders below them is built with the scene that it belongs to.</summary>
    internal static IEnumerable<string> Scenes =>
        Directory
            .EnumerateFiles(Path.Combine(ContentFolders.Content, "scenes"), "*.txt")
            .Select(static file => Path.GetFileNameWithoutExtension(file));

    private static IEnumerable<string> Files() =>
        Scenes
            .Select(static scene => "scenes/" + scene)
            .Concat(AllBelow("templates"))
            .Concat(AllBelow("gameobject"))
            .Order(StringComparer.Ordinal);

    private static IEnumerable<string> AllBelow(string folder) =>
        Directory
            .EnumerateFiles(Path.Combine(ContentFolders.Content, folder), "*.txt", SearchOption.AllDirectories)
            .Select(static file => Path.ChangeExtension(Path.GetRelativePath(ContentFolders.Content, file), null));
}
