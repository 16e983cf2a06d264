using System.Text.Json;
using System.Text.Json.Serialization;

namespace LocalServer.Storage;

/// <summary>
/// One object of a reply that is put together out of several. What comes into it is written down at once, whatever becomes of it afterwards.
/// </summary>
[JsonConverter(typeof(Converter))]
public sealed class Fields
{
    private readonly OrderedDictionary<string, WrittenJson> fields = [];

    /// <summary>What a field says; it reads as it was written down.</summary>
    public object? this[string name]
    {
        get => fields[name];
        set => fields[name] = new WrittenJson(Json.Reply(value));
    }

    /// <summary>Takes over the fields of another object, in the place of those that have their names.</summary>
    public void Add(object part)
    {
        var text = Json.Reply(part);
        var reader = new Utf8JsonReader(text);
        reader.Read();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var name = reader.GetString()!;
            reader.Read();
            var start = (int)reader.TokenStartIndex;
            reader.Skip();
            fields[name] = new WrittenJson(text.AsMemory(start..(int)reader.BytesConsumed));
        }
    }

    public void Remove(string name) => fields.Remove(name);

    private sealed class Converter : JsonConverter<Fields>
    {
        public override Fields Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            throw new NotSupportedException("Replies are only written");

        public override void Write(Utf8JsonWriter writer, Fields fields, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (name, value) in fields.fields)
            {
                writer.WritePropertyName(name);
                value.WriteTo(writer);
            }
            writer.WriteEndObject();
        }
    }
}
