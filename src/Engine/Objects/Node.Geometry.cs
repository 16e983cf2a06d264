using System.Numerics;

namespace Engine;

// Where the object stands and how large it is. Lengths are units of the design area, y upwards, turns counter-clockwise.
public sealed partial class Node
{
    /// <summary>
    /// The part of the parent's rectangle that this one hangs on, lower left and upper right corner from 0 to 1.
    /// Where both are equal the size is fixed, else it grows with the parent.
    /// </summary>
    public (Vector2 Min, Vector2 Max) Anchors
    {
        get => (anchorMin, anchorMax);
        set
        {
            (anchorMin, anchorMax) = value;
            GeometryChanged();
        }
    }

    /// <summary>The point of the rectangle, from 0 to 1, that <see cref="Position"/> places and around which it turns and scales.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>The pivot's distance from the anchors.</summary>
    public Vector2 Position
    {
        get => position;
        set => Set(ref position, value);
    }

    /// <summary>How much larger the rectangle is than the area between its anchors.</summary>
    public Vector2 Extent
    {
        get => extent;
        set
        {
            if (extent == value)
                return;
            extent = value;
            GeometryChanged();
            SizeChanged();
        }
    }

    public Vector2 Scale
    {
        get => scale;
        set => Set(ref scale, value);
    }

    /// <summary>Moves only what is drawn, for shakes and pressed buttons; no layout and no code that reads places sees it.</summary>
    public Vector2 Shift
    {
        get => shift;
        set => Set(ref shift, value);
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Turn
    {
        get => turn;
        set
        {
            if (turn == value)
                return;
            turn = value;
            GeometryChanged();
        }
    }

    /// <summary>The size as it is now: whatever was waiting to be laid out is laid out first.</summary>
    public Vector2 Size
    {
        get
        {
            Stage.LayOut();
            return RawSize;
        }
        set => Extent = value - Span;
    }

    public float Width
    {
        get => Size.X;
        set => Size = new(value, RawSize.Y);
    }

    public float Height
    {
        get => Size.Y;
        set => Size = new(RawSize.X, value);
    }

    /// <summary>The pivot's place relative to the parent's pivot.</summary>
    public Vector2 LocalPosition
    {
        get
        {
            Stage.LayOut();
            return RawLocalPosition;
        }
        set => Position = value - AnchorPoint;
    }

    /// <summary>The pivot's place on the stage; the stage's middle is (0, 0).</summary>
    public Vector2 StagePosition
    {
        get
        {
            Stage.LayOut();
            return new(World.X, -World.Y);
        }
        set
        {
            if (parent is null)
                return;
            var inParent = parent.World.Undo(new(value.X, -value.Y));
            // What is read here includes the shift, so what is written does too.
            LocalPosition = new Vector2(inParent.X, -inParent.Y) - shift;
        }
    }

    public float StageTurn => turn + (parent is null ? 0 : parent.StageTurn);

    public Vector2 StageScale => parent is null ? scale : scale * parent.StageScale;

    /// <summary>The rectangle relative to the pivot.</summary>
    public Area Rect
    {
        get
        {
            var size = Size;
            return new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>A point of the stage as seen from this object's pivot.</summary>
    public Vector2 FromStage(Vector2 point)
    {
        Stage.LayOut();
        var local = World.Undo(new(point.X, -point.Y));
        return new(local.X, -local.Y);
    }

    /// <summary>Where a point, seen from this object's pivot, lies on the stage.</summary>
    public Vector2 ToStage(Vector2 point)
    {
        Stage.LayOut();
        var there = World.Apply(new(point.X, -point.Y));
        return new(there.X, -there.Y);
    }

    /// <summary>Whether a point of the stage lies in the rectangle. One that is scaled to nothing covers nothing.</summary>
    public bool Covers(Vector2 point) => World.HasArea && Rect.Contains(FromStage(point));

    /// <summary>Whether a point lies in the node's rectangle, or within the least size round its middle: small buttons stay easy to hit.</summary>
    internal bool IsNear(Vector2 point, float least)
    {
        if (!World.HasArea)
            return false;
        var area = Rect;
        var away = Vector2.Abs(FromStage(point) - area.Centre);
        return away.X <= Math.Max(area.Width, least) / 2 && away.Y <= Math.Max(area.Height, least) / 2;
    }

    /// <summary>
    /// Hangs the rectangle on the parent's edges: two opposite distances stretch it, one holds it there, none keeps it as it is.
    /// </summary>
    public void SetEdges(float? left = null, float? right = null, float? top = null, float? bottom = null)
    {
        var (minX, maxX, x, width) = AlongAxis(left, right, pivot.X, anchorMin.X, anchorMax.X, position.X, extent.X);
        var (minY, maxY, y, height) = AlongAxis(bottom, top, pivot.Y, anchorMin.Y, anchorMax.Y, position.Y, extent.Y);
        anchorMin = new(minX, minY);
        anchorMax = new(maxX, maxY);
        position = new(x, y);
        extent = new(width, height);
        GeometryChanged();
        SizeChanged();
    }

    /// <summary>Whether it, or what it hangs on, has moved, turned or changed its size since somebody has seen to that.</summary>
    public bool HasMoved
    {
        get => hasMoved;
        set
        {
            // Only what has been measured since notices the next change.
            Refresh();
            hasMoved = value;
        }
    }

    /// <summary>Multiplies down the tree.</summary>
    public float Opacity
    {
        get => opacity;
        set
        {
            if (opacity == value)
                return;
            opacity = value;
            GeometryChanged();
        }
    }

    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 position;
    private Vector2 extent;
    private Vector2 scale = Vector2.One;
    private Vector2 shift;
    private float turn;
    private float opacity = 1;

    private bool fresh;
    private bool hasMoved = true;
    private Transform2 world;
    private Vector2 rawSize;
    private float worldOpacity;

    /// <summary>Size without waiting layouts: what the layout itself and drawing read.</summary>
    internal Vector2 RawSize
    {
        get
        {
            Refresh();
            return rawSize;
        }
    }

    internal Transform2 World
    {
        get
        {
            Refresh();
            return world;
        }
    }

    internal float WorldOpacity
    {
        get
        {
            Refresh();
            return worldOpacity;
        }
    }

    private Vector2 Span => parent is null ? Vector2.Zero : parent.RawSize * (anchorMax - anchorMin);

    private Vector2 AnchorPoint =>
        parent is null ? Vector2.Zero : parent.RawSize * (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot);

    private Vector2 RawLocalPosition => AnchorPoint + position;

    private void Refresh()
    {
        if (fresh)
            return;
        fresh = true;
        rawSize = Span + extent;
        var local = Transform2.Of(RawLocalPosition + shift, turn, scale);
        if (parent is null)
        {
            world = local;
            worldOpacity = opacity;
        }
        else
        {
            world = parent.World.Then(local);
            worldOpacity = parent.worldOpacity * opacity;
        }
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        GeometryChanged();
    }

    /// <summary>Below a stale object everything is stale, so the walk ends at the first one that already is.</summary>
    private void GeometryChanged()
    {
        if (!fresh)
            return;
        fresh = false;
        hasMoved = true;
        for (int i = 0; i < children.Count; i++)
            children[i].GeometryChanged();
    }

    /// <summary>The layout above may have to move the others.</summary>
    private void SizeChanged()
    {
        RoomChanged();
        if (parent is not null)
            parent.ContentChanged();
    }

    /// <summary>What is stretched between this object's edges changes its size with it.</summary>
    private void RoomChanged()
    {
        ContentChanged();
        for (int i = 0; i < children.Count; i++)
            if (children[i].anchorMin != children[i].anchorMax)
                children[i].RoomChanged();
    }

    internal void ContentChanged()
    {
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ILaidOut laidOut)
                laidOut.Invalidate();
    }

    private static (float Min, float Max, float Position, float Extent) AlongAxis(
        float? near,
        float? far,
        float pivot,
        float min,
        float max,
        float position,
        float extent
    ) =>
        (near, far) switch
        {
            ({ } a, { } b) => (0, 1, a * (1 - pivot) - b * pivot, -a - b),
            ({ } a, null) => (0, 0, a + pivot * extent, extent),
            (null, { } b) => (1, 1, -b - (1 - pivot) * extent, extent),
            _ => (min, max, position, extent),
        };
}
