using System.Numerics;
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine;

/// <summary>A text that has been set: lines, glyphs and their places, ready to be drawn as often as needed.</summary>
public sealed class TextLayout
{
    /// <summary>The size that the text takes, in units.</summary>
    public Vector2 Size { get; }

    public int LineCount => LineStarts.Count;

    /// <summary>For each line the index of its first character in the plain text, without colour and size tags.</summary>
    public IReadOnlyList<int> LineStarts { get; }

    /// <summary>Some lines did not fit and were left out.</summary>
    public bool IsTruncated { get; }

    internal Run[] Runs { get; }

    internal TextStyle Style { get; }

    internal long LastUsed { get; set; }

    /// <summary>The layout of the same text in the next of the other styles in which it was asked for; null at the end of the chain.</summary>
    internal TextLayout? OtherStyle { get; init; }

    /// <summary>Without colour and size tags.</summary>
    public int CharacterCount { get; }

    /// <param name="shown">Only so many characters get their glyphs; lines break as if all were there.</param>
    internal TextLayout(string text, in TextStyle style, int shown = int.MaxValue)
    {
        Style = style;
        var (block, plain, turns) = Set(text, style);
        Size = new(block.MeasuredWidth, block.MeasuredHeight);
        IsTruncated = block.Truncated;
        CharacterCount = plain.Length;
        LineStarts = CharacterStarts(plain, block.Lines, turns);
        int end = shown >= plain.Length ? int.MaxValue : CodePoints(plain, shown, turns);
        Runs = block
            .FontRuns.Where(run => run.Glyphs.Length > 0 && run.RunKind != FontRunKind.TrailingWhitespace && run.Start < end)
            .Select(run => ToRun(run, end))
            .ToArray();
    }

    /// <summary>Where a part of a text stands, from the upper left corner with y downwards: one area for each of its lines.</summary>
    internal static IEnumerable<Area> PlacesOf(string text, in TextStyle style, int start, int length)
    {
        var (block, plain, turns) = Set(text, style);
        int from = CodePoints(plain, start, turns);
        int to = CodePoints(plain, start + length, turns);
        return block
            .Lines.Select(line =>
                (
                    Line: line,
                    Runs: line.Runs.Where(run => run.RunKind != FontRunKind.TrailingWhitespace && run.Start < to && run.End > from).ToList()
                )
            )
            .Where(part => part.Runs.Count > 0)
            .Select(part =>
            {
                float left = part.Runs.Min(run => run.GetXCoordOfCodePointIndex(Math.Max(from, run.Start)));
                float right = part.Runs.Max(run => run.GetXCoordOfCodePointIndex(Math.Min(to, run.End)));
                return new Area(left, part.Line.YCoord, right - left, part.Line.Height);
            });
    }

    /// <summary>Glyphs of one face; without a colour of its own it takes the label's.</summary>
    internal sealed record Run(SKTextBlob Blob, Colour? Colour);

    /// <returns>Also where line ends were put in that the text does not have.</returns>
    private static (TextBlock Block, string Plain, int[] Turns) Set(string text, TextStyle style)
    {
        var block = new TextBlock
        {
            FontMapper = FontShelf.Shared,
            MaxWidth = style.MaxWidth > 0 ? style.MaxWidth : null,
            MaxLines = style.MaxLines > 0 ? style.MaxLines : null,
            Alignment = style.Align switch
            {
                0.5f => TextAlignment.Center,
                1 => TextAlignment.Right,
                _ => TextAlignment.Left,
            },
        };
        var pieces = Markup.Read(text, style.Plain);
        foreach (var piece in pieces)
            block.AddText(piece.Text, ToKitStyle(style, piece));
        int[] turns = style is { MaxWidth: > 0, MaxLines: 0 } ? TornLines.Mend(block, style.MaxHeight) : [];
        return (block, string.Concat(pieces.Select(piece => piece.Text)), turns);
    }

    private static int CodePoints(string plain, int characters, int[] turns)
    {
        int codePoint = plain[..Math.Clamp(characters, 0, plain.Length)].EnumerateRunes().Count();
        foreach (int turn in turns)
            codePoint += turn <= codePoint ? 1 : 0;
        return codePoint;
    }

    private static Topten.RichTextKit.Style ToKitStyle(in TextStyle style, Markup.Piece piece) =>
        new()
        {
            FontFamily = style.Family,
            FontItalic = piece.Italic,
            FontWeight = piece.Bold ? Math.Max(style.Weight, 800) : style.Weight,
            FontSize = piece.Size > 0 ? piece.Size : style.Size,
            LineHeight = style.LineHeight,
            LetterSpacing = style.LetterSpacing,
            // The kit carries colours from piece to run, so "none" needs one that no text uses.
            TextColor = piece.Colour is { } colour ? colour.ToSkia() : SKColor.Empty,
        };

    private static Run ToRun(FontRun run, int end)
    {
        using var font = new SKFont(run.Typeface, run.Style.FontSize)
        {
            Subpixel = true,
            Edging = SKFontEdging.Antialias,
            SkewX = run.Style.FontItalic ? slant : 0,
        };
        int glyphs = 0;
        while (glyphs < run.Glyphs.Length && run.Clusters[glyphs] < end)
            glyphs++;
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(run.Glyphs.AsSpan()[..glyphs], font, run.GlyphPositions.AsSpan()[..glyphs]);
        var colour = run.Style.TextColor;
        Colour? own = colour == SKColor.Empty ? null : new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f, colour.Alpha / 255f);
        return new(builder.Build()!, own);
    }

    /// <summary>The faces have no slanted letters of their own.</summary>
    private const float slant = -0.2f;

    /// <summary>The kit counts code points, the rest of the program characters.</summary>
    private static int[] CharacterStarts(string plain, IReadOnlyList<TextLine> lines, int[] turns)
    {
        var starts = new int[lines.Count];
        int character = 0;
        int codePoint = 0;
        for (int i = 0; i < lines.Count; i++)
        {
            int start = lines[i].Start - turns.Count(turn => turn < lines[i].Start);
            for (; codePoint < start && character < plain.Length; codePoint++)
                character += char.IsHighSurrogate(plain[character]) && character + 1 < plain.Length ? 2 : 1;
            starts[i] = character;
        }
        return starts;
    }
}
