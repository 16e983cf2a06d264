using System.Text.Json;

namespace Orvane.Sound;

/// <summary>
/// Leads from the names that rows, stories and scenes use to the files of <c>content/sound</c>. <c>names.json</c> there holds them: an exact
/// name goes first, then the pattern with the longest beginning; what its <c>*</c> stood for replaces the one of the answer. A name that is
/// not listed is a file's own.
/// </summary>
public static class SoundNames
{
    /// <summary>The path of the sound in the content; null when it has no file.</summary>
    public static string? PathOf(string name)
    {
        string file = FileOf(name);
        return folders.Select(folder => folder + file).FirstOrDefault(Stage.Current.Assets.Has);
    }

    /// <summary>The file of the sound that a scene or component holds in a field of that name.</summary>
    public static string OfField(string field) => tables.Value.Fields.GetValueOrDefault(field, field);

    /// <summary>Rings over the music, which steps back meanwhile.</summary>
    public static bool LowersMusic(string file) => tables.Value.LowersMusic.Contains(file);

    /// <summary>By what a recording that is too quiet is multiplied.</summary>
    public static float GainOf(string file) => tables.Value.Gains.GetValueOrDefault(file, 1);

    private static readonly string[] folders = ["sound/effects/", "sound/voices/", "sound/music/"];

    private static readonly Lazy<Tables> tables = new(Read);

    private sealed record Tables(
        Dictionary<string, string> Names,
        Pattern[] Patterns,
        Dictionary<string, string> Fields,
        HashSet<string> LowersMusic,
        Dictionary<string, float> Gains
    );

    private sealed record Pattern(string Beginning, string End, string Answer);

    /// <summary>Several names may lead to one.</summary>
    public static string FileOf(string name)
    {
        if (tables.Value.Names.TryGetValue(name, out string? file))
            return file;
        foreach (var (beginning, end, answer) in tables.Value.Patterns)
            if (
                name.Length >= beginning.Length + end.Length
                && name.StartsWith(beginning, StringComparison.Ordinal)
                && name.EndsWith(end, StringComparison.Ordinal)
            )
                return answer.Replace("*", name[beginning.Length..^end.Length]);
        return name;
    }

    private static Tables Read()
    {
        using var document = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(Core.ContentFolders.Content, "sound", "names.json")));
        var names = Texts(document.RootElement.GetProperty("names"));
        var patterns = names
            .Keys.Where(static name => name.Contains('*'))
            .Select(name => new Pattern(name[..name.IndexOf('*')], name[(name.IndexOf('*') + 1)..], names[name]))
            .OrderByDescending(pattern => pattern.Beginning.Length)
            .ToArray();
        return new(
            names,
            patterns,
            Texts(document.RootElement.GetProperty("fields")),
            [.. document.RootElement.GetProperty("lowersMusic").EnumerateArray().Select(static file => file.GetString()!)],
            // Written in decibels.
            document
                .RootElement.GetProperty("louderBy")
                .EnumerateObject()
                .ToDictionary(static sound => sound.Name, static sound => MathF.Pow(10, sound.Value.GetSingle() / 20))
        );
    }

    /// <summary>Value by value: the first scene needs the names, and the serializer takes long to get going.</summary>
    private static Dictionary<string, string> Texts(JsonElement table) =>
        table.EnumerateObject().ToDictionary(static entry => entry.Name, static entry => entry.Value.GetString()!);
}
