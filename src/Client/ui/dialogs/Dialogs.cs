using Orvane.Core;
using Orvane.Util;

namespace Orvane.SceneController;

/// <summary>
/// Makes dialogs, screens and parts from the template that bears the name of their class, wherever it lies below <c>content/templates</c>:
/// <code>var dialog = Dialogs.New&lt;EnemyInfoDialog&gt;();</code>
/// </summary>
public static class Dialogs
{
    /// <summary>A new one, outside the tree until it is opened or moved.</summary>
    public static T New<T>()
        where T : Component
    {
        var made = TemplateOf<T>().Create<T>();
        if (made is DialogBase or ScreenBase)
            Utils.NextFrameCall(() => Utils.NextFrameCall(() => RemoveUnopened(made)));
        return made;
    }

    /// <summary>A new one below that object.</summary>
    public static T New<T>(Node parent)
        where T : Component => TemplateOf<T>().Create<T>(parent);

    /// <summary>
    /// A new one that is opened when all in it has arrived. Until then it lies hidden in the scene, and goes with it when the rest never comes.
    /// </summary>
    public static T NewForLater<T>()
        where T : DialogBase
    {
        var dialog = New<T>();
        dialog.Node.Active = false;
        if (SceneLoader.Instance.GetCurrentController() is var scene && scene != null)
            dialog.Node.MoveTo(scene.Node);
        return dialog;
    }

    public static Template TemplateOf<T>()
        where T : Component => Stage.Current.Assets.Template(PathOf(typeof(T)));

    /// <summary>One whose filling has failed is never opened: it would lie over every scene, with a cross that does nothing.</summary>
    private static void RemoveUnopened(Component dialog)
    {
        if (dialog != null && dialog.Node.Parent == Stage.Current.Root && dialog.Node.Active)
            dialog.Node.Destroy();
    }

    private static readonly Lazy<ILookup<string, string>> paths = new(FindTemplates);

    /// <summary>Where several templates bear the name, it is the one in the folder that the class's namespace names.</summary>
    private static string PathOf(Type type)
    {
        string[] found = [.. paths.Value[type.Name]];
        if (found.Length > 1)
            found = [.. found.Where(path => type.Namespace!.Split('.').Contains(path.Split('/')[^2], StringComparer.OrdinalIgnoreCase))];
        return found.Length == 1
            ? found[0]
            : throw new ContentException(
                paths.Value[type.Name].Any()
                    ? $"{type} can be any of {string.Join(", ", paths.Value[type.Name])}: none or several lie in a folder of its namespace."
                    : $"There is no template '{type.Name}.txt' below content/templates."
            );
    }

    private static ILookup<string, string> FindTemplates() =>
        Directory
            .EnumerateFiles(Path.Combine(ContentFolders.Content, "templates"), "*.txt", SearchOption.AllDirectories)
            .ToLookup(
                static file => Path.GetFileNameWithoutExtension(file),
                static file => Path.ChangeExtension(Path.GetRelativePath(ContentFolders.Content, file), null).Replace('\\', '/')
            );
}
