using System.Buffers;
using System.Text.Json;

namespace LocalServer.Storage;

/// <summary>Writes records down as they are kept. Each transaction does so with all that it had in hand, to see what has changed.</summary>
internal sealed class RecordWriter
{
    private readonly ArrayBufferWriter<byte> text = new();
    private readonly Utf8JsonWriter writer;

    public RecordWriter() => writer = new Utf8JsonWriter(text, Json.OfRecords);

    /// <summary>The record's text, which stands until the next one is written.</summary>
    public ReadOnlySpan<byte> Write(Record record)
    {
        text.ResetWrittenCount();
        writer.Reset();
        Json.Write(writer, record);
        writer.Flush();
        return text.WrittenSpan;
    }
}
