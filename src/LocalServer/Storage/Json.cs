using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Rules.Formulas;
using JsonException = System.Text.Json.JsonException;
using JsonSerializer = System.Text.Json.JsonSerializer;

namespace LocalServer.Storage;

/// <summary>One way to write things down, in the file as in replies: names in snake case, times as the rows have them.</summary>
public static class Json
{
    private static readonly JsonSerializerOptions Replies = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new TimeConverter(), new TokenConverter() },
    };

    private static readonly JsonSerializerOptions Kept = new(Replies)
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutNumbers, TakeWhatIsThere } },
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    private static readonly Lazy<JsonSerializerOptions> KeptByOthers = new(static () =>
        new(Kept) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Skip }
    );

    public static byte[] Reply(object? value) => JsonSerializer.SerializeToUtf8Bytes(value, value?.GetType() ?? typeof(object), Replies);

    /// <summary>Something as it is now, whatever becomes of it before the reply is written.</summary>
    public static JsonObject Copy(object value) => JsonSerializer.SerializeToNode(value, value.GetType(), Replies)!.AsObject();

    /// <summary>An object as the battle engine reads it.</summary>
    public static JObject Tree(JsonElement value)
    {
        using var text = new JsonTextReader(new StringReader(value.GetRawText())) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(text);
    }

    /// <summary>One object with the fields of all; of those that have the same name, the last one's.</summary>
    public static Fields Join(params ReadOnlySpan<object> parts)
    {
        var joined = new Fields();
        foreach (var part in parts)
            joined.Add(part);
        return joined;
    }

    /// <summary>A time as it stands in all that is written.</summary>
    internal static string Text(DateTime time) => string.Create(TimeText.Length, time, TimeText.Write);

    internal static void Write(Utf8JsonWriter writer, Record record) => JsonSerializer.Serialize(writer, record, record.GetType(), Kept);

    /// <summary>For a writer of records.</summary>
    internal static JsonWriterOptions OfRecords { get; } = new() { Encoder = Kept.Encoder, SkipValidation = true };

    internal static Record Read(ReadOnlySpan<byte> text, Type type) => Read(text, type, out _);

    /// <param name="mended">What a disk has changed in the text, and is right in the record; null for nothing.</param>
    internal static Record Read(ReadOnlySpan<byte> text, Type type, out string? mended)
    {
        mended = null;
        try
        {
            return Read(text, type, Kept);
        }
        catch (JsonException)
        {
            // An older game has kept more, or a disk has changed a letter.
            var record = Read(text, type, KeptByOthers.Value);
            if (Misspelling.Mend(text, JsonSerializer.SerializeToNode(record, type, Kept)!) is not { } right)
                return record;
            mended = right.What;
            return Read(right.Text, type, KeptByOthers.Value);
        }
    }

    private static Record Read(ReadOnlySpan<byte> text, Type type, JsonSerializerOptions options) =>
        (Record)JsonSerializer.Deserialize(text, type, options)!;

    /// <summary>A record's numbers stand in columns of their own.</summary>
    private static void LeaveOutNumbers(JsonTypeInfo type)
    {
        if (!type.Type.IsAssignableTo(typeof(Record)))
            return;
        for (var place = type.Properties.Count - 1; place >= 0; place--)
            if (type.Properties[place].Name is "id" or "player_id")
                type.Properties.RemoveAt(place);
    }

    /// <summary>What was kept before a field came is read all the same; a step of <see cref="Steps"/> fills it where nothing will not do.</summary>
    private static void TakeWhatIsThere(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
            property.IsRequired = false;
    }

    private sealed class TimeConverter : System.Text.Json.Serialization.JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            !reader.HasValueSequence && TimeText.TryRead(reader.ValueSpan, out var time)
                ? time
                : DateTime.ParseExact(reader.GetString()!, RelativeTime.Format, CultureInfo.InvariantCulture);

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options)
        {
            Span<byte> text = stackalloc byte[TimeText.Length];
            TimeText.Write(text, value);
            writer.WriteStringValue(text);
        }
    }

    /// <summary>Rows and the records of battles, which keep integers and reals apart.</summary>
    private sealed class TokenConverter : System.Text.Json.Serialization.JsonConverter<JToken>
    {
        public override bool CanConvert(Type type) => type.IsAssignableTo(typeof(JToken));

        public override JToken Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            Tree(JsonElement.ParseValue(ref reader));

        public override void Write(Utf8JsonWriter writer, JToken value, JsonSerializerOptions options) => Write(writer, value);

        private static void Write(Utf8JsonWriter writer, JToken value)
        {
            switch (value)
            {
                case JObject record:
                    writer.WriteStartObject();
                    foreach (var property in record.Properties())
                    {
                        writer.WritePropertyName(property.Name);
                        Write(writer, property.Value);
                    }
                    writer.WriteEndObject();
                    break;
                case JArray list:
                    writer.WriteStartArray();
                    foreach (var entry in list)
                        Write(writer, entry);
                    writer.WriteEndArray();
                    break;
                case JValue { Value: string text }:
                    writer.WriteStringValue(text);
                    break;
                case JValue { Value: long number }:
                    writer.WriteNumberValue(number);
                    break;
                default:
                    writer.WriteRawValue(value.ToString(Formatting.None), skipInputValidation: true);
                    break;
            }
        }
    }
}
