/*
 * An array that grows as values are added and writes itself as a JSON array. Only the first Count
 * places hold values; the rest is spare room.
 */
using System.Collections;
using Newtonsoft.Json;

namespace BattleServer;

/// <summary>A list in a message.</summary>
public sealed class DocumentList(int capacity = 4) : IEnumerable<DocumentValue>
{
    DocumentValue[] values = capacity > 0 ? new DocumentValue[capacity] : [];

    public int Count { get; private set; }

    /// <summary>
    /// The check is against Count, not the array's length, so spare places are never handed out as
    /// null values.
    /// </summary>
    public DocumentValue this[int index] => index < Count ? values[index] : throw new ArgumentOutOfRangeException(nameof(index));

    public static DocumentList Of(ReadOnlySpan<int> numbers)
    {
        var list = new DocumentList(numbers.Length);
        foreach (var number in numbers)
            list.Add(number);
        return list;
    }

    public void Add(DocumentValue value)
    {
        // A full array doubles, but to no less than 4: capacity 0 or 1 goes to 4, then 8.
        if (Count == values.Length)
            Array.Resize(ref values, Math.Max(4, Count * 2));
        values[Count++] = value;
    }

    public void WriteTo(JsonWriter writer)
    {
        writer.WriteStartArray();
        // The span stops at Count; the spare places would otherwise be written as nulls.
        foreach (ref readonly var value in values.AsSpan(0, Count))
            value.WriteTo(writer);
        writer.WriteEndArray();
    }

    public override string ToString() => ((DocumentValue)this).ToString();

    public IEnumerator<DocumentValue> GetEnumerator()
    {
        for (var i = 0; i < Count; i++)
            yield return values[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
