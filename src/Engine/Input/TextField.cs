using System.Globalization;

namespace Engine;

/// <summary>
/// Text that the player writes, in one line or several. It tells when the text really changes, also from code. Parts of it can be marked, with
/// the pointer or the keys, and copied.
/// </summary>
public sealed partial class TextField : Control, IClickable, IDraggable
{
    public string Text
    {
        get => text;
        set => Replace(value ?? "", caret);
    }

    /// <summary>The most characters that it holds; 0 for any number.</summary>
    [Bound]
    public int Limit { get; set; }

    /// <summary>Shows dots in place of the characters.</summary>
    [Bound]
    public bool Secret { get; set; }

    /// <summary>Holds several lines: Enter begins the next one.</summary>
    [Bound]
    public bool Multiline { get; set; }

    /// <summary>The player begins to write.</summary>
    [Bound]
    public UiEvent Opened { get; } = new();

    [Bound]
    public UiEvent<string> Change { get; } = new();

    /// <summary>The player has finished writing: Enter, the back key, a touch beside the field, or the field was closed.</summary>
    [Bound]
    public UiEvent<string> Ended { get; } = new();

    /// <summary>Raised when the player finishes with Enter: what he has written is to go on its way.</summary>
    [Bound]
    public UiEvent Entered { get; } = new();

    public bool IsOpen => ReferenceEquals(Stage.Keyboard.Field, this);

    /// <summary>The part that is marked; empty when none is.</summary>
    public string Marked => text[MarkFrom..MarkTo];

    /// <summary>Takes out what does not belong there. The caret stays between the same letters.</summary>
    /// <param name="clean">Makes a text shorter, or leaves it.</param>
    public void Clean(Func<string, string> clean) => Replace(clean(text), clean(text[..caret]).Length);

    public void MarkAll()
    {
        mark = 0;
        MoveTo(text.Length, marks: true);
    }

    /// <summary>Begins to take what is typed, with the caret at the end.</summary>
    public void Open()
    {
        if (IsOpen || !Answers || !IsRunning)
            return;
        caret = mark = text.Length;
        Stage.Keyboard.Open(this);
        Show();
        Opened.Invoke();
    }

    public void Close()
    {
        if (IsOpen)
            Stage.Keyboard.Close();
    }

    public void OnClick(PointerEvent pointer)
    {
        if (pointer.IsDrag)
            return;
        Open();
        if (IsOpen && !IsComposing)
            MoveTo(CaretAt(pointer.Position));
    }

    /// <summary>A field that is being written in marks what the pointer passes; any other leaves the drag to the list that it is in.</summary>
    public void OnDragBegin(PointerEvent pointer)
    {
        taker = IsOpen ? null : this.Outside<IDraggable>();
        taker?.OnDragBegin(pointer);
        if (IsOpen && !IsComposing)
            MoveTo(CaretAt(pointer.PressPosition));
    }

    public void OnDrag(PointerEvent pointer)
    {
        taker?.OnDrag(pointer);
        if (IsOpen && !IsComposing)
            MoveTo(CaretAt(pointer.Position), marks: true);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        taker?.OnDragEnd(pointer);
        taker = null;
    }

    protected override void OnInteractableChanged()
    {
        if (!Interactable)
            Close();
        Show();
    }

    protected internal override void OnEnabled() => Show();

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    protected internal override void OnUpdate() => Blink();

    // Content sets the field itself: the text to begin with is no change.
    [Bound(Optional = true)]
    private string text = "";

    private IDraggable? taker;
    private int caret;

    /// <summary>The other end of what is marked; at the caret when nothing is.</summary>
    private int mark;
    private string composition = "";

    private int MarkFrom => Math.Min(caret, mark);

    private int MarkTo => Math.Max(caret, mark);

    internal bool IsComposing => composition.Length > 0;

    internal void Type(string typed)
    {
        composition = "";
        Insert(typed);
        Show();
    }

    internal void Compose(string unfinished)
    {
        composition = unfinished;
        Show();
    }

    /// <summary>Enter and the keys of the caret belong to the composition while there is one.</summary>
    /// <param name="marks">Shift is held: what the caret passes is marked.</param>
    internal void Press(EditKey key, bool marks = false)
    {
        if (IsComposing)
            return;
        switch (key)
        {
            case EditKey.Left:
                MoveTo(marks || mark == caret ? Before(caret) : MarkFrom, marks);
                break;
            case EditKey.Right:
                MoveTo(marks || mark == caret ? After(caret) : MarkTo, marks);
                break;
            case EditKey.Home:
                MoveTo(Multiline ? LineEnds(caret).From : 0, marks);
                break;
            case EditKey.End:
                MoveTo(Multiline ? LineEnds(caret).To : text.Length, marks);
                break;
            case EditKey.Up:
                MoveTo(CaretBeside(-1), marks);
                break;
            case EditKey.Down:
                MoveTo(CaretBeside(1), marks);
                break;
            case EditKey.Backspace:
                Remove(mark == caret ? Before(caret) : MarkFrom, MarkTo);
                break;
            case EditKey.Delete:
                Remove(MarkFrom, mark == caret ? After(caret) : MarkTo);
                break;
            case EditKey.Enter when Multiline:
                Insert("\n");
                break;
            case EditKey.Enter:
                Close();
                Entered.Invoke();
                break;
        }
    }

    /// <summary>The keyboard has left the field. What was still being put together stays, as the player sees it.</summary>
    internal void End()
    {
        string unfinished = composition;
        composition = "";
        Insert(unfinished);
        Show();
        Ended.Invoke(text);
    }

    /// <summary>Takes the marked part out, for the clipboard. Secrets stay where they are.</summary>
    internal string Cut()
    {
        string cut = Copy();
        if (cut.Length > 0)
            Remove(MarkFrom, MarkTo);
        return cut;
    }

    internal string Copy() => Secret ? "" : Marked;

    private void MoveTo(int place, bool marks = false)
    {
        caret = place;
        if (!marks)
            mark = place;
        Show();
    }

    private void Insert(string typed)
    {
        typed = string.Concat(typed.Where(sign => !char.IsControl(sign) || (Multiline && sign == '\n')));
        if (typed.Length == 0)
            return;
        string rest = text.Remove(MarkFrom, MarkTo - MarkFrom);
        if (Limit > 0)
            typed = Shortened(typed, Math.Max(0, Limit - rest.Length));
        Replace(rest.Insert(MarkFrom, typed), MarkFrom + typed.Length);
    }

    private void Remove(int from, int to)
    {
        if (to > from)
            Replace(text.Remove(from, to - from), from);
    }

    private void Replace(string changed, int newCaret)
    {
        if (Limit > 0)
            changed = Shortened(changed, Limit);
        caret = mark = WholePlace(changed, Math.Min(newCaret, changed.Length));
        if (changed == text)
            return;
        text = changed;
        Show();
        Change.Invoke(text);
    }

    private static string Shortened(string text, int length) => text.Length <= length ? text : text[..WholePlace(text, length)];

    /// <summary>A place that does not lie inside a surrogate pair.</summary>
    private static int WholePlace(string text, int place) =>
        place > 0 && place < text.Length && char.IsSurrogatePair(text[place - 1], text[place]) ? place - 1 : place;

    /// <summary>The end of the character after a place: what the player sees as one may be several signs.</summary>
    private int After(int place) => place + StringInfo.GetNextTextElementLength(text.AsSpan(place));

    private int Before(int place)
    {
        int before = 0;
        for (int next = After(0); next < place; next = After(next))
            before = next;
        return before;
    }
}
