using System.Numerics;

namespace Engine;

// The text with its caret, moved so that the caret stays in sight.
public sealed partial class TextField
{
    /// <summary>Shows the text. In a field of several lines it wraps and begins at the upper left.</summary>
    [Bound]
    public Label Line { get; set; } = null!;

    /// <summary>Shown while there is no text.</summary>
    [Bound(Optional = true)]
    public Label? Hint { get; set; }

    /// <summary>What the hint says; its own text unless something is set here.</summary>
    [Bound(Optional = true)]
    public string? Placeholder { get; set; }

    [Bound(Optional = true)]
    public Node? Caret { get; set; }

    /// <summary>Lies under what an input method is still putting together.</summary>
    [Bound(Optional = true)]
    public Node? Underline { get; set; }

    /// <summary>Lies behind what is marked; copied for each further line.</summary>
    [Bound(Optional = true)]
    public Node? Highlight { get; set; }

    /// <summary>Where the field stands on the stage, and how far from its left edge the caret is: there the list of candidates opens.</summary>
    public (Area Field, float Caret) EntryPlace
    {
        get
        {
            var size = Node.Size * Node.StageScale;
            var corner = Node.StagePosition - Node.Pivot * size;
            return (new(corner.X, corner.Y, size.X, size.Y), caretX);
        }
    }

    private const double blinkTime = 0.5;

    private readonly List<Node> highlights = [];
    private float caretX;
    private double blinkStart;

    private void Blink()
    {
        if (Caret != null && IsOpen)
            Caret.Opacity = (int)((Stage.Clock.Real - blinkStart) / blinkTime) % 2 == 0 ? 1 : 0;
    }

    private void Show()
    {
        if (Line == null)
            return;
        string before = Shown(text[..caret]);
        string unfinished = Shown(composition);
        // Only what code puts into a field that can't be written in may carry colours.
        Line.Plain = Interactable;
        Line.Text = before + unfinished + Shown(text[caret..]);
        if (Hint != null)
        {
            Hint.Node.Active = Line.Text.Length == 0;
            Hint.Text = Placeholder ?? Hint.Text;
        }

        var start = PlaceOf(before.Length);
        var end = IsComposing ? PlaceOf(before.Length + unfinished.Length) : start;
        var corner = KeepInSight(end);
        caretX = corner.X + end.X;
        blinkStart = Stage.Clock.Real;
        if (Caret != null)
        {
            Caret.Active = IsOpen;
            Caret.Opacity = 1;
            PutAt(Caret, corner + end);
        }
        if (Underline != null)
        {
            Underline.Active = IsComposing;
            // It lies under the last line of what is unfinished.
            float from = start.Y == end.Y ? start.X : 0;
            Underline.Width = end.X - from;
            PutAt(Underline, corner + new Vector2(from, end.Y + (Multiline ? Line.LineStep - 1 : 0)));
        }
        ShowMarked(corner);
    }

    /// <summary>Where a sign of the shown text begins, from the text's upper left corner, downwards.</summary>
    private Vector2 PlaceOf(int sign)
    {
        if (!Multiline)
            return new(Line.WidthOf(Line.Text[..sign]), 0);
        int line = LineOf(sign);
        return new(Line.WidthOf(Line.Text[StartOf(line)..sign]), line * Line.LineStep);
    }

    /// <summary>A line break at the very end begins a line that holds nothing yet.</summary>
    private int LastLine => Math.Max(0, Line.LineCount - 1) + (EndsWithOpenLine ? 1 : 0);

    private bool EndsWithOpenLine => Line.Text.EndsWith('\n') && Line.LineStarts[^1] < Line.Text.Length;

    private int StartOf(int line) =>
        line <= 0 ? 0
        : line < Line.LineCount ? Line.LineStarts[line]
        : Line.Text.Length;

    private int LineOf(int sign)
    {
        int line = LastLine;
        while (line > 0 && StartOf(line) > sign)
            line--;
        return line;
    }

    /// <summary>The last place of a line. The one after its last letter belongs to the next.</summary>
    private int EndOf(int line) => line >= LastLine ? Line.Text.Length : Math.Max(StartOf(line), StartOf(line + 1) - 1);

    private (int From, int To) LineEnds(int place)
    {
        int line = LineOf(place);
        return (StartOf(line), EndOf(line));
    }

    /// <summary>The place above (−1) or below (1) the caret; the text's end beyond its last line.</summary>
    private int CaretBeside(int lines)
    {
        if (!Multiline)
            return lines < 0 ? 0 : text.Length;
        int line = LineOf(caret) + lines;
        return line < 0 ? 0
            : line > LastLine ? text.Length
            : NearestIn(line, PlaceOf(caret).X);
    }

    /// <summary>Moves a text that is too long, and tells where it begins, from the upper left corner of its room.</summary>
    private Vector2 KeepInSight(Vector2 caretPlace)
    {
        var room = Line.Node.Size;
        if (Multiline)
        {
            float height = (LastLine + 1) * Line.LineStep;
            float top = Slide(-Line.Node.Shift.Y, height, room.Y, caretPlace.Y, Line.LineStep);
            Line.Node.Shift = new(0, -top);
            return new(0, top);
        }
        float width = Line.PreferredSize.X;
        float natural = (room.X - width) * Line.Align.X;
        float left = width > room.X ? Slide(natural + Line.Node.Shift.X, width, room.X, caretPlace.X, 0) : natural;
        Line.Node.Shift = new Vector2(left - natural, 0);
        return new(left, 0);
    }

    /// <summary>Where a text begins that leaves no gap and shows its caret, as near as possible to where it begins now.</summary>
    private static float Slide(float now, float length, float room, float caretPlace, float caretSize)
    {
        float start = Math.Clamp(now, Math.Min(0, room - length), 0);
        return Math.Clamp(start, -caretPlace, Math.Max(-caretPlace, room - caretPlace - caretSize));
    }

    /// <summary>All lie beside the text, in the same room. In a single line they keep their own height.</summary>
    private void PutAt(Node part, Vector2 place)
    {
        part.Anchors = (part.Anchors.Min with { X = 0 }, part.Anchors.Max with { X = 0 });
        part.Pivot = part.Pivot with { X = 0 };
        part.Position = part.Position with { X = place.X };
        if (!Multiline)
            return;
        part.Anchors = (new(0, 1), new(0, 1));
        part.Pivot = new(0, 1);
        part.Position = new(place.X, -place.Y);
    }

    private void ShowMarked(Vector2 corner)
    {
        if (Highlight == null)
            return;
        int used = 0;
        if (IsOpen && !IsComposing && mark != caret)
        {
            var (from, to) = (Shown(text[..MarkFrom]).Length, Shown(text[..MarkTo]).Length);
            // Line by line; a field of one line is done with the first step.
            while (from < to)
            {
                int end = Multiline && LineOf(from) is var line && line < LastLine ? Math.Min(to, StartOf(line + 1)) : to;
                HighlightAt(used++, corner + PlaceOf(from), Line.WidthOf(Line.Text[from..end].TrimEnd('\n')));
                from = end;
            }
        }
        for (int i = used; i < highlights.Count; i++)
            highlights[i].Active = false;
    }

    private void HighlightAt(int index, Vector2 place, float width)
    {
        if (index == highlights.Count)
        {
            var copy = index == 0 ? Highlight! : Highlight!.Copy(Highlight.Parent);
            copy.Index = Highlight!.Index;
            highlights.Add(copy);
        }
        highlights[index].Active = true;
        highlights[index].Width = width;
        PutAt(highlights[index], place);
    }

    /// <summary>The caret's place that is nearest to a point.</summary>
    private int CaretAt(Vector2 point)
    {
        var area = Line.Node.Rect;
        var seen = Line.Node.FromStage(point);
        if (!Multiline)
            return NearestIn(0, seen.X - area.Left - (Line.Node.Width - Line.PreferredSize.X) * Line.Align.X);
        int line = (int)((area.Top - seen.Y) / Line.LineStep);
        return NearestIn(Math.Clamp(line, 0, LastLine), seen.X - area.Left);
    }

    /// <summary>The place in a line that is nearest to a distance from its beginning.</summary>
    private int NearestIn(int line, float x)
    {
        var (from, to) = Multiline ? (StartOf(line), EndOf(line)) : (0, text.Length);
        int nearest = from;
        float distance = float.MaxValue;
        for (int place = from; ; place = After(place))
        {
            float off = Math.Abs(Line.WidthOf(Shown(text[from..place])) - x);
            if (off > distance)
                return nearest;
            (nearest, distance) = (place, off);
            if (place >= to)
                return nearest;
        }
    }

    private string Shown(string part) => Secret ? new string('●', new System.Globalization.StringInfo(part).LengthInTextElements) : part;
}
