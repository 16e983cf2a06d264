using System.Numerics;

namespace Engine;

/// <summary>
/// Moves a content that is larger than the rectangle round it. It can be dragged, thrown, turned with the wheel and set from code.
/// What goes across its axis it hands to whatever scrolls or swipes round it.
/// </summary>
public class ScrollView : Component, IDraggable, IWheelable
{
    /// <summary>What moves. Its parent's rectangle is the view.</summary>
    [Bound]
    public Node Content { get; set; } = null!;

    [Bound]
    public bool Horizontal { get; set; }

    [Bound]
    public bool Vertical { get; set; } = true;

    /// <summary>Gives way at the ends and springs back; otherwise the content stops there.</summary>
    [Bound]
    public bool Elastic { get; set; } = true;

    /// <summary>Whether the content runs on after it was let go.</summary>
    [Bound]
    public bool Throws { get; set; } = true;

    /// <summary>Units for one notch of the wheel.</summary>
    [Bound]
    public float WheelStep { get; set; } = 40;

    [Bound(Optional = true)]
    public ScrollBar? HorizontalBar { get; set; }

    [Bound(Optional = true)]
    public ScrollBar? VerticalBar { get; set; }

    /// <summary>Comes into view when something is hidden above, as the other does below.</summary>
    [Bound(Optional = true)]
    public Node? MoreAbove { get; set; }

    [Bound(Optional = true)]
    public Node? MoreBelow { get; set; }

    /// <summary>Told once a frame when the content has moved or its size has changed, with <see cref="NormalizedPosition"/>.</summary>
    [Bound]
    public UiEvent<Vector2> Change { get; } = new();

    /// <summary>Units in a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragged { get; private set; }

    /// <summary>Which part is in view: (0, 1) is the upper left end, (1, 0) the lower right one.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (view, content) = Areas();
            return new(
                content.Width > view.Width ? (view.Left - content.Left) / (content.Width - view.Width) : 0,
                content.Height > view.Height ? (view.Bottom - content.Bottom) / (content.Height - view.Height) : 1
            );
        }
        set
        {
            var (view, content) = Areas();
            var hidden = Vector2.Max(Vector2.Zero, new(content.Width - view.Width, content.Height - view.Height));
            Content.Position += Allowed(new Vector2(view.Left, view.Bottom) - value * hidden - new Vector2(content.Left, content.Bottom));
        }
    }

    /// <summary>Whether a pull this way scrolls: it does not lead across, and there is more than is in view.</summary>
    public bool Follows(Vector2 way)
    {
        var (view, content) = Areas();
        var hidden = Allowed(new(content.Width - view.Width, content.Height - view.Height));
        return !IsAcross(way) && Math.Max(hidden.X, hidden.Y) > rounding;
    }

    /// <summary>Ends the throw.</summary>
    public void Stop() => Velocity = Vector2.Zero;

    public virtual void OnDragPossible(PointerEvent pointer)
    {
        Stop();
        this.Outside<IDraggable>()?.OnDragPossible(pointer);
    }

    public virtual void OnDragBegin(PointerEvent pointer)
    {
        taker = IsAcross(pointer.Position - pointer.PressPosition) ? this.Outside<IDraggable>() : null;
        if (taker is not null)
        {
            taker.OnDragBegin(pointer);
            return;
        }
        IsDragged = true;
        grip = PlaceOf(pointer);
        contentAtGrip = Content.Position;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        taker?.OnDrag(pointer);
        if (!IsDragged)
            return;
        var wanted = contentAtGrip + Allowed(PlaceOf(pointer) - grip);
        var back = WayBack(wanted - Content.Position);
        wanted += back;
        if (Elastic)
            wanted -= new Vector2(GiveWay(back.X, View.RawSize.X), GiveWay(back.Y, View.RawSize.Y));
        Content.Position = wanted;
    }

    public virtual void OnDragEnd(PointerEvent pointer)
    {
        IsDragged = false;
        taker?.OnDragEnd(pointer);
        taker = null;
    }

    public virtual void OnWheel(PointerEvent pointer)
    {
        if (!Vertical && this.Outside<IWheelable>() is { } outer)
        {
            outer.OnWheel(pointer);
            return;
        }
        Stop();
        var way = Vertical ? new Vector2(0, -pointer.Wheel) : new Vector2(pointer.Wheel, 0);
        way = Allowed(way * WheelStep);
        Content.Position += way + WayBack(way);
    }

    protected internal override void OnCreated()
    {
        // A page with several lists has several bars, each called otherwise: a list takes the one that lies in it.
        foreach (var child in Node.Children)
            if (child.Get<ScrollBar>() is var bar && bar != null)
            {
                if (bar.Horizontal && HorizontalBar == null)
                    HorizontalBar = bar;
                else if (!bar.Horizontal && VerticalBar == null)
                    VerticalBar = bar;
            }
        if (HorizontalBar != null)
            HorizontalBar.Moved = share => NormalizedPosition = NormalizedPosition with { X = share };
        if (VerticalBar != null)
            VerticalBar.Moved = share => NormalizedPosition = NormalizedPosition with { Y = share };
    }

    protected internal override void OnDisabled()
    {
        IsDragged = false;
        Stop();
    }

    protected internal override void OnLateUpdate()
    {
        float step = Stage.Clock.RealStep;
        if (step > 0)
        {
            if (IsDragged)
                Velocity = Throws
                    ? Vector2.Lerp(Velocity, (Content.Position - seen.Position) / step, Math.Min(1, step * 10))
                    : Vector2.Zero;
            else
                RunOn(step);
        }
        TellChange();
    }

    private const float springTime = 0.1f;
    private const float speedLeftAfterSecond = 0.135f;
    private const float slowest = 1;

    /// <summary>A gap that no one sees; without it a content at its end would never come to rest.</summary>
    private const float rounding = 0.01f;

    /// <summary>Who follows the current drag in this one's place.</summary>
    private IDraggable? taker;

    private Vector2 grip;
    private Vector2 contentAtGrip;
    private (Vector2 Position, Area Content, Area View) seen;
    private bool hasSeen;

    private Node View => Content.Parent == null ? Node : Content.Parent;

    private bool IsAcross(Vector2 way) =>
        (!Horizontal && Math.Abs(way.X) > Math.Abs(way.Y)) || (!Vertical && Math.Abs(way.Y) > Math.Abs(way.X));

    private Vector2 PlaceOf(PointerEvent pointer) => View.FromStage(pointer.Position);

    private Vector2 Allowed(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    /// <summary>The view and the content, both as seen from the view's pivot. A content that is too small counts as large as the view.</summary>
    private (Area View, Area Content) Areas()
    {
        var view = View.Rect;
        var size = Content.Size * Content.Scale;
        var full = Vector2.Max(size, new(view.Width, view.Height));
        var corner = Content.LocalPosition - Content.Pivot * full;
        return (view, new(corner.X, corner.Y, full.X, full.Y));
    }

    /// <summary>How far the content would have to come back, once moved, to leave no gap at an end.</summary>
    private Vector2 WayBack(Vector2 way = default)
    {
        var (view, content) = Areas();
        return Allowed(
            new(
                WayBack(content.Left + way.X, content.Right + way.X, view.Left, view.Right),
                WayBack(content.Bottom + way.Y, content.Top + way.Y, view.Bottom, view.Top)
            )
        );
    }

    private static float WayBack(float from, float to, float viewFrom, float viewTo) =>
        from > viewFrom + rounding ? viewFrom - from
        : to < viewTo - rounding ? viewTo - to
        : 0;

    /// <summary>The further it is pulled beyond an end, the less it follows.</summary>
    private static float GiveWay(float back, float room) =>
        room <= 0 ? 0 : (1 - 1 / (Math.Abs(back) * 0.55f / room + 1)) * room * Math.Sign(back);

    private void RunOn(float step)
    {
        var back = WayBack();
        if (back == Vector2.Zero && Velocity == Vector2.Zero)
            return;
        var (x, speedX) = RunOn(Content.Position.X, Velocity.X, back.X, step);
        var (y, speedY) = RunOn(Content.Position.Y, Velocity.Y, back.Y, step);
        Velocity = new(speedX, speedY);
        var way = new Vector2(x, y) - Content.Position;
        if (!Elastic)
            way += WayBack(way);
        Content.Position += way;
    }

    private (float Place, float Speed) RunOn(float place, float speed, float back, float step)
    {
        if (Elastic && back != 0)
            return Spring(place, speed, place + back, step);
        speed = Throws ? speed * MathF.Pow(speedLeftAfterSecond, step) : 0;
        return Math.Abs(speed) < slowest ? (place, 0) : (place + speed * step, speed);
    }

    /// <summary>Comes to the target as fast as it can without passing it.</summary>
    private static (float Place, float Speed) Spring(float place, float speed, float target, float step)
    {
        const float pull = 2 / springTime;
        float decay = MathF.Exp(-pull * step);
        float off = place - target;
        float swing = (speed + pull * off) * step;
        float newSpeed = (speed - pull * swing) * decay;
        float newOff = (off + swing) * decay;
        return Math.Abs(newOff) < 0.1f && Math.Abs(newSpeed) < slowest ? (target, 0) : (target + newOff, newSpeed);
    }

    /// <summary>Units that must be hidden until an edge is fully there.</summary>
    private const float edge = 14;

    private void TellChange()
    {
        var (view, content) = Areas();
        var now = (Content.Position, content, view);
        if (hasSeen && now == seen)
            return;
        bool isFirst = !hasSeen;
        hasSeen = true;
        seen = now;
        var place = NormalizedPosition;
        if (HorizontalBar != null)
            HorizontalBar.Show(place.X, view.Width / content.Width);
        if (VerticalBar != null)
            VerticalBar.Show(place.Y, view.Height / content.Height);
        if (MoreAbove != null)
            MoreAbove.Opacity = Math.Clamp((content.Top - view.Top) / edge, 0, 1);
        if (MoreBelow != null)
            MoreBelow.Opacity = Math.Clamp((view.Bottom - content.Bottom) / edge, 0, 1);
        if (!isFirst)
            Change.Invoke(place);
    }
}
