/*
 * Derives the far edges and the centre from corner and size, and tests for overlap and
 * containment.
 */
using System.Numerics;

namespace Engine;

/// <summary>A rectangle in units, y upwards.</summary>
public readonly record struct Area(float Left, float Bottom, float Width, float Height)
{
    public float Right => Left + Width;

    public float Top => Bottom + Height;

    public Vector2 Centre => new(Left + Width / 2, Bottom + Height / 2);

    /// <summary>
    /// Strict, so touching is no overlap: areas spanning 0 to 10 and 10 to 20 fail at 10 &lt; 10.
    /// </summary>
    public bool Overlaps(Area other) => Left < other.Right && other.Left < Right && Bottom < other.Top && other.Bottom < Top;

    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;
}
