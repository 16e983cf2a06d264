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

    private static IEnumerable<string> Files() =>
        // The pieces in folders below the scenes are built with the scene that they belong to.
        Directory
            .EnumerateFiles(Path.Combine(ContentFolders.Content, "scenes"), "*.txt")
            .Concat(AllBelow("templates"))
            .Concat(AllBelow("gameobject"))
            .Order(StringComparer.Ordinal)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(ContentFolders.Content, file), null));

    private static IEnumerable<string> AllBelow(string folder) =>
        Directory.EnumerateFiles(Path.Combine(ContentFolders.Content, folder), "*.txt", SearchOption.AllDirectories);
}
