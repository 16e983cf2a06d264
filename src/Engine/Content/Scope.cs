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

    /// <summary>What a node is for a field of that type: itself, or its component.</summary>
    public static object? As(Node node, Type type) => type == typeof(Node) ? node : node.Components.FirstOrDefault(type.IsInstanceOfType);

    /// <summary>The object of what <see cref="As"/> gives.</summary>
    public static Node NodeOf(object found) => found as Node ?? ((Component)found).Node;

    /// <summary>What content names: below an object first, then anywhere in the template.</summary>
    public object? Find(Node near, string name, Type type) =>
        FindBelow(near, name, type, ownOnly: true)
        ?? FindBelow(root!, name, type, ownOnly: true)
        ?? FindBelow(near, name, type, ownOnly: false)
        ?? FindBelow(root!, name, type, ownOnly: false);

    /// <summary>What nobody names: of equal components, each has parts of its own.</summary>
    public object? FindBelow(Node near, string name, Type type) =>
        FindBelow(near, name, type, ownOnly: true) ?? FindBelow(near, name, type, ownOnly: false);

    /// <summary>Whether something else of that name fits as well as what was found, and lies no deeper: then their order in the file decides.</summary>
    public bool HasTwin(Node near, object found, string name, Type type)
    {
        var node = NodeOf(found);
        bool ownOnly = own.Contains(node);
        return HasTwin(IsOnOrBelow(node, near) ? near : root!, node, other =>
            other.Name.Equals(name, StringComparison.OrdinalIgnoreCase) && (!ownOnly || own.Contains(other)) && As(other, type) is not null
        );
    }

    private static bool IsOnOrBelow(Node? node, Node top)
    {
        while (node is not null && !ReferenceEquals(node, top))
            node = node.Parent;
        return node is not null;
    }

    /// <param name="from">It lies on or below this one.</param>
    public static bool HasTwin(Node from, Node found, Predicate<Node> fits)
    {
        List<Node> level = [from];
        while (level.Count > 0)
        {
            if (level.Exists(node => !ReferenceEquals(node, found) && fits(node)))
                return true;
            if (level.Exists(node => ReferenceEquals(node, found)))
                return false;
            level = [.. level.SelectMany(static node => Enumerable.Range(0, node.ChildCount).Select(child => node[child]))];
        }
        return false;
    }

    private readonly HashSet<Node> own = new(ReferenceEqualityComparer.Instance);
    private Node? root;

    /// <summary>The first object of that name that is what is asked for: a part may bear the name of something inside it.</summary>
    private object? FindBelow(Node node, string name, Type type, bool ownOnly)
    {
        if (node.Name.Equals(name, StringComparison.OrdinalIgnoreCase) && (!ownOnly || own.Contains(node)) && As(node, type) is { } found)
            return found;
        for (int i = 0; i < node.ChildCount; i++)
            if (FindBelow(node[i], name, type, ownOnly) is { } below)
                return below;
        return null;
    }
}
