using System.Globalization;

namespace Engine;

/// <summary>A line of text that the player writes. It tells when the text really changes, also from code.</summary>
public sealed partial class TextField : Control, IClickable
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

    [Bound]
    public UiEvent<string> Change { get; } = new();

    /// <summary>The player has finished writing: Enter, the back key, a touch beside the field, or the field was closed.</summary>
    [Bound]
    public UiEvent<string> Ended { get; } = new();

    public bool IsOpen => ReferenceEquals(Stage.Keyboard.Field, this);

    /// <summary>Begins to take what is typed, with the caret at the end.</summary>
    public void Open()
    {
        if (IsOpen || !Answers || !IsRunning)
            return;
        caret = text.Length;
        Stage.Keyboard.Open(this);
        Show();
    }

    public void Close()
    {
        if (IsOpen)
            Stage.Keyboard.Close();
    }

    public void OnClick(PointerEvent pointer)
    {
        Open();
        if (IsOpen && !IsComposing)
            MoveTo(CaretAt(pointer.Position));
    }

    protected override void OnInteractableChanged()
    {
        if (!Interactable)
            Close();
        Show();
    }

    protected internal override void OnEnabled() => Show();

    protected internal override void OnDisabled() => Close();

    protected internal override void OnUpdate() => Blink();

    // Content sets the field itself: the text to begin with is no change.
    [Bound(Optional = true)]
    private string text = "";

    private int caret;
    private string composition = "";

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
    internal void Press(EditKey key)
    {
        if (IsComposing)
            return;
        switch (key)
        {
            case EditKey.Left:
                MoveTo(Before(caret));
                break;
            case EditKey.Right:
                MoveTo(After(caret));
                break;
            case EditKey.Home:
                MoveTo(0);
                break;
            case EditKey.End:
                MoveTo(text.Length);
                break;
            case EditKey.Backspace:
                Remove(Before(caret), caret);
                break;
            case EditKey.Delete:
                Remove(caret, After(caret));
                break;
            case EditKey.Enter:
                Close();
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

    private void MoveTo(int place)
    {
        caret = place;
        Show();
    }

    private void Insert(string typed)
    {
        typed = string.Concat(typed.Where(static sign => !char.IsControl(sign)));
        if (Limit > 0)
            typed = Shortened(typed, Math.Max(0, Limit - text.Length));
        if (typed.Length > 0)
            Replace(text.Insert(caret, typed), caret + typed.Length);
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
        caret = WholePlace(changed, Math.Min(newCaret, changed.Length));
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
