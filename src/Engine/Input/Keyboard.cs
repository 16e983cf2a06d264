namespace Engine;

/// <summary>Brings what is typed to the text field that is being written in. There is one at most.</summary>
public sealed class Keyboard
{
    /// <summary>The field that is being written in; the window opens text entry for it.</summary>
    public TextField? Field { get; private set; }

    /// <summary>The last entry was left with the back key.</summary>
    public bool WasLeftWithBack { get; private set; }

    /// <summary>Takes a finished piece of text.</summary>
    public void Type(string text) => Tell(text, static (field, text) => field.Type(text));

    /// <summary>Shows what an input method is still putting together; empty when it is done.</summary>
    public void Compose(string text) => Tell(text, static (field, text) => field.Compose(text));

    /// <param name="marks">Shift is held: what the caret passes is marked.</param>
    public void Press(EditKey key, bool marks = false) =>
        Tell((key, marks), static (field, pressed) => field.Press(pressed.key, pressed.marks));

    public void MarkAll() => Tell(this, static (field, _) => field.MarkAll());

    /// <summary>What is marked, for the clipboard.</summary>
    public string Copy() => Field == null ? "" : Field.Copy();

    /// <summary>What is marked, for the clipboard; it is taken out of the text.</summary>
    public string Cut() => Field == null ? "" : Field.Cut();

    internal void Open(TextField field)
    {
        if (ReferenceEquals(Field, field))
            return;
        Close();
        WasLeftWithBack = false;
        Field = field;
    }

    internal void Close()
    {
        var field = Field;
        Field = null;
        if (field != null)
            Stage.Guard(field, static field => field.End());
    }

    /// <summary>The game closes: what is being written stays unfinished, and nobody hears of it.</summary>
    internal void Drop() => Field = null;

    /// <summary>A touch beside the field ends the entry.</summary>
    internal void TouchedAt(Node? hit)
    {
        if (Field == null)
            return;
        for (; hit is not null; hit = hit.Parent)
            if (ReferenceEquals(hit, Field.Node))
                return;
        Close();
    }

    /// <summary>The back key leaves the field, unless it belongs to an open composition.</summary>
    internal bool TakesBack()
    {
        if (Field == null)
            return false;
        if (Field.IsComposing)
            return true;
        WasLeftWithBack = true;
        Close();
        return true;
    }

    private void Tell<T>(T typed, Action<TextField, T> call)
    {
        if (Field != null)
            Stage.Guard((Field, typed, call), static told => told.call(told.Field, told.typed));
    }
}

/// <summary>Keys that change a text or the caret's place in it.</summary>
public enum EditKey
{
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Backspace,
    Delete,
    Enter,
}
