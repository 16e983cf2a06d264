using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using LocalServer.Storage;

namespace LocalServer.Masters;

/// <summary>
/// One row of the game's content, whose fields are asked for by name. What it does not say is nothing: 0, no, an empty text. A row never
/// changes once it is read.
/// </summary>
[JsonConverter(typeof(RowConverter))]
public sealed class Row
{
    private readonly RowFields fields;

    /// <summary>Texts, numbers (<see cref="int"/>, or whatever holds them), flags, rows, and lists of them.</summary>
    private readonly object?[] values;

    // Asked for more often than anything else.
    private readonly DateTime? beginning;
    private readonly DateTime? end;

    internal Row(RowFields fields, object?[] values)
    {
        (this.fields, this.values) = (fields, values);
        (beginning, end) = (Time("beginning_at"), Time("end_at"));
    }

    /// <summary>All that the row says, in its order.</summary>
    public IEnumerable<(string Name, object Value)> Fields
    {
        get
        {
            for (var place = 0; place < values.Length; place++)
                if (values[place] is { } value)
                    yield return (fields.NameOf(place), value);
        }
    }

    public bool Has(string name) => this[name] is not null;

    public string Text(string name) => this[name] is { } value ? AsText(value) : "";

    public int Number(string name) => this[name] is { } value ? AsNumber(value) : 0;

    /// <summary>A number that may be beyond <see cref="int"/>.</summary>
    public long LargeNumber(string name) => Convert.ToInt64(this[name], CultureInfo.InvariantCulture);

    /// <summary>None where the row does not say it: hardly any ratio is 0 by itself.</summary>
    public double? Ratio(string name) => this[name] is { } value ? Convert.ToDouble(value, CultureInfo.InvariantCulture) : null;

    public bool Flag(string name) => Convert.ToBoolean(this[name], CultureInfo.InvariantCulture);

    public IEnumerable<string> Texts(string name) => List(name).Select(AsText);

    public IEnumerable<int> Numbers(string name) => List(name).Select(AsNumber);

    public IEnumerable<Row> Parts(string name) => List(name).Cast<Row>();

    /// <summary>A row within the row.</summary>
    public Row? Part(string name) => (Row?)this[name];

    /// <summary>Short lists whose values have a meaning by their places.</summary>
    public IEnumerable<IReadOnlyList<object>> Lists(string name) => List(name).Cast<object[]>();

    public DateTime? Time(string name) =>
        this[name] is string { Length: > 0 } text
        && (TimeText.TryRead<char>(text, out var time) || DateTime.TryParse(text, CultureInfo.InvariantCulture, out time))
            ? time
            : null;

    /// <summary>Whether a row that names a time is open; one that names none always is.</summary>
    public bool IsOpen(DateTime now) => !(beginning > now) && !(end < now);

    /// <summary>A row that stands in no file.</summary>
    public static Row Of(params IEnumerable<(string Name, object Value)> fields)
    {
        var (all, values) = (new RowFields(), new List<object?>());
        foreach (var (name, value) in fields)
        {
            all.Add(name);
            values.Add(value);
        }
        return new Row(all, [.. values]);
    }

    /// <summary>What a field says, as it was read.</summary>
    internal object? this[string name] => fields.Find(name) is var place && place < values.Length ? values[place] : null;

    /// <summary>Tests and logs name a row by its code.</summary>
    public override string ToString() => Text("code");

    private object[] List(string name) => (object[]?)this[name] ?? [];

    private static string AsText(object value) => value as string ?? Convert.ToString(value, CultureInfo.InvariantCulture)!;

    private static int AsNumber(object value) => value is int number ? number : Convert.ToInt32(value, CultureInfo.InvariantCulture);

    /// <summary>Replies and records have rows as they were written.</summary>
    private sealed class RowConverter : JsonConverter<Row>
    {
        public override Row Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            using var document = JsonDocument.ParseValue(ref reader);
            return new RowReader(now: default).Read(document.RootElement);
        }

        public override void Write(Utf8JsonWriter writer, Row row, JsonSerializerOptions options) => Write(writer, row);

        private static void Write(Utf8JsonWriter writer, object value)
        {
            switch (value)
            {
                case string text:
                    writer.WriteStringValue(text);
                    break;
                case int number:
                    writer.WriteNumberValue(number);
                    break;
                case long number:
                    writer.WriteNumberValue(number);
                    break;
                case double number:
                    writer.WriteRawValue(TextOf(number));
                    break;
                case bool flag:
                    writer.WriteBooleanValue(flag);
                    break;
                case Row row:
                    writer.WriteStartObject();
                    foreach (var (name, field) in row.Fields)
                    {
                        writer.WritePropertyName(name);
                        Write(writer, field);
                    }
                    writer.WriteEndObject();
                    break;
                case object[] list:
                    writer.WriteStartArray();
                    foreach (var entry in list)
                        Write(writer, entry);
                    writer.WriteEndArray();
                    break;
            }
        }

        /// <summary>A real number can be told from an integer, also when it is a whole one.</summary>
        private static string TextOf(double number) =>
            number.ToString("R", CultureInfo.InvariantCulture) is var text && text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0";
    }
}
