/*
 * Turns the files below content/pictures into packages: .svg drawings are painted, files whose
 * names end with slices.json are passed on as text, and others are skipped.
 */
using System.Text;

namespace Art;

/// <summary>The drawn files of content/pictures, painted for the screen, with the margins at which they stretch.</summary>
internal static class ContentPictures
{
    public static IEnumerable<Package> All()
    {
        string folder = Path.Combine(Folders.Root, "content", "pictures");
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            // A file Texture2D/Frame.svg gets the path pictures/texture2d/frame. Separators are
            // made the same on all systems, and only the last extension is dropped.
            string path =
                "pictures/" + Path.GetRelativePath(folder, Path.ChangeExtension(file, null)).Replace('\\', '/').ToLowerInvariant();
            if (file.EndsWith(".svg", StringComparison.Ordinal))
                yield return new(path, () => Drafts.Picture(File.ReadAllText(file)));
            else if (file.EndsWith("slices.json", StringComparison.Ordinal))
                yield return new(path, () => Copy(file));
        }
    }

    private static Draft Copy(string file)
    {
        string text = File.ReadAllText(file);
        // GetBytes writes no byte order mark, and ReadAllText has already dropped one if the file
        // had it.
        return new(text, () => [(".json", Encoding.UTF8.GetBytes(text))]);
    }
}
