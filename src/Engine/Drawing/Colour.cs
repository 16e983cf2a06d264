/*
 * Keeps colours as immutable floats without limiting them, so parsing and mixing can hand on
 * fractions or values out of range; only ToSkia clamps and rounds them to bytes for drawing.
 */
using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>Red, green, blue and opacity from 0 to 1.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    /// <summary>
    /// White beneath its zero opacity, so mixing it towards White changes the opacity alone and
    /// never passes through grey.
    /// </summary>
    public static readonly Colour Clear = new(1, 1, 1, 0);

    public Colour WithOpacity(float opacity) => this with { A = opacity };

    /// <summary>Reads <c>RRGGBB</c> or <c>RRGGBBAA</c>, with or without a <c>#</c> before it.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Colour colour)
    {
        text = text.TrimStart('#');
        colour = White;
        // On failure the caller is left with White, set above.
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint bits))
            return false;
        // Six digits move up to make room for full opacity: 3366CC becomes 3366CCFF.
        if (text.Length == 6)
            bits = bits << 8 | 0xFF;
        colour = new((bits >> 24) / 255f, (bits >> 16 & 0xFF) / 255f, (bits >> 8 & 0xFF) / 255f, (bits & 0xFF) / 255f);
        return true;
    }

    /// <summary>
    /// A share outside 0 to 1 runs past the ends.
    /// </summary>
    public static Colour Mix(Colour from, Colour to, float share) =>
        new(
            from.R + (to.R - from.R) * share,
            from.G + (to.G - from.G) * share,
            from.B + (to.B - from.B) * share,
            from.A + (to.A - from.A) * share
        );

    internal SKColor ToSkia(float opacity = 1) => new(Byte(R), Byte(G), Byte(B), Byte(A * opacity));

    /// <summary>
    /// Adding a half rounds to nearest, as the cast cuts off: 0.5 gives 128.
    /// </summary>
    private static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
