using SkiaSharp;

namespace Engine;

/// <summary>Cuts off all that lies below its object in the tree, in whatever layer, at the object's rectangle.</summary>
public sealed class Mask : Component
{
    /// <summary>The radius of its corners in units.</summary>
    [Bound]
    public float Corner { get; set; }

    protected internal override void OnEnabled() => Stage.TreeChanged();

    protected internal override void OnDisabled() => Stage.TreeChanged();

    /// <summary>The next mask up the tree, which cuts this one too.</summary>
    internal Mask? Outer { get; set; }

    internal void Clip(SKCanvas canvas, in SKMatrix toCanvas)
    {
        if (Outer is not null)
            Outer.Clip(canvas, toCanvas);
        var size = Node.RawSize;
        var area = SKRect.Create(-Node.Pivot.X * size.X, (Node.Pivot.Y - 1) * size.Y, size.X, size.Y);
        canvas.SetMatrix(toCanvas.PreConcat(Node.World.ToMatrix()));
        if (Corner <= 0)
        {
            canvas.ClipRect(area, SKClipOperation.Intersect, antialias: true);
            return;
        }
        corners ??= new SKRoundRect();
        corners.SetRect(area, Corner, Corner);
        canvas.ClipRoundRect(corners, SKClipOperation.Intersect, antialias: true);
    }

    private SKRoundRect? corners;
}
