using System.Numerics;
using SkiaSharp;

namespace Engine;

// What graphics of a screen's own draw with. Places are units from the object's pivot, y upwards; opacity comes from the tree.
public sealed partial class Painter
{
    public void Line(Vector2 from, Vector2 to, float width, Colour colour)
    {
        if (Looks(from, to, width, colour))
            return;
        Prepare(colour, width);
        canvas.DrawLine(from.X, -from.Y, to.X, -to.Y, shapePaint);
    }

    public void Fill(Shape shape, Colour colour)
    {
        if (Looks(shape, default, default, 0, colour))
            return;
        Prepare(colour, 0);
        canvas.DrawPath(shape.Path, shapePaint);
    }

    /// <summary>Fills a shape with a colour that runs into another from one point to the next.</summary>
    public void Fill(Shape shape, Colour from, Colour to, Vector2 begin, Vector2 end)
    {
        if (Looks(shape, begin, end, 0, from) | Looks(shape, begin, end, 0, to))
            return;
        Prepare(Colour.White, 0);
        using var shader = SKShader.CreateLinearGradient(
            new(begin.X, -begin.Y),
            new(end.X, -end.Y),
            [from.ToSkia(), to.ToSkia()],
            SKShaderTileMode.Clamp
        );
        shapePaint.Shader = shader;
        canvas.DrawPath(shape.Path, shapePaint);
        shapePaint.Shader = null;
    }

    /// <summary>Follows a shape's outline.</summary>
    public void Stroke(Shape shape, float width, Colour colour)
    {
        if (Looks(shape, default, default, width, colour))
            return;
        Prepare(colour, width);
        canvas.DrawPath(shape.Path, shapePaint);
    }

    /// <summary>A picture of its own size round a place in the object's space.</summary>
    internal void Draw(Picture picture, in Transform2 place, Colour colour)
    {
        if (isLooking)
        {
            Show(picture);
            LookAtPlace(node.World.Then(place), picture.Size, new(0.5f), colour);
            return;
        }
        Small(picture, place.Then(new(1, 0, 0, 1, -picture.Part.Width / 2f, -picture.Part.Height / 2f)), colour);
    }

    private readonly SKPaint shapePaint = new()
    {
        IsAntialias = true,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    private static SKRect Flipped(Area area) => SKRect.Create(area.Left, -area.Top, area.Width, area.Height);

    private void Prepare(Colour colour, float width)
    {
        Flush();
        SetLocalMatrix(node.World);
        shapePaint.Style = width > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
        shapePaint.StrokeWidth = width;
        shapePaint.Color = colour.ToSkia(opacity);
    }

    private bool Looks(Vector2 from, Vector2 to, float width, Colour colour) => Looks(null, from, to, width, colour);

    /// <summary>True when this call is only to leave its mark.</summary>
    private bool Looks(object? what, Vector2 from, Vector2 to, float width, Colour colour)
    {
        if (!isLooking)
            return false;
        LookAtPlace(colour);
        seen.Add(what);
        seen.Add(from);
        seen.Add(to);
        seen.Add(width);
        return true;
    }
}
