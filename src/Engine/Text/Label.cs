using System.Numerics;

namespace Engine;

/// <summary>A text in its object's rectangle.</summary>
public sealed class Label : Lettering, ILaidOut
{
    [Bound(Optional = true)]
    public string Text
    {
        get => text;
        set => Change(ref text, value ?? "");
    }

    /// <summary>The distance between lines as a share of the font's own.</summary>
    [Bound]
    public float LineHeight
    {
        get => lineHeight;
        set => Change(ref lineHeight, value);
    }

    [Bound]
    public float LetterSpacing
    {
        get => letterSpacing;
        set => Change(ref letterSpacing, value);
    }

    /// <summary>Breaks lines at the rectangle's width; otherwise only where the text says so.</summary>
    [Bound]
    public bool Wrap
    {
        get => wrap;
        set => Change(ref wrap, value);
    }

    /// <summary>The smallest size to which a text may shrink to fit its rectangle; 0 keeps its size.</summary>
    [Bound]
    public float SmallestSize
    {
        get => smallestSize;
        set => Change(ref smallestSize, value);
    }

    /// <summary>Whether the object's size follows the text, with <see cref="Margin"/> round it.</summary>
    [Bound]
    public Fit Fit
    {
        get => fit;
        set => Change(ref fit, value);
    }

    [Bound]
    public Vector2 Margin
    {
        get => margin;
        set => Change(ref margin, value);
    }

    /// <summary>Shows tags as they are written instead of obeying them: for what players type.</summary>
    [Bound]
    public bool Plain
    {
        get => plain;
        set => Change(ref plain, value);
    }

    /// <summary>How many characters are to be seen, for texts that are typed out; all when null. Lines break as if all were there.</summary>
    public int? ShownCharacters { get; set; }

    /// <summary>How many of them have just come, and are as strong as <see cref="NewestOpacity"/> says.</summary>
    public int NewestCharacters { get; set; }

    public float NewestOpacity { get; set; } = 1;

    /// <summary>How many the text has, without tags.</summary>
    public int CharacterCount => Layout.CharacterCount;

    /// <summary>How long the text would be in one line, also when it wraps.</summary>
    public float OneLineWidth => Texts.Get(text, StyleIn(Vector2.Zero, Size) with { MaxWidth = 0 }).Size.X;

    /// <summary>The size that the text would like, lines broken at the rectangle's width when it wraps.</summary>
    public Vector2 PreferredSize => Layout.Size;

    /// <summary>Where its letters stand, relative to the object's pivot. It may reach beyond the object's rectangle.</summary>
    public Area TextArea
    {
        get
        {
            var room = Node.Size;
            var taken = Layout.Size;
            float left = -Node.Pivot.X * room.X + (room.X - taken.X) * Align.X;
            return new(left, -Node.Pivot.Y * room.Y + (room.Y - taken.Y) * Align.Y, taken.X, taken.Y);
        }
    }

    public int LineCount => Layout.LineCount;

    /// <summary>The character with which each line begins.</summary>
    public IReadOnlyList<int> LineStarts => Layout.LineStarts;

    /// <summary>A paragraph in lines of so many full letters at most, which turn where a label would turn them.</summary>
    public static IEnumerable<string> LinesOf(string paragraph, int letters)
    {
        var label = new Label
        {
            Text = paragraph,
            Wrap = true,
            Plain = true,
        };
        var starts = label.SetIn(new(letters * label.Size, float.MaxValue), label.Size).LineStarts;
        return starts.Count == 0
            ? [paragraph]
            : starts.Select((start, line) => paragraph[start..(line + 1 < starts.Count ? starts[line + 1] : paragraph.Length)]);
    }

    /// <summary>Where a part of the text stands, relative to the object's pivot: one area for each of its lines. Tags are not counted.</summary>
    public IEnumerable<Area> PlacesOf(int start, int length)
    {
        var whole = TextArea;
        return TextLayout
            .PlacesOf(text, Layout.Style, start, length)
            .Select(place => new Area(
                (wrap ? -Node.Pivot.X * Node.RawSize.X : whole.Left) + place.Left,
                whole.Top - place.Bottom - place.Height,
                place.Width,
                place.Height
            ));
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        FitNode();
    }

    protected internal override void Draw(Painter painter)
    {
        if (text.Length == 0 || ShownCharacters <= 0)
            return;
        int shown = Math.Min(ShownCharacters ?? int.MaxValue, Layout.CharacterCount);
        int standing = NewestOpacity < 1 ? Math.Max(0, shown - NewestCharacters) : shown;
        if (standing > 0)
            Draw(painter, PartOf(Layout, 0, standing, ref typed), Colour);
        if (standing < shown && NewestOpacity > 0)
            Draw(painter, PartOf(Layout, standing, shown, ref newest), Colour.WithOpacity(Colour.A * NewestOpacity));
    }

    private void Draw(Painter painter, TextLayout part, Colour colour)
    {
        var room = Node.RawSize;
        var taken = part.Size;
        float left = -Node.Pivot.X * room.X + (wrap ? 0 : (room.X - taken.X) * Align.X);
        float top = (Node.Pivot.Y - 1) * room.Y + (room.Y - taken.Y) * (1 - Align.Y);
        if (Edge > 0)
            painter.TextEdge(part, new(left, top), EdgeColour.WithOpacity(EdgeColour.A * colour.A), Edge);
        painter.Text(part, new(left, top), colour);
    }

    private string text = "";
    private float lineHeight = 1;
    private float letterSpacing;
    private bool wrap;
    private float smallestSize;
    private Fit fit;
    private Vector2 margin;
    private bool plain;

    private TextLayout? layout;
    private Vector2 layoutRoom;

    private (TextLayout Whole, int From, int To, TextLayout Part)? typed;
    private (TextLayout Whole, int From, int To, TextLayout Part)? newest;

    /// <summary>Set anew only when another part of the text is to be seen.</summary>
    private TextLayout PartOf(TextLayout whole, int from, int to, ref (TextLayout Whole, int From, int To, TextLayout Part)? last)
    {
        if (from == 0 && to == whole.CharacterCount)
            return whole;
        if (last is not { } known || !ReferenceEquals(known.Whole, whole) || known.From != from || known.To != to)
            last = known = (whole, from, to, new TextLayout(text, whole.Style, from, to));
        return known.Part;
    }

    /// <summary>Set anew only when the text, its style or the room has changed.</summary>
    private TextLayout Layout
    {
        get
        {
            var room = Node is null ? Vector2.Zero : Node.RawSize;
            if (layout is not null && (room == layoutRoom || (!wrap && smallestSize == 0)))
                return layout;
            layoutRoom = room;
            layout = SetIn(room, Size);
            if (smallestSize <= 0)
                return layout;
            for (float smaller = Size; smaller > smallestSize && IsTooLarge(layout, room); )
            {
                smaller = Math.Max(smallestSize, smaller - 1);
                layout = SetIn(room, smaller);
            }
            return layout;
        }
    }

    private TextLayout SetIn(Vector2 room, float ownSize) => Texts.Get(text, StyleIn(room, ownSize));

    private TextStyle StyleIn(Vector2 room, float ownSize) =>
        new(
            Font,
            Weight,
            ownSize,
            lineHeight,
            letterSpacing,
            wrap ? Math.Max(1, room.X) : 0,
            Align.X,
            plain,
            wrap && fit != Fit.Height ? room.Y : 0
        );

    /// <summary>The width of a text in this label's style, spaces at its end too: where a caret stands.</summary>
    internal float WidthOf(string part)
    {
        const string end = "|";
        var style = StyleIn(Vector2.Zero, Size) with { MaxWidth = 0 };
        return Texts.Get(part + end, style).Size.X - Texts.Get(end, style).Size.X;
    }

    /// <summary>From one line to the next.</summary>
    internal float LineStep => Texts.Get("|", StyleIn(Vector2.Zero, Size) with { MaxWidth = 0 }).Size.Y;

    /// <summary>A label that belongs to no object yet can be measured too.</summary>
    private TextLayouts Texts => Node is null ? Engine.Stage.Current.Texts : Stage.Texts;

    /// <summary>An object that was given no width or no height sets no limit there.</summary>
    private static bool IsTooLarge(TextLayout layout, Vector2 room) =>
        (room.X > 0 && layout.Size.X > room.X + 0.5f) || (room.Y > 0 && layout.Size.Y > room.Y + 0.5f);

    private protected override void SetAnew()
    {
        layout = null;
        FitNode();
    }

    /// <summary>A text whose lines break at the rectangle's width needs another height when that has changed.</summary>
    void ILaidOut.Invalidate()
    {
        if (isWaiting || !wrap || fit != Fit.Height || Node.RawSize.X == layoutRoom.X)
            return;
        if (!Node.ActiveInTree)
        {
            // A template's places are reckoned with the size that it has now.
            FitNode();
            return;
        }
        isWaiting = true;
        Stage.LayOutLater(this);
    }

    void ILaidOut.LayOut()
    {
        isWaiting = false;
        FitNode();
    }

    private bool isWaiting;

    private void FitNode()
    {
        if (fit == Fit.None || Node is null)
            return;
        var wanted = Vector2.Max(Node.LeastSize, Layout.Size + 2 * margin);
        var now = Node.RawSize;
        Node.Size = new(fit.HasFlag(Fit.Width) ? wanted.X : now.X, fit.HasFlag(Fit.Height) ? wanted.Y : now.Y);
    }
}
