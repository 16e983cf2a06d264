using System.Collections.Concurrent;
using System.Text.Json;

namespace Art;

/// <summary>The rows of the game's master data, as far as pictures depend on them.</summary>
internal static class MasterRows
{
    private static readonly JsonSerializerOptions Lenient = new()
    {
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
    };

    private static readonly ConcurrentDictionary<string, JsonElement[]> Lists = [];

    /// <summary>The lists that were asked for: a change in any other draws nothing anew.</summary>
    public static IEnumerable<string> Files => Lists.Keys;

    public static JsonElement[] All(string list, string? folder = null) =>
        Lists.GetOrAdd(Path.Combine(folder ?? Folders.Master, list + ".json"), static file =>
            JsonSerializer.Deserialize<JsonElement[]>(File.ReadAllText(file), Lenient)!
        );

    /// <summary>One list, without rows that repeat a name.</summary>
    public static IEnumerable<JsonElement> Read(string list, string name, string? folder = null) =>
        All(list, folder).Where(row => row.Text(name) != "").DistinctBy(row => row.Text(name));

    /// <summary>A text of the row; "" where it has none.</summary>
    public static string Text(this JsonElement row, string key) =>
        row.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString()! : "";

    /// <summary>A number of the row; 0 where it has none.</summary>
    public static int Number(this JsonElement row, string key) =>
        row.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.Number ? value.GetInt32() : 0;

    /// <summary>The texts of a list in the row.</summary>
    public static IEnumerable<string> Texts(this JsonElement row, string key) =>
        row.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.Array
            ? value.EnumerateArray().Select(text => text.GetString()!)
            : [];
}
