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

    /// <summary>The same text in another style.</summary>
    internal TextLayout? OtherStyle { get; init; }

    /// <summary>Without colour and size tags.</summary>
    public int CharacterCount { get; }

    /// <param name="shown">Only so many characters get their glyphs; lines break as if all were there.</param>
    internal TextLayout(string text, in TextStyle style, int shown = int.MaxValue)
    {
        Style = style;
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

        Size = new(block.MeasuredWidth, block.MeasuredHeight);
        IsTruncated = block.Truncated;
        string plain = string.Concat(pieces.Select(piece => piece.Text));
        CharacterCount = plain.Length;
        LineStarts = CharacterStarts(plain, block.Lines);
        int end = shown >= plain.Length ? int.MaxValue : plain[..Math.Max(0, shown)].EnumerateRunes().Count();
        Runs = block
            .FontRuns.Where(run => run.Glyphs.Length > 0 && run.RunKind != FontRunKind.TrailingWhitespace && run.Start < end)
            .Select(run => ToRun(run, end))
            .ToArray();
    }

    /// <summary>Glyphs of one face; without a colour of its own it takes the label's.</summary>
    internal sealed record Run(SKTextBlob Blob, Colour? Colour);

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
    private static int[] CharacterStarts(string plain, IReadOnlyList<TextLine> lines)
    {
        var starts = new int[lines.Count];
        int character = 0;
        int codePoint = 0;
        for (int i = 0; i < lines.Count; i++)
        {
            for (; codePoint < lines[i].Start && character < plain.Length; codePoint++)
                character += char.IsHighSurrogate(plain[character]) && character + 1 < plain.Length ? 2 : 1;
            starts[i] = character;
        }
        return starts;
    }
}
