using System.Buffers;
using System.Text.Json;

namespace LocalServer.Storage;

/// <summary>Writes records down as they are kept. Each transaction does so with all that it had in hand, to see what has changed.</summary>
internal sealed class RecordWriter
{
    private readonly ArrayBufferWriter<byte> _text = new();
    private readonly Utf8JsonWriter _writer;

    public RecordWriter() => _writer = new Utf8JsonWriter(_text, Json.OfRecords);

    /// <summary>The record's text, which stands until the next one is written.</summary>
    public ReadOnlySpan<byte> Write(Record record)
    {
        _text.ResetWrittenCount();
        _writer.Reset();
        Json.Write(_writer, record);
        _writer.Flush();
        return _text.WrittenSpan;
    }
}
