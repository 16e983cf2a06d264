using System.Text;
using System.Text.Json;
using Orvane.Util;

namespace Orvane.VO;

/// <summary>
/// Fills records from JSON by field name, and writes them back.
/// <para>
/// Bound are the public instance fields of these types: int, long, float, double, bool, string, nested records, and lists or arrays of them.
/// Everything else is the client's own: properties, private and static fields, and fields marked <see cref="NonSerializedAttribute"/>.
/// An absent key leaves what the constructor set; an absent list or nested record becomes an empty one.
/// </para>
/// <para>A list element with a value of the wrong kind is left out and reported; the rest of its list stays.</para>
/// </summary>
public static class RecordBinder
{
    /// <param name="badRows">Takes the reports of left-out elements; without it they go to the log.</param>
    public static T Read<T>(ReadOnlySpan<byte> utf8, ICollection<string>? badRows = null)
        where T : class, new()
    {
        var binding = new Binding(badRows);
        var reader = new Utf8JsonReader(
            utf8,
            new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true }
        );
        reader.Read();
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new RecordFormatException($"expected an object, found {binding.Describe(ref reader)}", typeof(T).Name);
        var record = (T)RecordType.Of(typeof(T)).Read(ref reader, binding);
        while (reader.Read()) { }
        return record;
    }

    public static T Read<T>(string json, ICollection<string>? badRows = null)
        where T : class, new() => Read<T>(Encoding.UTF8.GetBytes(json), badRows);

    /// <summary>A record as an empty document gives it: its constructor's values, and no absent list.</summary>
    public static T Empty<T>()
        where T : class, new() => (T)RecordType.Of(typeof(T)).CreateAbsent();

    public static string Write(object record)
    {
        using var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream, RecordWriter.Options))
            RecordWriter.Write(writer, record);
        return Encoding.UTF8.GetString(stream.GetBuffer().AsSpan(0, (int)stream.Length));
    }

    /// <summary>The keys that a record of this type takes from a document.</summary>
    public static IReadOnlyList<string> KeysOf(Type record) => RecordType.Of(record).Keys;
}

/// <summary>What one reading shares: the texts met so far, and where bad rows are reported.</summary>
internal sealed class Binding(ICollection<string>? badRows)
{
    private const int longestSharedText = 64;
    private readonly string?[] texts = new string?[4096];

    public void Report(RecordFormatException problem)
    {
        if (badRows is null)
            Utils.LogWarning("Left out " + problem.Message);
        else
            badRows.Add(problem.Message);
    }

    /// <summary>Codes repeat from row to row: equal short texts become one string.</summary>
    public string Text(ref Utf8JsonReader reader)
    {
        var bytes = reader.ValueSpan;
        if (bytes.Length == 0)
            return "";
        if (bytes.Length > longestSharedText || reader.ValueIsEscaped)
            return reader.GetString()!;

        ref var slot = ref texts[Hash(bytes) & (uint)(texts.Length - 1)];
        if (slot is { } known && known.Length == bytes.Length && Ascii.Equals(bytes, known))
            return known;
        return slot = reader.GetString()!;
    }

    public string Describe(ref Utf8JsonReader reader) =>
        reader.TokenType switch
        {
            JsonTokenType.String => $"the text \"{reader.GetString()}\"",
            JsonTokenType.Number => "the number " + Encoding.UTF8.GetString(reader.ValueSpan),
            JsonTokenType.True or JsonTokenType.False => "a truth value",
            JsonTokenType.StartArray => "a list",
            JsonTokenType.StartObject => "an object",
            _ => "nothing",
        };

    private static uint Hash(ReadOnlySpan<byte> bytes)
    {
        // Codes share their beginnings and differ at the end.
        var hash = (ulong)bytes.Length;
        var tail = bytes.Length >= 8 ? BitConverter.ToUInt64(bytes[^8..]) : 0;
        if (bytes.Length < 8)
            foreach (var b in bytes)
                tail = tail << 8 | b;
        else if (bytes.Length >= 16)
            hash ^= BitConverter.ToUInt64(bytes[^16..]) * 0x9E3779B97F4A7C15;
        hash = (hash ^ tail) * 0xD6E8FEB86659FD93;
        return (uint)(hash >> 40);
    }
}
