using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>
/// An object in a message. Once published it is shared and never changes. Thousands are built for each second of a fast battle: what is told
/// that often keeps its values in fields, which take a fifth of the memory, and lists them for each reader. Everything else is made of
/// <see cref="Entries"/>.
/// </summary>
public abstract class Document : IEnumerable<KeyValuePair<string, DocumentValue>>
{
    public int Count => listed().AsSpan().Length;

    /// <summary>The value under the key; asking for a missing key fails.</summary>
    public DocumentValue this[string key] => TryGet(key, out var value) ? value : throw new KeyNotFoundException($"no '{key}' in {this}");

    public bool Has(string key) => TryGet(key, out _);

    public bool TryGet(string key, out DocumentValue value)
    {
        foreach (ref readonly var entry in listed().AsSpan())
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

    public void WriteTo(JsonWriter writer)
    {
        writer.WriteStartObject();
        foreach (ref readonly var entry in listed().AsSpan())
        {
            writer.WritePropertyName(entry.Key);
            entry.Value.WriteTo(writer);
        }
        writer.WriteEndObject();
    }

    /// <summary>The document as a tree of the JSON library, for readers that take messages from the network too.</summary>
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
        var entries = listed();
        for (var i = 0; i < entries.AsSpan().Length; i++)
            yield return entries.AsSpan()[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected abstract Entries listed();
}
