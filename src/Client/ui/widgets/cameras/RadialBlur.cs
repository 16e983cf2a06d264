using System.Numerics;

namespace Orvane.Battle;

/// <summary>Blurs what the camera sees away from the middle of the picture, as in a sudden rush. Switched off, it costs nothing.</summary>
public sealed class RadialBlur : Graphic
{
    /// <summary>At the edge of the picture everything is smeared over half this share of the way from the middle.</summary>
    [Bound]
    public float Strength { get; set; } = 0.5f;

    /// <summary>Moves the middle to the right, as a share of the picture's width.</summary>
    [Bound]
    public float XShift { get; set; }

    /// <summary>Moves it upwards, as a share of the height.</summary>
    [Bound]
    public float YShift { get; set; }

    /// <summary>Added to all colours.</summary>
    [Bound]
    public Colour Color { get; set; } = new(0, 0, 0, 0);

    public void Begin(float strength, float xShift = 0, float yShift = 0)
    {
        (Strength, XShift, YShift, Color) = (strength, xShift, yShift, new(0, 0, 0, 0));
        Enabled = true;
    }

    protected override void OnCreated() => Enabled = false;

    protected override void Draw(Painter painter)
    {
        // Whatever the camera does, the middle is that of the picture.
        var middle = Node.FromStage(new Vector2(XShift, YShift) * Stage.DesignSize);
        if (Strength > 0)
            painter.BlurFrom(middle, Strength / 2, _sampleCount, Color);
    }

    [Bound]
    private int _sampleCount = 8;
}
