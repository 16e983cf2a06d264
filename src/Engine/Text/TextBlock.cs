namespace Engine;

/// <summary>A text that is being set: its letters with their glyphs, and the lines in which they stand.</summary>
internal sealed class TextBlock
{
    /// <summary>Unicode's code points, without colour and size tags.</summary>
    public int[] Letters { get; }

    /// <summary>Without colour and size tags.</summary>
    public string Plain { get; }

    public IReadOnlyList<Line> Lines => lines;

    public float Width { get; private set; }

    public float Height { get; private set; }

    public TextBlock(string text, in TextStyle style)
    {
        this.style = style;
        var pieces = Markup.Read(text, style.Plain);
        Plain = string.Concat(pieces.Select(static piece => piece.Text));
        Letters = [.. Plain.EnumerateRunes().Select(static rune => rune.Value)];
        advances = new float[Letters.Length];
        int start = 0;
        foreach (var piece in pieces)
            start = Shape(piece, start);
        mayTurn = style.MaxWidth > 0 ? LineBreaks.Find(Letters) : [];
        SetLines();
    }

    /// <param name="End">After its last letter, a space or line end too.</param>
    /// <param name="Baseline">From the block's upper edge.</param>
    public readonly record struct Line(int Start, int End, float Top, float Height, float Baseline, float Left, float Width);

    /// <summary>Lets a line end before this letter.</summary>
    public void Turn(int letter)
    {
        turns.Add(letter);
        SetLines();
    }

    public void TakeTurnBack(int letter)
    {
        turns.Remove(letter);
        SetLines();
    }

    /// <summary>The text has a line end there, or was given one.</summary>
    public bool EndsParagraph(int letter) => letter == Letters.Length || Letters[letter - 1] == '\n' || turns.Contains(letter);

    /// <summary>How far from the block's left edge a letter of that line begins.</summary>
    public float PlaceOf(in Line line, int letter)
    {
        float place = line.Left;
        for (int i = line.Start; i < letter; i++)
            place += advances[i];
        return place;
    }

    /// <summary>Hands out the glyphs of all letters from <paramref name="start"/> and before <paramref name="end"/>, for each line and face apart.</summary>
    public void Draw(int start, int end, Action<Run, List<ushort>, List<SkiaSharp.SKPoint>> draw)
    {
        foreach (var line in lines)
        {
            float left = line.Left;
            foreach (var run in runs)
            {
                int last = Math.Min(line.End, run.End);
                if (run.Start >= line.End || last <= line.Start)
                    continue;
                var (ids, places) = (new List<ushort>(), new List<SkiaSharp.SKPoint>());
                int cluster = -1;
                foreach (var glyph in run.Glyphs)
                {
                    int letter = run.Start + glyph.Letter;
                    if (letter < line.Start || letter >= last)
                        continue;
                    if (cluster >= 0 && cluster != letter)
                        left += style.LetterSpacing;
                    cluster = letter;
                    if (letter >= start && letter < end && !IsSpace(letter))
                    {
                        ids.Add(glyph.Id);
                        places.Add(new(left + glyph.X * run.Size, line.Baseline + glyph.Y * run.Size));
                    }
                    left += glyph.Advance * run.Size;
                }
                if (cluster >= 0)
                    left += style.LetterSpacing;
                if (ids.Count > 0)
                    draw(run, ids, places);
            }
        }
    }

    /// <summary>Letters of one face, size and colour that stand side by side in the text.</summary>
    public sealed record Run(FontFace Face, float Size, bool Italic, Colour? Colour, int Start, int End, List<FontFace.Glyph> Glyphs);

    private readonly TextStyle style;
    private readonly List<Run> runs = [];
    private readonly List<Line> lines = [];
    private readonly SortedSet<int> turns = [];
    private readonly float[] advances;
    private readonly bool[] mayTurn;

    /// <summary>By so much of its room a line may be too wide, which nobody sees: a room made for twenty letters takes twenty.</summary>
    private const float tolerance = 0.002f;

    private int Shape(Markup.Piece piece, int start)
    {
        int end = start;
        foreach (var _ in piece.Text.EnumerateRunes())
            end++;
        int weight = piece.Bold ? Math.Max(style.Weight, 800) : style.Weight;
        var own = FontShelf.Shared.Face(style.Family, weight);
        while (start < end)
        {
            var face = FaceOf(Letters[start]);
            int next = start + 1;
            if (!IsLineEnd(start))
                while (next < end && !IsLineEnd(next) && (IsPartOfLetter(next) || FaceOf(Letters[next]) == face))
                    next++;
            AddRun(new(face, piece.Size > 0 ? piece.Size : style.Size, piece.Italic, piece.Colour, start, next, []));
            start = next;
        }
        return end;

        FontFace FaceOf(int letter) => own.Has(letter) || letter < ' ' ? own : FontShelf.Shared.FaceWith(letter, weight >= 700) ?? own;
    }

    /// <summary>Marks and what joins pictures come from the face of the letter before them.</summary>
    private bool IsPartOfLetter(int letter) =>
        Letters[letter]
            is 0x200D
                or (>= 0xFE00 and <= 0xFE0F)
                or (>= 0x0300 and <= 0x036F)
                or 0x3099
                or 0x309A
                or (>= 0x1F3FB and <= 0x1F3FF)
        || Letters[letter - 1] == 0x200D;

    private void AddRun(Run run)
    {
        runs.Add(run);
        if (IsLineEnd(run.Start))
            return;
        run.Face.Shape(Letters.AsSpan(run.Start, run.End - run.Start), run.Glyphs);
        int cluster = -1;
        foreach (var glyph in run.Glyphs)
        {
            advances[run.Start + glyph.Letter] += glyph.Advance * run.Size + (glyph.Letter == cluster ? 0 : style.LetterSpacing);
            cluster = glyph.Letter;
        }
    }

    private void SetLines()
    {
        lines.Clear();
        (Width, Height) = (0, 0);
        for (int start = 0; start < Letters.Length; start = lines[^1].End)
            AddLine(start, EndOfLine(start));
        float room = style.MaxWidth > 0 ? style.MaxWidth : Width;
        for (int i = 0; i < lines.Count; i++)
            lines[i] = lines[i] with { Left = (room - lines[i].Width) * style.Align };
    }

    private int EndOfLine(int start)
    {
        float width = 0;
        int turn = 0;
        for (int i = start; i < Letters.Length; i++)
        {
            if (Letters[i] == '\n')
                return i + 1;
            if (style.MaxWidth > 0 && i > start)
            {
                if (turns.Contains(i))
                    return i;
                if (mayTurn[i])
                    turn = i;
                // Spaces at its end may stand beyond the edge.
                if (!IsSpace(i) && width + advances[i] > style.MaxWidth * (1 + tolerance))
                    return turn > 0 ? turn : i;
            }
            width += advances[i];
        }
        return Letters.Length;
    }

    private void AddLine(int start, int end)
    {
        float above = 0;
        float below = 0;
        foreach (var run in runs)
            if (run.Start < end && run.End > start)
            {
                float leading = ((run.Face.Ascent + run.Face.Descent) * (style.LineHeight - 1) + run.Face.Leading) / 2;
                above = Math.Max(above, (run.Face.Ascent + leading) * run.Size);
                below = Math.Max(below, (run.Face.Descent + leading) * run.Size);
            }
        int last = end;
        // Where lines turn, the space at which they do it stands beyond the edge.
        while (last > start && (IsLineEnd(last - 1) || (style.MaxWidth > 0 && IsSpace(last - 1))))
            last--;
        float width = 0;
        for (int i = start; i < last; i++)
            width += advances[i];
        lines.Add(new(start, end, Height, above + below, Height + above, 0, width));
        Width = Math.Max(Width, width);
        Height += above + below;
    }

    /// <summary>It has no glyph, but a height.</summary>
    private bool IsLineEnd(int letter) => Letters[letter] is '\n' or '\r';

    private bool IsSpace(int letter) => Letters[letter] == ' ';
}
