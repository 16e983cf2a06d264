using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A text that has been set: lines, glyphs and their places, ready to be drawn as often as needed.</summary>
public sealed class TextLayout
{
    /// <summary>The size that the text takes, in units.</summary>
    public Vector2 Size { get; }

    public int LineCount => LineStarts.Count;

    /// <summary>For each line the index of its first character in the plain text, without colour and size tags.</summary>
    public IReadOnlyList<int> LineStarts { get; }

    internal Run[] Runs { get; }

    internal TextStyle Style { get; }

    internal long LastUsed { get; set; }

    /// <summary>The layout of the same text in the next of the other styles in which it was asked for; null at the end of the chain.</summary>
    internal TextLayout? OtherStyle { get; init; }

    /// <summary>Without colour and size tags.</summary>
    public int CharacterCount { get; }

    /// <param name="from">Only the characters from this one get their glyphs; lines break as if all were there.</param>
    /// <param name="to">The first one behind them.</param>
    internal TextLayout(string text, in TextStyle style, int from = 0, int to = int.MaxValue)
    {
        Style = style;
        var block = Set(text, style);
        Size = new(block.Width, block.Height);
        CharacterCount = block.Plain.Length;
        LineStarts = CharacterStarts(block);
        var drawn = new List<Run>();
        block.Draw(LettersIn(block.Plain, from), LettersIn(block.Plain, to), (run, glyphs, places) =>
            drawn.Add(ToRun(run, glyphs, places))
        );
        Runs = [.. drawn];
    }

    /// <summary>Where a part of a text stands, from the upper left corner with y downwards: one area for each of its lines.</summary>
    internal static IEnumerable<Area> PlacesOf(string text, in TextStyle style, int start, int length)
    {
        var block = Set(text, style);
        int from = LettersIn(block.Plain, start);
        int to = LettersIn(block.Plain, start + length);
        return block
            .Lines.Where(line => line.Start < to && line.End > from)
            .Select(line =>
            {
                float left = block.PlaceOf(line, Math.Max(from, line.Start));
                float right = Math.Min(block.PlaceOf(line, Math.Min(to, line.End)), line.Left + line.Width);
                return new Area(left, line.Top, right - left, line.Height);
            });
    }

    /// <summary>Glyphs of one face; without a colour of its own it takes the label's.</summary>
    internal sealed record Run(SKTextBlob Blob, Colour? Colour);

    private static TextBlock Set(string text, in TextStyle style)
    {
        var block = new TextBlock(text, style);
        if (style.MaxWidth > 0)
            TornLines.Mend(block, style.MaxHeight);
        return block;
    }

    /// <summary>How many letters so many characters are: a picture is two characters long.</summary>
    private static int LettersIn(string plain, int characters)
    {
        int letters = 0;
        foreach (var _ in plain.AsSpan(0, Math.Clamp(characters, 0, plain.Length)).EnumerateRunes())
            letters++;
        return letters;
    }

    private static Run ToRun(TextBlock.Run run, List<ushort> glyphs, List<SKPoint> places)
    {
        using var font = new SKFont(run.Face.Typeface, run.Size)
        {
            Subpixel = true,
            Edging = SKFontEdging.Antialias,
            SkewX = run.Italic ? slant : 0,
        };
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(CollectionsMarshal.AsSpan(glyphs), font, CollectionsMarshal.AsSpan(places));
        return new(builder.Build()!, run.Colour);
    }

    /// <summary>The faces have no slanted letters of their own.</summary>
    private const float slant = -0.2f;

    private static int[] CharacterStarts(TextBlock block)
    {
        var starts = new int[block.Lines.Count];
        int character = 0;
        int letter = 0;
        for (int i = 0; i < starts.Length; i++)
        {
            for (; letter < block.Lines[i].Start; letter++)
                character += block.Letters[letter] > char.MaxValue ? 2 : 1;
            starts[i] = character;
        }
        return starts;
    }
}
