using System.Text.Json;
using Rules.Formulas;

namespace LocalServer.Masters;

/// <summary>Makes rows out of what the files say, those of clients completed by the server's own.</summary>
/// <param name="now">What times count from that are written as <c>today+3</c>.</param>
internal sealed class RowReader(DateTime now)
{
    private readonly RowFields fields = new();

    /// <param name="own">What only the server knows of the same row.</param>
    public Row Read(JsonElement row, JsonElement? own = null) => Read(fields, row, own);

    private Row Read(RowFields fields, JsonElement row, JsonElement? own)
    {
        var values = new List<object?>();
        foreach (var field in row.EnumerateObject())
            Set(field.Name, field.Value, own?.TryGetProperty(field.Name, out var more) == true ? more : null);
        foreach (var field in own?.EnumerateObject() ?? default)
            if (!row.TryGetProperty(field.Name, out _))
                Set(field.Name, field.Value, null);
        return new Row(fields, [.. values]);

        void Set(string name, JsonElement value, JsonElement? more)
        {
            var place = fields.Add(name);
            while (values.Count <= place)
                values.Add(null);
            values[place] = more is { } other ? Complete(fields, name, value, other) : Value(fields, name, value);
        }
    }

    /// <summary>Lists of parts, such as the effects of an ability, are completed part by part.</summary>
    private object? Complete(RowFields fields, string name, JsonElement value, JsonElement own)
    {
        if (value.ValueKind != JsonValueKind.Array || value.GetArrayLength() == 0 || value[0].ValueKind != JsonValueKind.Object)
            return Value(fields, name, own);
        var parts = fields.PartsOf(name);
        return value
            .EnumerateArray()
            .Select((part, place) => (object)Read(parts, part, place < own.GetArrayLength() ? own[place] : null))
            .ToArray();
    }

    private object? Value(RowFields fields, string name, JsonElement value) =>
        value.ValueKind switch
        {
            JsonValueKind.Object => Read(fields.PartsOf(name), value, null),
            JsonValueKind.Array => value.EnumerateArray().Select(entry => Value(fields, name, entry)).ToArray(),
            JsonValueKind.String => RelativeTime.Resolve(value.GetString()!, now),
            JsonValueKind.Number when value.TryGetInt32(out var number) => number,
            JsonValueKind.Number when value.TryGetInt64(out var number) => number,
            JsonValueKind.Number => value.GetDouble(),
            JsonValueKind.Null => null,
            _ => value.GetBoolean(),
        };
}
