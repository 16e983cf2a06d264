using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Cuts off all that lies below its object in the tree, in whatever layer, at the object's rectangle, or at the outline of a picture that fills
/// it.
/// </summary>
public sealed class Mask : Component
{
    /// <summary>The radius of its corners in units.</summary>
    [Bound]
    public float Corner { get; set; }

    /// <summary>As much is seen of what is masked as of this picture: nothing where it is empty.</summary>
    [Bound(Optional = true)]
    public Picture? Picture { get; set; }

    /// <summary>
    /// Lets what is masked appear along the picture, from 0 to 1: first where the picture is solid, last where it is empty. Below 0 the
    /// picture masks as it is.
    /// </summary>
    [Bound]
    public float Range { get; set; } = -1;

    protected internal override void OnEnabled() => Stage.TreeChanged();

    protected internal override void OnDisabled() => Stage.TreeChanged();

    /// <summary>The next mask up the tree, which cuts this one too.</summary>
    internal Mask? Outer { get; set; }

    internal SKRect Area
    {
        get
        {
            var size = Node.RawSize;
            return SKRect.Create(-Node.Pivot.X * size.X, (Node.Pivot.Y - 1) * size.Y, size.X, size.Y);
        }
    }

    internal void Clip(SKCanvas canvas)
    {
        if (Corner <= 0)
        {
            // Upright, it ends on whole pixels as plates do: nothing has to be blended there.
            canvas.ClipRect(Area, SKClipOperation.Intersect, antialias: Node.World.B != 0);
            return;
        }
        corners ??= new SKRoundRect();
        corners.SetRect(Area, Corner, Corner);
        canvas.ClipRoundRect(corners, SKClipOperation.Intersect, antialias: true);
    }

    /// <summary>Whether a tap at a point of the stage reaches what is masked.</summary>
    internal bool LetsThrough(Vector2 point)
    {
        if (!Node.Covers(point))
            return false;
        if (Picture is null)
            return true;
        var room = Node.Rect;
        var place = Node.FromStage(point) - new Vector2(room.Left, room.Bottom);
        float solid = Picture.OpacityAt(place.X / room.Width, place.Y / room.Height);
        return Range < 0 ? solid >= 0.5f : solid + Range >= 1;
    }

    private SKRoundRect? corners;
}
