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

    /// <summary>Same scale in both directions and not mirrored: what many sprites can share one draw call with.</summary>
    public bool IsUniform => MathF.Abs(A - D) < 1e-4f && MathF.Abs(B + C) < 1e-4f;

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
        float area = A * D - B * C;
        if (MathF.Abs(area) < 1e-12f)
            return Vector2.Zero;
        float x = point.X - X;
        float y = point.Y - Y;
        return new((D * x - C * y) / area, (A * y - B * x) / area);
    }

    public SKMatrix ToMatrix() => new(A, C, X, B, D, Y, 0, 0, 1);
}
