using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine;

/// <summary>A face with what setting a text needs of it: its glyphs for given letters, and how far they reach above and below the line.</summary>
internal sealed class FontFace
{
    public SKTypeface Typeface { get; }

    /// <summary>Above the line, for a size of 1.</summary>
    public float Ascent { get; }

    /// <summary>Below the line, likewise.</summary>
    public float Descent { get; }

    /// <summary>What the face wants between lines, likewise.</summary>
    public float Leading { get; }

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        measure = new SKFont(typeface, 1000);
        var metrics = measure.Metrics;
        (Ascent, Descent, Leading) = (-metrics.Ascent / 1000, metrics.Descent / 1000, metrics.Leading / 1000);
        shapes = new(() => ReadShapes(typeface));
    }

    public bool Has(int letter) => measure.ContainsGlyph(letter);

    /// <summary>The glyphs for these letters, in the order in which they are drawn, with places and advances for a size of 1.</summary>
    public void Shape(ReadOnlySpan<int> letters, List<Glyph> into)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf32(letters);
        buffer.GuessSegmentProperties();
        shapes.Value.Font.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        float unit = 1f / shapes.Value.UnitsPerEm;
        for (int i = 0; i < infos.Length; i++)
            into.Add(
                new(
                    (ushort)infos[i].Codepoint,
                    (int)infos[i].Cluster,
                    places[i].XAdvance * unit,
                    places[i].XOffset * unit,
                    -places[i].YOffset * unit
                )
            );
    }

    /// <param name="Letter">The first of the letters that it stands for, among those that were shaped.</param>
    public readonly record struct Glyph(ushort Id, int Letter, float Advance, float X, float Y);

    private readonly SKFont measure;

    /// <summary>Read when the first text is set, since the shelf opens faces whose glyphs alone are asked for.</summary>
    private readonly Lazy<(Font Font, int UnitsPerEm)> shapes;

    private static (Font Font, int UnitsPerEm) ReadShapes(SKTypeface typeface)
    {
        using var blob = typeface.OpenStream(out int index).ToHarfBuzzBlob();
        using var face = new Face(blob, index) { UnitsPerEm = typeface.UnitsPerEm };
        var font = new Font(face);
        font.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        font.SetFunctionsOpenType();
        return (font, typeface.UnitsPerEm);
    }
}
