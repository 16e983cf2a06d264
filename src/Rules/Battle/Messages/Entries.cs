namespace BattleServer;

/// <summary>An object that is put together key by key, in the order in which readers find them.</summary>
public sealed class Entries(int capacity = 4) : Document
{
    KeyValuePair<string, DocumentValue>[] entries = capacity > 0 ? new KeyValuePair<string, DocumentValue>[capacity] : [];
    int count;

    /// <summary>Appends an entry. Nothing checks whether the key is there already.</summary>
    public void Add(string key, DocumentValue value)
    {
        if (count == entries.Length)
            Array.Resize(ref entries, Math.Max(4, count * 2));
        entries[count++] = new(key, value);
    }

    public ReadOnlySpan<KeyValuePair<string, DocumentValue>> AsSpan() => entries.AsSpan(0, count);

    protected override Entries listed() => this;
}
