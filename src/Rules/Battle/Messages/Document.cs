using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>
/// An object in a message: keys and values in the order they were added. Thousands are built for each second of a fast battle, so it
/// is no more than one array. Once published it is shared and never changes.
/// </summary>
public sealed class Document(int capacity = 4) : IEnumerable<KeyValuePair<string, DocumentValue>>
{
    KeyValuePair<string, DocumentValue>[] entries = new KeyValuePair<string, DocumentValue>[capacity];

    public int Count { get; private set; }

    /// <summary>The value under the key; asking for a missing key fails.</summary>
    public DocumentValue this[string key] => TryGet(key, out var value) ? value : throw new KeyNotFoundException($"no '{key}' in {this}");

    public bool Has(string key) => TryGet(key, out _);

    public bool TryGet(string key, out DocumentValue value)
    {
        foreach (ref readonly var entry in entries.AsSpan(0, Count))
        {
            if (entry.Key == key)
            {
                value = entry.Value;
                return true;
            }
        }
        value = default;
        return false;
    }

    /// <summary>Appends an entry. Nothing checks whether the key is there already.</summary>
    public void Add(string key, DocumentValue value)
    {
        if (Count == entries.Length)
            Array.Resize(ref entries, Math.Max(4, Count * 2));
        entries[Count++] = new(key, value);
    }

    public void WriteTo(JsonWriter writer)
    {
        writer.WriteStartObject();
        foreach (ref readonly var entry in entries.AsSpan(0, Count))
        {
            writer.WritePropertyName(entry.Key);
            entry.Value.WriteTo(writer);
        }
        writer.WriteEndObject();
    }

    /// <summary>The same as a tree of the JSON library, for readers that take messages from the network too.</summary>
    public JObject ToJObject()
    {
        using var writer = new JTokenWriter();
        WriteTo(writer);
        return (JObject)writer.Token!;
    }

    /// <summary>The JSON text.</summary>
    public override string ToString() => ((DocumentValue)this).ToString();

    public IEnumerator<KeyValuePair<string, DocumentValue>> GetEnumerator()
    {
        for (var i = 0; i < Count; i++)
            yield return entries[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
