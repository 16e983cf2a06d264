using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>
/// An object in a message: keys and values in the order they were added. Once published it is shared and never changes. Thousands are
/// built for each second of a fast battle: what is told that often derives from this class and keeps its values in fields, which take a
/// fifth of the memory.
/// </summary>
public class Document(int capacity = 4) : IEnumerable<KeyValuePair<string, DocumentValue>>
{
    KeyValuePair<string, DocumentValue>[] entries = capacity > 0 ? new KeyValuePair<string, DocumentValue>[capacity] : [];
    int count;

    public int Count => listed().count;

    /// <summary>The value under the key; asking for a missing key fails.</summary>
    public DocumentValue this[string key] => TryGet(key, out var value) ? value : throw new KeyNotFoundException($"no '{key}' in {this}");

    public bool Has(string key) => TryGet(key, out _);

    public bool TryGet(string key, out DocumentValue value)
    {
        foreach (ref readonly var entry in listed().Entries)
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
        if (count == entries.Length)
            Array.Resize(ref entries, Math.Max(4, count * 2));
        entries[count++] = new(key, value);
    }

    public void WriteTo(JsonWriter writer)
    {
        writer.WriteStartObject();
        foreach (ref readonly var entry in listed().Entries)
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
        var document = listed();
        for (var i = 0; i < document.count; i++)
            yield return document.entries[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The document that holds the entries; one that keeps its values in fields lists them anew for each reader.</summary>
    protected virtual Document listed() => this;

    ReadOnlySpan<KeyValuePair<string, DocumentValue>> Entries => entries.AsSpan(0, count);
}
