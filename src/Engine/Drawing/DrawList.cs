namespace Engine;

/// <summary>
/// Everything that is shown, in drawing order: by the nearest layer and order up the tree, then by the place in the tree.
/// Put together again only when the tree has changed.
/// </summary>
internal sealed class DrawList
{
    /// <summary>The layers from back to front. A name that is not here counts as the first.</summary>
    public List<string> Layers { get; } = ["Default"];

    public ReadOnlySpan<Entry> Entries => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(entries);

    public void Collect(Node root)
    {
        entries.Clear();
        Walk(root, 0, 0, null);
        bool isSorted = true;
        for (int i = 0; i < entries.Count; i++)
        {
            entries[i] = entries[i] with { Place = i };
            isSorted &= i == 0 || entries[i - 1].Key <= entries[i].Key;
        }
        if (!isSorted)
            entries.Sort(static (a, b) => a.Key != b.Key ? a.Key.CompareTo(b.Key) : a.Place.CompareTo(b.Place));
    }

    private readonly List<Entry> entries = [];

    private void Walk(Node node, int layer, int order, Mask? mask)
    {
        if (node.Layer is not null)
            layer = Math.Max(0, Layers.IndexOf(node.Layer));
        if (node.Layer is not null || node.Order != 0)
            order = node.Order;
        long key = ((long)layer << 32) + order;
        if (node.RunningMask is { } own)
        {
            own.Outer = mask;
            mask = own;
        }
        int first = entries.Count;
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Graphic { IsRunning: true } graphic)
                Add(new(graphic, mask, key, 0), first);
        for (int i = 0; i < node.ChildCount; i++)
            if (node[i].ActiveInTree)
                Walk(node[i], layer, order, mask);
    }

    /// <summary>Within one object a higher rank lies above, whatever the order of its components.</summary>
    private void Add(Entry entry, int first)
    {
        int at = entries.Count;
        while (at > first && entries[at - 1].Graphic.Rank > entry.Graphic.Rank)
            at--;
        entries.Insert(at, entry);
    }

    internal readonly record struct Entry(Graphic Graphic, Mask? Mask, long Key, int Place);
}
