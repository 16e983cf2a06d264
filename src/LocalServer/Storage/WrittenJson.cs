using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace LocalServer.Storage;

/// <summary>JSON that is written down already, and goes as it is into whatever it becomes a part of.</summary>
[JsonConverter(typeof(Converter))]
public readonly record struct WrittenJson(ReadOnlyMemory<byte> Text)
{
    public void WriteTo(Utf8JsonWriter writer) => writer.WriteRawValue(Text.Span, skipInputValidation: true);

    private sealed class Converter : JsonConverter<WrittenJson>
    {
        public override WrittenJson Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            using var document = JsonDocument.ParseValue(ref reader);
            return new WrittenJson(JsonMarshal.GetRawUtf8Value(document.RootElement).ToArray());
        }

        public override void Write(Utf8JsonWriter writer, WrittenJson value, JsonSerializerOptions options) => value.WriteTo(writer);
    }
}
