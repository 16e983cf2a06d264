using System.Collections.Concurrent;
using System.Text.Json;

namespace Art;

/// The rows of the game's master data, as far as pictures depend on them.
static class MasterRows
{
    static readonly JsonSerializerOptions Lenient = new() { AllowTrailingCommas = true, ReadCommentHandling = JsonCommentHandling.Skip };

    static readonly ConcurrentDictionary<string, JsonElement[]> Lists = [];

    /// The lists that were asked for: a change in any other draws nothing anew.
    public static IEnumerable<string> Files => Lists.Keys;

    public static JsonElement[] All(string list, string? folder = null) =>
        Lists.GetOrAdd(Path.Combine(folder ?? Folders.Master, list + ".json"), static file =>
            JsonSerializer.Deserialize<JsonElement[]>(File.ReadAllText(file), Lenient)!
        );

    /// One list, without rows that repeat a name.
    public static IEnumerable<JsonElement> Read(string list, string name, string? folder = null) =>
        All(list, folder).Where(row => row.Text(name) != "").DistinctBy(row => row.Text(name));

    /// A text of the row; "" where it has none.
    public static string Text(this JsonElement row, string key) =>
        row.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString()! : "";

    /// A number of the row; 0 where it has none.
    public static int Number(this JsonElement row, string key) =>
        row.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.Number ? value.GetInt32() : 0;

    /// The texts of a list in the row.
    public static IEnumerable<string> Texts(this JsonElement row, string key) =>
        row.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.Array
            ? value.EnumerateArray().Select(text => text.GetString()!)
            : [];
}
