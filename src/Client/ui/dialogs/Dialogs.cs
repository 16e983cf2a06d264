using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>
/// Makes dialogs, screens and parts from the template that bears the name of their class, wherever it lies below <c>content/templates</c>:
/// <code>var dialog = Dialogs.New&lt;EnemyInfoDialog&gt;();</code>
/// </summary>
public static class Dialogs
{
    /// <summary>A new one, outside the tree until it is opened or moved.</summary>
    public static T New<T>()
        where T : Component => TemplateOf<T>().Create<T>();

    /// <summary>A new one below that object.</summary>
    public static T New<T>(Node parent)
        where T : Component => TemplateOf<T>().Create<T>(parent);

    public static Template TemplateOf<T>()
        where T : Component =>
        paths.Value.TryGetValue(typeof(T).Name, out string? path)
            ? Stage.Current.Assets.Template(path)
            : throw new ContentException($"There is no template '{typeof(T).Name}.txt' below content/templates.");

    private static readonly Lazy<Dictionary<string, string>> paths = new(FindTemplates);

    private static Dictionary<string, string> FindTemplates()
    {
        var found = new Dictionary<string, string>();
        string folder = Path.Combine(ContentFolders.Content, "templates");
        foreach (string file in Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories))
        {
            string path = Path.ChangeExtension(Path.GetRelativePath(ContentFolders.Content, file), null).Replace('\\', '/');
            found.TryAdd(Path.GetFileNameWithoutExtension(file), path);
        }
        return found;
    }
}
