using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// An object on the stage: a place in the tree, a rectangle, and components that give it looks and behaviour.
/// </summary>
public sealed partial class Node : StageObject
{
    /// <summary>Makes an empty object under a parent, or at the top of the stage.</summary>
    public Node(string name = "Node", Node? parent = null)
        : this(name, parent == null ? Stage.Current.Root : parent, parent == null ? Stage.Current : parent.Stage) { }

    internal Node(string name, Node? parent, Stage stage)
    {
        Name = name;
        Stage = stage;
        this.parent = parent;
        if (parent is null)
            return;
        parent.children.Add(this);
        shownInTree = parent.shownInTree;
        stage.TreeChanged();
    }

    public Stage Stage { get; }

    public string Name { get; set; }

    public Node? Parent => parent;

    public int ChildCount => children.Count;

    public Node this[int index] => children[index];

    /// <summary>The children in drawing order; a child that was destroyed counts until the end of the frame.</summary>
    public ReadOnlySpan<Node> Children => CollectionsMarshal.AsSpan(children);

    /// <summary>The first child that is shown as far as it depends on itself; null when there is none.</summary>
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
            if (parent is null)
                return;
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            Stage.TreeChanged();
            parent.ContentChanged();
        }
    }

    /// <summary>Whether the object itself is shown; it is seen only while its ancestors are shown too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            if (parent is not null)
            {
                ShowInTree(parent.shownInTree && value);
                parent.ContentChanged();
            }
        }
    }

    /// <summary>Shown, and so are all its ancestors.</summary>
    public bool ActiveInTree => shownInTree;

    /// <summary>Moves the object to another parent, as its last child.</summary>
    /// <param name="newParent">The new parent; null for the top of the stage.</param>
    /// <param name="keepPlace">Keep the place on the stage; otherwise the place relative to the parent.</param>
    public void MoveTo(Node? newParent, bool keepPlace = false)
    {
        var target = newParent == null ? Stage.Root : newParent;
        for (var node = target; node is not null; node = node.parent)
            if (ReferenceEquals(node, this))
                throw new InvalidOperationException($"'{Name}' cannot move below itself.");
        var place = keepPlace ? Placement.Of(this) : default;

        var old = parent;
        old?.children.Remove(this);
        parent = target;
        target.children.Add(this);
        GeometryChanged();
        if (keepPlace)
            place.ApplyTo(this);

        ShowInTree(target.shownInTree && active);
        Stage.TreeChanged();
        old?.ContentChanged();
        target.ContentChanged();
    }

    /// <summary>
    /// Destroys the object with all below it at the end of the frame. Until then it still counts among its parent's children.
    /// </summary>
    public void Destroy() => Stage.DestroyLater(this);

    /// <summary>Destroys at once, for the few callers that cannot wait for the end of the frame.</summary>
    public void DestroyNow() => Vanish();

    /// <summary>Detaches and destroys every child, so that a list can be cleared and filled again in one call.</summary>
    public void ClearChildren()
    {
        while (children.Count > 0)
        {
            var child = children[^1];
            child.ShowInTree(false);
            // What has gone elsewhere on being hidden is no longer of this list.
            if (!ReferenceEquals(child.parent, this))
                continue;
            children.Remove(child);
            child.parent = null;
            child.Destroy();
        }
        Stage.TreeChanged();
        ContentChanged();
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

    public override string ToString() => parent is null ? Name : $"{parent}/{Name}";

    private readonly List<Node> children = [];
    private Node? parent;
    private bool active = true;
    private bool shownInTree;

    private void ShowInTree(bool shown)
    {
        if (shownInTree == shown)
            return;
        Stage.TreeChanged();
        if (shown)
        {
            MarkShown();
            CreateComponents();
            RunComponents();
        }
        else
        {
            Hide();
        }
    }

    /// <summary>The root is shown from the start; all other objects take it from their parents.</summary>
    internal void OpenCurtain() => shownInTree = true;

    private void MarkShown()
    {
        shownInTree = true;
        foreach (var child in children)
            if (child.active)
                child.MarkShown();
    }

    private void CreateComponents()
    {
        for (int i = 0; i < components.Count && shownInTree; i++)
            components[i].Create();
        ForEachChild(shown: true, static child => child.CreateComponents());
    }

    private void RunComponents()
    {
        for (int i = 0; i < components.Count && shownInTree; i++)
            if (components[i].Enabled && components[i].Created)
                components[i].SetRunning(true);
        ForEachChild(shown: true, static child => child.RunComponents());
    }

    private void Hide()
    {
        if (!shownInTree)
            return;
        shownInTree = false;
        for (int i = 0; i < components.Count && !shownInTree; i++)
        {
            components[i].SetRunning(false);
            Stage.Routines.StopAllOf(components[i]);
        }
        ForEachChild(shown: false, static child => child.Hide());
    }

    /// <summary>
    /// Tells the children that this object is shown or hidden, as long as it is. Whoever hears it may move children about: then the walk
    /// begins again, and those that have heard it already do nothing.
    /// </summary>
    private void ForEachChild(bool shown, Action<Node> tell)
    {
        for (int i = 0; i < children.Count && shownInTree == shown; i++)
        {
            var child = children[i];
            if (shown && !child.shownInTree)
                continue;
            tell(child);
            // One that went elsewhere before it ran is woken here, since nobody there knows that it was on its way.
            if (shown && !ReferenceEquals(child.parent, this))
                child.RunComponents();
            if (i >= children.Count || !ReferenceEquals(children[i], child))
                i = -1;
        }
    }

    internal void Vanish()
    {
        if (IsGone)
            return;
        Hide();
        // A child that hears of its end may take others with it.
        for (int i = children.Count - 1; i >= 0; i = Math.Min(i, children.Count) - 1)
            children[i].Vanish();
        for (int i = components.Count - 1; i >= 0; i--)
            components[i].Vanish();
        IsGone = true;
        var old = parent;
        if (old is null || old.IsGone)
            return;
        old.children.Remove(this);
        Stage.TreeChanged();
        old.ContentChanged();
    }
}
