using System.Numerics;

namespace Orvane.UI;

/// <summary>The curves that small effects share.</summary>
internal static class Waves
{
    /// <summary>From 1 to a ratio and back, a way for each whole phase.</summary>
    public static float Swing(float ratio, float phase) => (1 + ratio) / 2 + (1 - ratio) / 2 * MathF.Cos(MathF.PI * phase);

    /// <summary>As far between the two as a share of the way says.</summary>
    public static Vector2 Between(Vector2 from, Vector2 to, float share) => Vector2.Lerp(from, to, Math.Clamp(share, 0, 1));
}
