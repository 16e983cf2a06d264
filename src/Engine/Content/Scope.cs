namespace Engine;

/// <summary>
/// The names of one template. Its own objects come first, then those of the parts that it takes in; what lies outside has no name here.
/// </summary>
internal sealed class Scope
{
    public bool IsEmpty => root is null;

    public void Add(Node node)
    {
        own.Add(node);
        root ??= node;
    }

    /// <summary>Below an object first, then anywhere in the template.</summary>
    public Node? Find(Node near, string name) =>
        FindBelow(near, name, ownOnly: true)
        ?? FindBelow(root!, name, ownOnly: true)
        ?? FindBelow(near, name, ownOnly: false)
        ?? FindBelow(root!, name, ownOnly: false);

    public Node? FindBelow(Node near, string name) => FindBelow(near, name, ownOnly: true) ?? FindBelow(near, name, ownOnly: false);

    private readonly HashSet<Node> own = new(ReferenceEqualityComparer.Instance);
    private Node? root;

    private Node? FindBelow(Node node, string name, bool ownOnly)
    {
        if (node.Name.Equals(name, StringComparison.OrdinalIgnoreCase) && (!ownOnly || own.Contains(node)))
            return node;
        for (int i = 0; i < node.ChildCount; i++)
            if (FindBelow(node[i], name, ownOnly) is { } found)
                return found;
        return null;
    }
}
