using System.Collections.Concurrent;

namespace Engine;

/// <summary>Finds files below some folders by their path without ending, without regard to case.</summary>
public sealed class AssetFolders(params string[] roots)
{
    /// <summary>The file of that path in the first folder that has one; null when there is none.</summary>
    public string? Find(string path, params ReadOnlySpan<string> endings)
    {
        string folder = Path.GetDirectoryName(path) ?? "";
        string name = Path.GetFileName(path);
        foreach (string root in roots)
        {
            var files = Files(Path.Combine(root, folder));
            foreach (string ending in endings)
                if (files.TryGetValue(name + ending, out string? file))
                    return file;
        }
        return null;
    }

    /// <summary>All files of a folder with that ending, by name.</summary>
    public List<string> FindAll(string folder, string ending)
    {
        var found = new List<string>();
        foreach (string root in roots)
        foreach (string file in Files(Path.Combine(root, folder)).Values)
            if (file.EndsWith(ending, StringComparison.OrdinalIgnoreCase))
                found.Add(file);
        found.Sort(StringComparer.Ordinal);
        return found;
    }

    /// <summary>Looks at the disk again: files were added or removed.</summary>
    public void Refresh() => listings.Clear();

    private static readonly Dictionary<string, string> nothing = [];

    private readonly ConcurrentDictionary<string, Dictionary<string, string>> listings = new(StringComparer.OrdinalIgnoreCase);

    private Dictionary<string, string> Files(string folder) => listings.GetOrAdd(folder, List);

    private static Dictionary<string, string> List(string folder)
    {
        string? real = RealFolder(folder);
        if (real is null)
            return nothing;
        var files = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (string file in Directory.EnumerateFiles(real))
            files[Path.GetFileName(file)] = file;
        return files;
    }

    /// <summary>The folder as it is written on the disk, which may differ in case from what was asked for.</summary>
    private static string? RealFolder(string folder)
    {
        if (Directory.Exists(folder))
            return folder;
        string? above = Path.GetDirectoryName(folder);
        if (string.IsNullOrEmpty(above) || RealFolder(above) is not { } real)
            return null;
        string name = Path.GetFileName(folder);
        return Directory
            .EnumerateDirectories(real)
            .FirstOrDefault(found => name.Equals(Path.GetFileName(found), StringComparison.OrdinalIgnoreCase));
    }
}
