using System.Numerics;

namespace Engine;

/// <summary>
/// A picture that fills its object's rectangle, or a rectangle of its colour. With neither there is nothing to see: its picture may be on the way, and
/// white would flash.
/// </summary>
public sealed class Image : Graphic
{
    [Bound(Optional = true)]
    public Picture? Picture { get; set; }

    /// <summary>How much of the picture is shown, from 0 to 1; the rest is cut away, from the right or as <see cref="FillFrom"/> says.</summary>
    [Bound]
    public float Fill
    {
        get;
        set => Set(out field, value);
    } = 1;

    [Bound]
    public FillFrom FillFrom { get; set; }

    /// <summary>Keeps the picture's proportions inside the rectangle.</summary>
    [Bound]
    public bool KeepShape { get; set; }

    [Bound]
    public Look Look
    {
        get;
        set => Set(out field, value);
    }

    /// <summary>Drawn without its colours.</summary>
    [Bound]
    public bool Grey
    {
        get => Look == Look.Grey;
        set
        {
            if (value != Grey)
                Look = value ? Look.Grey : Look.Plain;
        }
    }

    /// <summary>Added to the picture's colours: how it flashes. Black adds nothing.</summary>
    [Bound]
    public Colour Light
    {
        get;
        set => Set(out field, value);
    } = Colour.Black;

    /// <summary>
    /// Where a shine lies that runs across: 0 is the left edge, 1 the right one. It begins and ends well outside, where nothing is seen of it.
    /// </summary>
    [Bound]
    public float Shine
    {
        get;
        set => Set(out field, value);
    } = noShine;

    /// <summary>
    /// The part of the picture that fills the rectangle, all of it being (0, 0, 1, 1). Beyond its edges the picture begins again, and a
    /// negative width or height turns it over.
    /// </summary>
    [Bound]
    public Area Part
    {
        get;
        set => Set(out field, value);
    } = whole;

    /// <summary>How its colours meet those behind it.</summary>
    [Bound]
    public Blending Blending
    {
        get;
        set => Set(out field, value);
    }

    /// <summary>Whether there is something to be seen of the picture at a point of the stage: taps go through its gaps to what lies behind.</summary>
    public bool IsDrawnAt(Vector2 point)
    {
        if (Picture is null || Node.WorldOpacity <= 0 || !Node.Covers(point))
            return false;
        var (place, room) = (Node.FromStage(point), Node.Rect);
        return Picture.OpacityAt((place.X - room.Left) / room.Width, (place.Y - room.Bottom) / room.Height) > hardlySeen;
    }

    protected internal override void Draw(Painter painter) => painter.Draw(this);

    private const float hardlySeen = 0.2f;
    private const float noShine = -1;
    private static readonly Area whole = new(0, 0, 1, 1);

    /// <summary>False for nearly all: whether anything but the picture, its colour and its place counts.</summary>
    internal bool IsSpecial { get; private set; }

    internal bool IsEmpty => Picture is null && !IsColoured;

    internal bool IsWhole => Part == whole;

    internal bool HasShine => Shine is > -0.5f and < 1.5f;

    private void Set<T>(out T field, T value)
    {
        field = value;
        IsSpecial = Fill < 1 || Look != Look.Plain || Light != Colour.Black || HasShine || !IsWhole || Blending != Blending.Over;
    }
}

/// <summary>The side at which a partly filled picture begins.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,

    /// <summary>Clockwise from twelve o'clock.</summary>
    Clock,
}

/// <summary>What becomes of a picture's own colours.</summary>
public enum Look
{
    Plain,
    Grey,

    /// <summary>Brown, like an old photograph.</summary>
    Sepia,

    /// <summary>In the dull colours of old paper: a control that cannot be used now.</summary>
    Worn,

    /// <summary>Lighter, as if it were pointed at.</summary>
    Bright,
}

public enum Blending
{
    /// <summary>The picture covers what is behind it.</summary>
    Over,

    /// <summary>Light on light.</summary>
    Add,

    /// <summary>The picture darkens what is behind it, like coloured glass.</summary>
    Multiply,

    /// <summary>Takes its light away from what is behind it.</summary>
    Subtract,
}
