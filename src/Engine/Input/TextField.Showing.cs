using System.Numerics;

namespace Engine;

// The text with its caret, moved so that the caret stays in sight.
public sealed partial class TextField
{
    /// <summary>Shows the text.</summary>
    [Bound(Below = true)]
    public Label Line { get; set; } = null!;

    /// <summary>Shown while there is no text.</summary>
    [Bound(Optional = true, Below = true)]
    public Label? Hint { get; set; }

    /// <summary>What the hint says; its own text unless something is set here.</summary>
    [Bound(Optional = true)]
    public string? Placeholder { get; set; }

    [Bound(Optional = true, Below = true)]
    public Node? Caret { get; set; }

    /// <summary>Lies under what an input method is still putting together.</summary>
    [Bound(Optional = true, Below = true)]
    public Node? Underline { get; set; }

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
        string whole = before + unfinished + Shown(text[caret..]);
        // Only what code puts into a field that can't be written in may carry colours.
        Line.Plain = Interactable;
        Line.Text = whole;
        if (Hint != null)
        {
            Hint.Node.Active = whole.Length == 0;
            Hint.Text = Placeholder ?? Hint.Text;
        }

        float start = Line.WidthOf(before);
        float end = IsComposing ? Line.WidthOf(before + unfinished) : start;
        float left = KeepInSight(end);
        caretX = left + end;
        blinkStart = Stage.Clock.Real;
        if (Caret != null)
        {
            Caret.Active = IsOpen;
            Caret.Opacity = 1;
            PutAt(Caret, caretX);
        }
        if (Underline != null)
        {
            Underline.Active = IsComposing;
            Underline.Width = end - start;
            PutAt(Underline, left + start);
        }
    }

    /// <summary>Moves a text that is too long, and tells where it begins, from the left edge of its room.</summary>
    private float KeepInSight(float caretPlace)
    {
        float room = Line.Node.Width;
        float width = Line.PreferredSize.X;
        float natural = (room - width) * Line.Align.X;
        float left = natural;
        if (width > room)
        {
            float now = natural + Line.Node.Shift.X;
            left = Math.Clamp(now, Math.Min(0, room - width), 0);
            left = Math.Clamp(left, -caretPlace, room - caretPlace);
        }
        Line.Node.Shift = new Vector2(left - natural, 0);
        return left;
    }

    /// <summary>Both lie beside the text, in the same room.</summary>
    private static void PutAt(Node part, float x)
    {
        part.Anchors = (part.Anchors.Min with { X = 0 }, part.Anchors.Max with { X = 0 });
        part.Pivot = part.Pivot with { X = 0 };
        part.Position = part.Position with { X = x };
    }

    /// <summary>The caret's place that is nearest to a point.</summary>
    private int CaretAt(Vector2 point)
    {
        float x = Line.Node.FromStage(point).X - Line.Node.Rect.Left;
        int nearest = 0;
        float distance = float.MaxValue;
        for (int place = 0; ; place = After(place))
        {
            float off = Math.Abs(Line.WidthOf(Shown(text[..place])) + (Line.Node.Width - Line.PreferredSize.X) * Line.Align.X - x);
            if (off > distance)
                return nearest;
            (nearest, distance) = (place, off);
            if (place == text.Length)
                return nearest;
        }
    }

    private string Shown(string part) => Secret ? new string('●', new System.Globalization.StringInfo(part).LengthInTextElements) : part;
}
