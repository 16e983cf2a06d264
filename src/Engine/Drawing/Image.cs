namespace Engine;

/// <summary>A picture that fills its object's rectangle.</summary>
public sealed class Image : Graphic
{
    [Bound(Optional = true)]
    public Picture? Picture { get; set; }

    /// <summary>How much of the picture is shown, from 0 to 1; the rest is cut away, from the right or as <see cref="FillFrom"/> says.</summary>
    [Bound]
    public float Fill { get; set; } = 1;

    [Bound]
    public FillFrom FillFrom { get; set; }

    /// <summary>Keeps the picture's proportions inside the rectangle.</summary>
    [Bound]
    public bool KeepShape { get; set; }

    /// <summary>Drawn without its colours: how a control looks that can't be used.</summary>
    [Bound]
    public bool Grey { get; set; }

    /// <summary>Added to the picture's colours: how it flashes. Black adds nothing.</summary>
    public Colour Light { get; set; } = Colour.Black;

    protected internal override void Draw(Painter painter) => painter.Draw(this);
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
