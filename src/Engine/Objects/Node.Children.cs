using System.Runtime.InteropServices;

namespace Engine;

// The objects below this one: their order, finding them, clearing them away.
public sealed partial class Node
{
    public int ChildCount => children.Count;

    public Node this[int index] => children[index];

    /// <summary>
    /// The children in drawing order; a child that was destroyed counts until the end of the frame. They stay as they are now for whoever
    /// walks through them, also when he moves or destroys some on the way.
    /// </summary>
    public ReadOnlySpan<Node> Children
    {
        get
        {
            isWalked = true;
            return CollectionsMarshal.AsSpan(children);
        }
    }

    /// <summary>The first child that is not hidden itself; null when there is none.</summary>
    public Node? FirstActiveChild
    {
        get
        {
            foreach (var child in children)
                if (child.active)
                    return child;
            return null;
        }
    }

    public bool HasActiveChild => FirstActiveChild is not null;

    /// <summary>The place among its parent's children.</summary>
    public int Index
    {
        get => parent is null ? 0 : parent.children.IndexOf(this);
        set
        {
            if (parent is null || Refuses("be moved"))
                return;
            var brothers = parent.OwnChildren();
            brothers.Remove(this);
            brothers.Insert(Math.Clamp(value, 0, brothers.Count), this);
            Stage.TreeChanged();
            parent.ContentChanged();
        }
    }

    /// <summary>
    /// The first object of that name below this one: parents before their children, in child order. Null when there is none.
    /// </summary>
    public Node? Find(string name, bool hiddenToo = true)
    {
        foreach (var child in children)
        {
            if (!hiddenToo && !child.shownInTree)
                continue;
            if (child.Name == name)
                return child;
            var found = child.Find(name, hiddenToo);
            if (found is not null)
                return found;
        }
        return null;
    }

    /// <summary>The object at a path of direct children, as in <c>Panel/Title</c>. Null when there is none.</summary>
    public Node? FindPath(string path)
    {
        var node = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            node = node.FindChild(path.AsSpan(part));
            if (node is null)
                return null;
        }
        return node;
    }

    /// <summary>The first object with that mark on or below this one, hidden or not. Null when there is none.</summary>
    /// <param name="name">Only objects of that name count.</param>
    public Node? FindTagged(string tag, string? name = null)
    {
        if (Tag == tag && (name is null || Name == name))
            return this;
        foreach (var child in children)
            if (child.FindTagged(tag, name) is { } found)
                return found;
        return null;
    }

    /// <summary>Takes the object out of its parent now and destroys it at the end of the frame: it no longer counts, nor is it found.</summary>
    public void Remove()
    {
        if (LeaveParent())
            Destroy();
    }

    /// <summary>Removes every child, so that a list can be cleared and filled again in one call.</summary>
    public void ClearChildren() => ClearChildrenExcept();

    /// <summary>Removes the children that bear none of these names: templates often lie among their copies.</summary>
    public void ClearChildrenExcept(params ReadOnlySpan<string> names)
    {
        for (int i = children.Count - 1; i >= 0; i = Math.Min(i, children.Count) - 1)
            if (!names.Contains(children[i].Name))
                children[i].Remove();
    }

    private List<Node> children = [];

    /// <summary>Somebody may be walking through the list as it is: a change makes a new one.</summary>
    private bool isWalked;

    /// <summary>The children, to be changed.</summary>
    private List<Node> OwnChildren()
    {
        if (isWalked)
            children = [.. children];
        isWalked = false;
        return children;
    }

    private Node? FindChild(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (name.SequenceEqual(child.Name))
                return child;
        return null;
    }

    /// <summary>False when the object has gone elsewhere on being hidden: then it is no longer the old parent's affair.</summary>
    private bool LeaveParent()
    {
        if (parent is null)
            return true;
        var old = parent;
        ShowInTree(false);
        if (!ReferenceEquals(parent, old))
            return false;
        old.OwnChildren().Remove(this);
        parent = null;
        GeometryChanged();
        Stage.TreeChanged();
        old.ContentChanged();
        return true;
    }
}
