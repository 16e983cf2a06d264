/*
 * Draws a clip's current pattern as one image on a child node, sized and placed in world units.
 * Initialize makes that child when there is none and gives it the clip's picture, blending and a
 * new material. Draw then picks the pattern's part of the picture and turns pixels into units,
 * adding what OffSet left. Clear destroys the child, and the next Initialize builds another.
 */
using System.Numerics;
using Scenes.Shared;

namespace Orvane.SwfMovieClip;

/// <summary>Shows its pictures in the world that a camera looks at: its object stays where the scene has put it.</summary>
public sealed class WorldSwfMovieClip : SwfMovieClipBase
{
    public override void Initialize(Picture texture2D, MotionData motionData)
    {
        base.Initialize(texture2D, motionData);
        if (mesh == null)
            mesh = new Node("Mesh", Node) { Order = 1, Pivot = new(0, 1) }.Add<Image>();
        mesh.Picture = texture2D;
        // Stays hidden until Draw gets a pattern.
        mesh.Tappable = mesh.Enabled = false;
        mesh.Blending = motionData.header.blendMode switch
        {
            1 => Blending.Add,
            2 => Blending.Multiply,
            3 => Blending.Subtract,
            _ => Blending.Over,
        };
        SetRenderMaterial(material = new());
    }

    /// <summary>Moves what it shows, in pixels.</summary>
    public void OffSet(float x, float y) => offset = new(x, y);

    public void SetRenderMaterial(Material drawnWith)
    {
        if (mesh != null)
            mesh.Look = drawnWith.Look;
    }

    public void SetSortingOrder(int order)
    {
        // An order given before Initialize is dropped: the new node starts at 1.
        if (mesh != null)
            mesh.Node.Order = order;
    }

    public override void Clear()
    {
        base.Clear();
        if (mesh != null)
            mesh.Node.Destroy();
        mesh = null;
    }

    protected override void Draw(Pattern? pattern, Frame frame)
    {
        mesh!.Enabled = pattern is not null;
        if (pattern is null)
            return;
        float units = Camera.UnitsInWorld / pixelPerUnit;
        float left = offset.X + frame.anchorx;
        mesh.Part = PlaceOf(pattern);
        mesh.Node.Extent = new Vector2(pattern.width, pattern.height) * units;
        // Reversing mirrors the span about zero: left -54 with width 20 covers -54 to -34, and
        // becomes 34 to 54.
        mesh.Node.Position = new Vector2(reverse ? -left - pattern.width : left, offset.Y - frame.anchory) * units;
    }

    /// <summary>Pixels for one unit of the world.</summary>
    private const float pixelPerUnit = 100;

    private Vector2 offset = new(-64, 96);
    private Image? mesh;
}
