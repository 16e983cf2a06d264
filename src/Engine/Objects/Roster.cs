namespace Engine;

/// <summary>Components that want a call each frame, in the order in which they began. It may change while it is walked through.</summary>
internal sealed class Roster
{
    public int Count => entries.Count;

    public Component? this[int index] => entries[index];

    public void Add(Component component)
    {
        places[component] = entries.Count;
        entries.Add(component);
    }

    public void Remove(Component component)
    {
        if (!places.Remove(component, out int place))
            return;
        entries[place] = null;
        gaps++;
    }

    /// <summary>Closes the gaps that removed entries left; only between two walks.</summary>
    public void Tidy()
    {
        if (gaps == 0)
            return;
        int kept = 0;
        for (int i = 0; i < entries.Count; i++)
        {
            if (entries[i] is not { } entry)
                continue;
            places[entry] = kept;
            entries[kept++] = entry;
        }
        entries.RemoveRange(kept, entries.Count - kept);
        gaps = 0;
    }

    private readonly List<Component?> entries = [];
    private readonly Dictionary<Component, int> places = new(ReferenceEqualityComparer.Instance);
    private int gaps;
}
