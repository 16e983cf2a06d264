/*
 * Writes a record as a JSON object by walking the same fields that RecordType binds for reading.
 * Write and WriteValue call each other, so nested records and lists are written by recursion into
 * the one writer that the caller owns.
 */
using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Orvane.VO;

/// <summary>Writes records as the binder reads them: bound fields by name, absent texts and records left out.</summary>
internal static class RecordWriter
{
    public static readonly JsonWriterOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static void Write(Utf8JsonWriter writer, object record)
    {
        (record as IRecordHooks)?.OnBeforeSerialize();
        writer.WriteStartObject();
        foreach (var field in RecordType.Of(record.GetType()).Fields)
        {
            // A null field gets no key at all; an unmarked list left out this way comes back empty
            // when read.
            if (field.Info.GetValue(record) is not { } value)
                continue;
            writer.WritePropertyName(field.Utf8Name);
            WriteValue(writer, value);
        }
        writer.WriteEndObject();
    }

    private static void WriteValue(Utf8JsonWriter writer, object? value)
    {
        switch (value)
        {
            // Met only for list elements, since Write leaves null fields out. Writing it keeps the
            // later elements in their places, which a KeepsNulls list needs.
            case null:
                writer.WriteNullValue();
                break;
            case int number:
                writer.WriteNumberValue(number);
                break;
            case long number:
                writer.WriteNumberValue(number);
                break;
            case float number:
                writer.WriteNumberValue(number);
                break;
            case double number:
                writer.WriteNumberValue(number);
                break;
            case bool truth:
                writer.WriteBooleanValue(truth);
                break;
            // Has to stand before IEnumerable, which string implements too; a text would otherwise
            // be written as a list.
            case string text:
                writer.WriteStringValue(text);
                break;
            case IEnumerable list:
                writer.WriteStartArray();
                foreach (var element in list)
                    WriteValue(writer, element);
                writer.WriteEndArray();
                break;
            default:
                Write(writer, value);
                break;
        }
    }
}
