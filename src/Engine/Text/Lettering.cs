using System.Numerics;

namespace Engine;

/// <summary>Something written: its face, its place in the rectangle, and the edge round its letters.</summary>
public abstract class Lettering : Graphic
{
    /// <summary>"sans" for reading, "serif" for titles.</summary>
    [Bound(Optional = true)]
    public string Font
    {
        get => font;
        set => Change(ref font, value);
    }

    [Bound]
    public int Weight
    {
        get => weight;
        set => Change(ref weight, value);
    }

    [Bound]
    public float Size
    {
        get => size;
        set => Change(ref size, value);
    }

    /// <summary>Where it stands in the rectangle: (0, 1) is the upper left corner, (0.5, 0.5) the middle.</summary>
    [Bound]
    public Vector2 Align
    {
        get => align;
        set => Change(ref align, value);
    }

    /// <summary>The width of the edge round the letters, for what stands over pictures.</summary>
    [Bound]
    public float Edge { get; set; }

    [Bound]
    public Colour EdgeColour { get; set; } = new(0.169f, 0.106f, 0.149f);

    internal override int Rank => 1;

    private string font = "sans";
    private int weight = 500;
    private float size = 14;
    private Vector2 align = new(0.5f);

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        SetAnew();
    }

    /// <summary>What was set before no longer fits.</summary>
    private protected abstract void SetAnew();
}
