using System.Numerics;

namespace Engine;

/// <summary>
/// An object on the stage: a place in the tree, a rectangle, and components that give it looks and behaviour.
/// </summary>
public sealed partial class Node : StageObject
{
    /// <summary>Makes an empty object under a parent, or at the top of the stage.</summary>
    /// <remarks>Under a parent that was destroyed meanwhile it never comes onto the stage: a late reply shows nothing on the next screen.</remarks>
    public Node(string name = "Node", Node? parent = null)
        : this(name, parent is null ? Stage.Current.Root : parent.AsParentOf(name), parent is null ? Stage.Current : parent.Stage) { }

    internal Node(string name, Node? parent, Stage stage)
    {
        Name = name;
        Stage = stage;
        this.parent = parent;
        if (parent is null)
            return;
        parent.OwnChildren().Add(this);
        shownInTree = parent.shownInTree;
        stage.TreeChanged();
    }

    public Stage Stage { get; }

    public string Name { get; set; }

    /// <summary>A mark by which objects are found whatever their names: <see cref="FindTagged"/>.</summary>
    public string? Tag { get; set; }

    public Node? Parent => parent;

    /// <summary>Whether the object itself is shown; it is seen only while its ancestors are shown too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || (value && Refuses("be shown")))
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

    /// <summary>The object takes no part in the layout of its parent.</summary>
    public bool IgnoresLayout { get; set; }

    /// <summary>An object whose size follows what it holds never becomes smaller than this.</summary>
    public Vector2 LeastSize { get; set; }

    /// <summary>Whether controls on this object and below it answer; they catch taps all the same.</summary>
    public bool Interactive { get; set; } = true;

    /// <summary>Whether taps reach this object and what is below it; otherwise they fall through.</summary>
    public bool CatchesTaps { get; set; } = true;

    /// <summary>This object's own flag and those of all above it.</summary>
    public bool InteractiveInTree
    {
        get
        {
            for (var node = this; node is not null; node = node.parent)
                if (!node.Interactive)
                    return false;
            return true;
        }
    }

    /// <summary>Moves the object to another parent, as its last child.</summary>
    /// <param name="newParent">The new parent; null for the top of the stage.</param>
    /// <param name="keepPlace">Keep the place on the stage; otherwise the place relative to the parent.</param>
    public void MoveTo(Node? newParent, bool keepPlace = false)
    {
        if (Refuses("be moved"))
            return;
        var target = newParent is null ? Stage.Root : newParent.AsParentOf(Name);
        if (target is null)
        {
            LeaveParent();
            return;
        }
        for (var node = target; node is not null; node = node.parent)
            if (ReferenceEquals(node, this))
                throw new InvalidOperationException($"'{Name}' cannot move below itself.");
        var place = keepPlace ? Placement.Of(this) : default;

        var old = parent;
        old?.OwnChildren().Remove(this);
        parent = target;
        target.OwnChildren().Add(this);
        GeometryChanged();
        if (keepPlace)
            place.ApplyTo(this);

        ShowInTree(target.shownInTree && active);
        if (shownInTree)
        {
            // Its old parent may have been about to wake it.
            CreateComponents();
            RunComponents();
        }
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

    /// <summary>Whether another object is this one or lies somewhere below it.</summary>
    public bool Holds(Node? other)
    {
        for (; other is not null; other = other.parent)
            if (ReferenceEquals(other, this))
                return true;
        return false;
    }

    public override string ToString() => parent is null ? Name : $"{parent}/{Name}";

    private Node? parent;
    private bool active = true;
    private bool shownInTree;
    private bool isVanishing;

    /// <summary>What was destroyed stays so: whoever still has a reference gets an entry in the log.</summary>
    private bool Refuses(string wish)
    {
        if (IsGone)
            Log.Error($"{this} was destroyed and can't {wish}.");
        return IsGone;
    }

    /// <summary>This object as the parent of another; null when it was destroyed.</summary>
    private Node? AsParentOf(string child)
    {
        if (!IsGone)
            return this;
        Log.Error($"{this} was destroyed: '{child}' can't be put below it and stays off the stage.");
        return null;
    }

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
            // One that has moved to another parent before its components ran: that parent does not know that they still have to.
            if (shown && !ReferenceEquals(child.parent, this))
                child.RunComponents();
            if (i >= children.Count || !ReferenceEquals(children[i], child))
                i = -1;
        }
    }

    internal void Vanish()
    {
        // Whoever hears of its end may destroy it once more.
        if (IsGone || isVanishing)
            return;
        isVanishing = true;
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
        old.OwnChildren().Remove(this);
        Stage.TreeChanged();
        old.ContentChanged();
    }
}
