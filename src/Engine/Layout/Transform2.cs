using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Where something stands on the stage, as drawing needs it: y downwards, the origin in the middle.</summary>
internal readonly record struct Transform2(float A, float B, float C, float D, float X, float Y)
{
    public static readonly Transform2 Identity = new(1, 0, 0, 1, 0, 0);

    /// <summary>A place inside a parent: moved, turned counter-clockwise, scaled.</summary>
    public static Transform2 Of(Vector2 position, float degrees, Vector2 scale)
    {
        if (degrees == 0)
            return new(scale.X, 0, 0, scale.Y, position.X, -position.Y);
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new(cos * scale.X, -sin * scale.X, sin * scale.Y, cos * scale.Y, position.X, -position.Y);
    }

    /// <summary>
    /// How far it is from a mere turn with the same scale in both directions: a picture one unit wide is bent by so much.
    /// </summary>
    public float Bend => MathF.Abs(A - D) + MathF.Abs(B + C);

    /// <summary>How much it enlarges areas; below 0 it mirrors.</summary>
    public float Area => A * D - B * C;

    /// <summary>Whether the transform keeps an area, and does not squeeze everything into a line or a point.</summary>
    public bool HasArea => MathF.Abs(Area) >= 1e-9f;

    /// <summary>What is left of it without its turn and its place: the stretching, or all of it where it mirrors.</summary>
    public Transform2 Stretch
    {
        get
        {
            if (Area <= 0)
                return this with { X = 0, Y = 0 };
            var (sin, cos) = MathF.SinCos(MathF.Atan2(B - C, A + D));
            return new(A * cos - C * sin, B * cos - D * sin, A * sin + C * cos, B * sin + D * cos, 0, 0);
        }
    }

    /// <summary>The transform that, applied inside the outer one, gives this one.</summary>
    public Transform2 Inside(in Transform2 outer)
    {
        float share = 1 / outer.Area;
        float x = X - outer.X;
        float y = Y - outer.Y;
        return new(
            (outer.D * A - outer.C * B) * share,
            (outer.A * B - outer.B * A) * share,
            (outer.D * C - outer.C * D) * share,
            (outer.A * D - outer.B * C) * share,
            (outer.D * x - outer.C * y) * share,
            (outer.A * y - outer.B * x) * share
        );
    }

    public Transform2 Then(in Transform2 inner) =>
        new(
            A * inner.A + C * inner.B,
            B * inner.A + D * inner.B,
            A * inner.C + C * inner.D,
            B * inner.C + D * inner.D,
            A * inner.X + C * inner.Y + X,
            B * inner.X + D * inner.Y + Y
        );

    public Vector2 Apply(Vector2 point) => new(A * point.X + C * point.Y + X, B * point.X + D * point.Y + Y);

    /// <summary>The point that <see cref="Apply"/> brings here; the origin when the transform has no area.</summary>
    public Vector2 Undo(Vector2 point)
    {
        if (!HasArea)
            return Vector2.Zero;
        float area = Area;
        float x = point.X - X;
        float y = point.Y - Y;
        return new((D * x - C * y) / area, (A * y - B * x) / area);
    }

    public SKMatrix ToMatrix() => new(A, C, X, B, D, Y, 0, 0, 1);
}
