using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>Rows as the battle engine reads them.</summary>
internal static class EngineRecords
{
    public static JObject Record(this Row row)
    {
        var record = new JObject();
        foreach (var (name, value) in row.Fields)
            record.Add(name, TokenOf(value));
        return record;
    }

    /// <summary>One field of a row, for a record that is put together from several.</summary>
    public static JToken? Field(this Row row, string name) => row[name] is { } value ? TokenOf(value) : null;

    private static JToken TokenOf(object value) =>
        value switch
        {
            Row row => row.Record(),
            object[] list => new JArray(list.Select(TokenOf)),
            _ => new JValue(value is int number ? (long)number : value),
        };
}
