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
            stage.Assets.ReportsTwins = true;
            return
            [
                .. stage.Styles.Errors,
                .. stage.Styles.AlwaysBright,
                .. Files().SelectMany(path => ProblemsOf(stage.Assets.Template(path), stage.Styles)),
            ];
        }
        finally
        {
            Log.Output = output;
        }
    }

    /// <summary>Scales are written with two digits.</summary>
    private const float tolerance = 0.15f;

    private static IEnumerable<string> ProblemsOf(Template template, Styles styles) =>
        [.. template.Errors, .. LettersWithoutName(template, styles), .. ButtonsOutOfReach(template), .. TogglesWithoutGroup(template)];

    /// <summary>Where taps are to fall through a part that has buttons, these are switched off.</summary>
    private static IEnumerable<string> ButtonsOutOfReach(Template template) =>
        template
            .Original.GetAllBelow<Button>(hiddenToo: true)
            .Where(static button => button.Click.IsWired && button.Node.InteractiveInTree && !CatchesTaps(button.Node))
            .Select(button => $"{template.Name}: taps fall through '{button.Node}', which waits for them");

    /// <summary>Several of them would look chosen at once. Hidden ones are there to be copied: code gives the copies their group.</summary>
    private static IEnumerable<string> TogglesWithoutGroup(Template template) =>
        template
            .Original.GetAllBelow<Toggle>(hiddenToo: true)
            .Where(static toggle => toggle.Group == null && toggle.Node.Active && IsGrouped(toggle.Node))
            .Select(toggle => $"{template.Name}: '{toggle.Node}' stands in a group that it doesn't name");

    private static bool IsGrouped(Node node) => node.Parent != null && node.Parent.Get<ToggleGroup>() != null;

    private static bool CatchesTaps(Node? node)
    {
        for (; node != null; node = node.Parent)
            if (!node.CatchesTaps)
                return false;
        return true;
    }

    private static IEnumerable<string> LettersWithoutName(Template template, Styles styles) =>
        template
            .Original.GetAllBelow<Label>(hiddenToo: true)
            .Select(label => (label, size: ShownSize(label, template.Original)))
            .Where(shown => !styles.LetterSizes.Contains(shown.label.Size) || shown.size < styles.LetterSizes.Min() - tolerance)
            .Select(shown =>
                $"{template.Name}: the letters of '{shown.label.Node}' are {shown.size:0.#} high, which has no name or is too small"
            );

    /// <summary>As the player sees it. What lies hidden in a part that is scaled down may never show there; the samples' tests look at what does.</summary>
    private static float ShownSize(Label label, Node top)
    {
        float scale = 1;
        bool isHidden = IsHidden(label.Node);
        for (var node = label.Node; ; node = node.Parent!)
        {
            if (node.Scale.Y == 0 || (node.Scale.Y < 1 && isHidden))
                return label.Size;
            scale *= node.Scale.Y;
            isHidden |= IsHidden(node);
            if (node == top)
                return label.Size * scale;
        }
    }

    private static bool IsHidden(Node node) => !node.Active || node.Opacity == 0;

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
