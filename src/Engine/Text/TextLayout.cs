using System.Numerics;
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine;

/// <summary>A text that has been set: lines, glyphs and their places, ready to be drawn as often as needed.</summary>
public sealed class TextLayout
{
    /// <summary>The size that the text takes, in units.</summary>
    public Vector2 Size { get; }

    /// <summary>Without colour and size tags.</summary>
    public int CharacterCount { get; }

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

    internal TextLayout(string text, in TextStyle style)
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
        foreach (var piece in style.Revealed < 0 ? pieces : Markup.Veil(pieces, style.Revealed))
            block.AddText(piece.Text, ToKitStyle(style, piece));

        CharacterCount = pieces.Sum(piece => piece.Text.Length);
        Size = new(block.MeasuredWidth, block.MeasuredHeight);
        IsTruncated = block.Truncated;
        LineStarts = CharacterStarts(pieces, block.Lines);
        Runs = block.FontRuns.Where(IsSeen).Select(ToRun).ToArray();
    }

    /// <summary>Glyphs of one face; without a colour of its own it takes the label's.</summary>
    internal sealed record Run(SKTextBlob Blob, Colour? Colour);

    private static Topten.RichTextKit.Style ToKitStyle(in TextStyle style, Markup.Piece piece) =>
        new()
        {
            FontFamily = style.Family,
            FontWeight = piece.Bold ? Math.Max(style.Weight, 800) : style.Weight,
            FontSize = piece.Size > 0 ? piece.Size : style.Size,
            LineHeight = style.LineHeight,
            LetterSpacing = style.LetterSpacing,
            // The kit carries colours from piece to run, so "none" needs one that no text uses.
            TextColor = piece.Colour is { } colour ? colour.ToSkia() : SKColor.Empty,
        };

    private static bool IsSeen(FontRun run) =>
        run.Glyphs.Length > 0 && run.RunKind != FontRunKind.TrailingWhitespace && run.Style.TextColor != Colour.Clear.ToSkia();

    private static Run ToRun(FontRun run)
    {
        using var font = new SKFont(run.Typeface, run.Style.FontSize) { Subpixel = true, Edging = SKFontEdging.Antialias };
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(run.Glyphs.AsSpan(), font, run.GlyphPositions.AsSpan());
        var colour = run.Style.TextColor;
        Colour? own = colour == SKColor.Empty ? null : new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f, colour.Alpha / 255f);
        return new(builder.Build()!, own);
    }

    /// <summary>The kit counts code points, the rest of the program characters.</summary>
    private static int[] CharacterStarts(List<Markup.Piece> pieces, IReadOnlyList<TextLine> lines)
    {
        string plain = string.Concat(pieces.Select(piece => piece.Text));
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
