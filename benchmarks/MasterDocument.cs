/*
 * Packs the sample master folder into a JSON object, gives each bound list without rows one
 * invented row, and then repeats all rows until the text has about the size asked for. The
 * invented rows follow the keys and field types that RecordBinder binds, so they come before the
 * size is measured. Repeated rows get changed keys, by a suffix or an offset, to keep them apart
 * from their originals.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Orvane.VO;
using Rules.Masters;

namespace Benchmarks;

/// <summary>A master document of any size: the sample rows over and over, each time with keys of their own.</summary>
internal static class MasterDocument
{
    /// <summary>
    /// "code" stands in both sets: the kind of the JSON value decides which change it gets.
    /// </summary>
    private static readonly HashSet<string> TextKeys = ["code", "group_code", "name"];
    private static readonly HashSet<string> NumberKeys = ["code", "level", "rank", "kind"];

    public static byte[] OfSize(int bytes)
    {
        var samples = JsonNode.Parse(MasterPacker.Pack(Path.Combine(GameFolder.Content, "master"), DateTime.Now))!.AsObject();
        foreach (var list in typeof(MasterVO).GetFields().Where(field => field.FieldType.IsGenericType && IsBound(field.Name)))
            if (samples[list.Name] is not JsonArray { Count: > 0 })
                samples[list.Name] = new JsonArray(TypicalRow(list.FieldType.GetGenericArguments()[0], depth: 0));

        // With samples of 3 MB and 20 MB wanted, 20 / 3 + 1 makes 7 copies, the originals
        // included, or about 21 MB.
        var copies = bytes / Utf8(samples).Length + 1;
        foreach (var rows in samples.Select(member => member.Value).OfType<JsonArray>())
        {
            // The list is fixed first, since rows grows in the loop below and can't be enumerated
            // meanwhile.
            var originals = rows.Select(row => row!.AsObject()).ToList();
            for (var copy = 1; copy < copies; copy++)
                foreach (var row in originals)
                    rows.Add(WithOwnKeys(row, copy));
        }
        return Utf8(samples);
    }

    private static byte[] Utf8(JsonObject document)
    {
        using var stream = new MemoryStream();
        // The writer must be disposed, and so flushed, before the stream is read.
        using (var writer = new Utf8JsonWriter(stream, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
            document.WriteTo(writer);
        return stream.ToArray();
    }

    private static JsonObject WithOwnKeys(JsonObject row, int copy)
    {
        // A node can have only one parent, hence the clone.
        var result = row.DeepClone().AsObject();
        foreach (var (key, value) in row)
            if (TextKeys.Contains(key) && value?.GetValueKind() == JsonValueKind.String)
                result[key] = $"{value}_{copy}";
            else if (NumberKeys.Contains(key) && value?.GetValueKind() == JsonValueKind.Number)
                result[key] = (int)value + copy * 10_000;
        return result;
    }

    // For lists that have no sample rows: every field filled as such rows usually are.
    private static JsonObject TypicalRow(Type record, int depth)
    {
        var row = new JsonObject();
        foreach (var key in RecordBinder.KeysOf(record))
            if (TypicalValue(key, record.GetField(key)!.FieldType, depth) is { } value)
                row[key] = value;
        return row;
    }

    private static JsonNode? TypicalValue(string key, Type type, int depth)
    {
        if (type == typeof(string))
            return key.EndsWith("_at") ? "2026/04/01 05:00:00" : $"code_{key}_0101_20";
        if (type == typeof(bool))
            return true;
        if (type == typeof(float) || type == typeof(double))
            return 1.5;
        // bool, float and double are primitive too, so their cases must come first.
        if (type.IsPrimitive || type == typeof(int?))
            return 1200;
        // Ends records that contain each other; TypicalRow leaves out a key whose value is null.
        if (depth > 2)
            return null;
        var element =
            type.IsArray ? type.GetElementType()
            : type.IsGenericType ? type.GetGenericArguments()[0]
            : null;
        return element is null
            ? TypicalRow(type, depth + 1)
            : new JsonArray(TypicalValue(key, element, depth + 1), TypicalValue(key, element, depth + 1));
    }

    private static bool IsBound(string field) => RecordBinder.KeysOf(typeof(MasterVO)).Contains(field);
}
