using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Everything that is shown, in drawing order: by the nearest layer and order up the tree, then by the place in the tree.
/// Put together again only when the tree has changed.
/// </summary>
internal sealed class DrawList
{
    public const string DefaultLayer = "Default";

    /// <summary>The layers from back to front.</summary>
    public List<string> Layers { get; } = [DefaultLayer];

    public ReadOnlySpan<Entry> Entries => CollectionsMarshal.AsSpan(entries);

    public void Collect(Node root)
    {
        entries.Clear();
        Walk(root, IndexOf(DefaultLayer), 0, null);
        Sort(0);
    }

    private readonly List<Entry> entries = [];

    private void Walk(Node node, int layer, int order, Mask? mask)
    {
        if (node.Layer is not null)
            layer = IndexOf(node.Layer);
        if (node.Layer is not null || node.Order != 0)
            order = node.Order;
        if (node.RunningMask is { } own)
        {
            own.Outer = mask;
            mask = own;
        }
        int first = entries.Count;
        // What sorts as one begins anew inside, and is one thing with one place for all others.
        int innerOrder = node.SortsAsOne ? 0 : order;
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Graphic { IsRunning: true } graphic)
                Add(new(graphic, mask, node.RunningGradient, KeyOf(layer, innerOrder), 0), first);
        for (int i = 0; i < node.ChildCount; i++)
            if (node[i].ActiveInTree)
                Walk(node[i], layer, innerOrder, mask);
        if (!node.SortsAsOne)
            return;
        Sort(first);
        foreach (ref var entry in CollectionsMarshal.AsSpan(entries)[first..])
            entry = entry with { Key = KeyOf(layer, order) };
    }

    /// <summary>A name that is not known counts as no name: it lies in "Default".</summary>
    private int IndexOf(string layer)
    {
        int index = Layers.IndexOf(layer);
        return index >= 0 ? index : Math.Max(0, Layers.IndexOf(DefaultLayer));
    }

    private static long KeyOf(int layer, int order) => ((long)layer << 32) + order;

    /// <summary>Within one object a higher rank lies above, whatever the order of its components.</summary>
    private void Add(Entry entry, int first)
    {
        int at = entries.Count;
        while (at > first && entries[at - 1].Graphic.Rank > entry.Graphic.Rank)
            at--;
        entries.Insert(at, entry);
    }

    /// <summary>Sorts what was collected from there on; equal ones keep their places.</summary>
    private void Sort(int first)
    {
        var span = CollectionsMarshal.AsSpan(entries)[first..];
        bool isSorted = true;
        for (int i = 0; i < span.Length; i++)
        {
            span[i] = span[i] with { Place = i };
            isSorted &= i == 0 || span[i - 1].Key <= span[i].Key;
        }
        if (!isSorted)
            span.Sort(static (a, b) => a.Key != b.Key ? a.Key.CompareTo(b.Key) : a.Place.CompareTo(b.Place));
    }

    internal readonly record struct Entry(Graphic Graphic, Mask? Mask, Gradient? Gradient, long Key, int Place);
}
