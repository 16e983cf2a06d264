using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A number that may change in every frame: each digit is set once, so that counting makes nothing.</summary>
public sealed class NumberLabel : Lettering
{
    public NumberLabel() => Weight = 800;

    [Bound]
    public double Value { get; set; }

    [Bound]
    public int Decimals
    {
        get => decimals;
        set => (decimals, format) = (value, null);
    }

    /// <summary>Filled up with zeros in front to this many.</summary>
    [Bound]
    public int Digits
    {
        get => digits;
        set => (digits, format) = (value, null);
    }

    /// <summary>With commas between thousands.</summary>
    [Bound]
    public bool Grouped
    {
        get => grouped;
        set => (grouped, format) = (value, null);
    }

    /// <summary>What it shows now.</summary>
    public string Text
    {
        get
        {
            Span<char> room = Room <= usual ? stackalloc char[usual] : new char[Room];
            return new(room[..Write(room)]);
        }
    }

    /// <summary>What stands before it, as in "+240".</summary>
    [Bound(Optional = true)]
    public string Before { get; set; } = "";

    /// <summary>What stands behind it, as in "64%".</summary>
    [Bound(Optional = true)]
    public string After { get; set; } = "";

    /// <summary>How wide its digits stand.</summary>
    public float TextWidth
    {
        get
        {
            Span<char> room = Room <= usual ? stackalloc char[usual] : new char[Room];
            return WidthOf(room[..Write(room)]);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        Span<char> room = Room <= usual ? stackalloc char[usual] : new char[Room];
        var text = room[..Write(room)];
        float width = WidthOf(text);
        var area = Node.RawSize;
        var start = new Vector2(
            -Node.Pivot.X * area.X + (area.X - width) * Align.X,
            (Node.Pivot.Y - 1) * area.Y + (area.Y - Glyph('0').Size.Y) * (1 - Align.Y)
        );
        // All edges first: one that came later would lie over the digit before it.
        if (Edge > 0)
            Draw(text, start, painter, edge: true);
        Draw(text, start, painter, edge: false);
    }

    private float WidthOf(ReadOnlySpan<char> text)
    {
        float width = 0;
        foreach (char sign in text)
            width += Glyph(sign).Size.X;
        return width;
    }

    /// <summary>Signs that nearly every label does with.</summary>
    private const int usual = 96;

    /// <summary>The longest number with its commas.</summary>
    private const int longest = 40;
    private const string signs = "0123456789,.+-%×:/";

    private static readonly string[] signTexts = [.. signs.Select(sign => sign.ToString())];

    private readonly TextLayout?[] glyphs = new TextLayout?[signs.Length];
    private int decimals;
    private int digits;
    private bool grouped;
    private string? format;

    /// <summary>Signs that its text may have.</summary>
    private int Room => Before.Length + After.Length + digits + decimals + longest;

    private void Draw(ReadOnlySpan<char> text, Vector2 at, Painter painter, bool edge)
    {
        foreach (char sign in text)
        {
            var glyph = Glyph(sign);
            if (edge)
                painter.TextEdge(glyph, at, EdgeColour.WithOpacity(EdgeColour.A * Colour.A), Edge);
            else
                painter.Text(glyph, at, Colour);
            at.X += glyph.Size.X;
        }
    }

    private int Write(Span<char> room)
    {
        Before.CopyTo(room);
        int length = Before.Length;
        format ??=
            grouped ? "N" + decimals
            : decimals > 0 ? "F" + decimals
            : "D" + digits;
        int written;
        if (decimals > 0)
            Value.TryFormat(room[length..], out written, format, CultureInfo.InvariantCulture);
        else
            ((long)Math.Round(Value)).TryFormat(room[length..], out written, format, CultureInfo.InvariantCulture);
        length += written;
        After.CopyTo(room[length..]);
        return length + After.Length;
    }

    private TextLayout Glyph(char sign)
    {
        int place = signs.IndexOf(sign);
        if (place < 0)
            return Stage.Texts.Get(sign.ToString(), Style);
        return glyphs[place] ??= Stage.Texts.Get(signTexts[place], Style);
    }

    private TextStyle Style => new(Font, Weight, Size, 1, 0, 0, 0, true);

    private protected override void SetAnew() => Array.Clear(glyphs);
}
