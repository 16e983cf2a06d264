using System.Numerics;

namespace Engine;

/// <summary>Places the shown children of its object. It works only when something in it changed, and before anyone reads a size.</summary>
public abstract class LayoutGroup : Component, ILaidOut
{
    /// <summary>Left, right, top and bottom distance between the edge and the children.</summary>
    [Bound]
    public Vector4 Padding
    {
        get => padding;
        set => Change(ref padding, value);
    }

    [Bound]
    public float Spacing
    {
        get => spacing;
        set => Change(ref spacing, value);
    }

    /// <summary>Where the children stand when there is room left: (0, 1) is the upper left corner.</summary>
    [Bound]
    public Vector2 Align
    {
        get => align;
        set => Change(ref align, value);
    }

    /// <summary>Whether the object's own size follows its children, along each axis.</summary>
    [Bound]
    public Fit Fit
    {
        get => fit;
        set => Change(ref fit, value);
    }

    void ILaidOut.Invalidate() => Invalidate();

    private void Invalidate()
    {
        if (waiting || !Enabled || !Node.ActiveInTree)
            return;
        waiting = true;
        Stage.LayOutLater(this);
    }

    void ILaidOut.LayOut()
    {
        waiting = false;
        if (IsGone || !Enabled || !Node.ActiveInTree)
            return;
        shown.Clear();
        for (int i = 0; i < Node.ChildCount; i++)
            if (Node[i] is { Active: true, IgnoresLayout: false } child)
                shown.Add(child);
        var content = Arrange(shown, Node.RawSize - new Vector2(padding.X + padding.Y, padding.Z + padding.W));
        if (fit == Fit.None)
            return;
        var full = Vector2.Max(Node.LeastSize, content + new Vector2(padding.X + padding.Y, padding.Z + padding.W));
        var size = Node.RawSize;
        Node.Size = new(fit.HasFlag(Fit.Width) ? full.X : size.X, fit.HasFlag(Fit.Height) ? full.Y : size.Y);
    }

    protected internal override void OnEnabled() => Invalidate();

    /// <summary>Places the children and tells how much room they take.</summary>
    protected abstract Vector2 Arrange(List<Node> children, Vector2 room);

    /// <summary>Puts a child's rectangle at a distance from the upper left corner inside the padding.</summary>
    protected void Place(Node child, float left, float top)
    {
        var size = child.RawSize;
        child.Anchors = (new(0, 1), new(0, 1));
        child.Extent = size;
        child.Position = new(padding.X + left + child.Pivot.X * size.X, -(padding.Z + top + (1 - child.Pivot.Y) * size.Y));
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (Node is not null)
            Invalidate();
    }

    private readonly List<Node> shown = [];
    private Vector4 padding;
    private float spacing;
    private Vector2 align = new(0, 1);
    private Fit fit;
    private bool waiting;
}

/// <summary>Along which axes an object's size follows what it holds.</summary>
[Flags]
public enum Fit
{
    None = 0,
    Width = 1,
    Height = 2,
    Both = 3,
}
