using System.Numerics;

namespace Engine;

/// <summary>
/// Lets the keyboard operate the controls: one of them is chosen, and pressing it is a tap on its middle. Only those can be chosen that a
/// tap would reach, so that nothing behind a dialog answers.
/// </summary>
public sealed class KeyboardFocus
{
    /// <summary>The chosen one, as long as it is within reach.</summary>
    public Control? Chosen => chosen != null && Reaches(chosen) ? chosen : null;

    /// <summary>Goes on to the next one in reading order, or back to the one before.</summary>
    public void Step(bool back = false)
    {
        var controls = WithinReach();
        if (controls.Count == 0)
            return;
        int place = controls.IndexOf(Chosen!);
        chosen = place < 0 ? controls[back ? ^1 : 0] : controls[(place + (back ? -1 : 1) + controls.Count) % controls.Count];
    }

    /// <summary>
    /// The same for the Tab key, which also leads from one text to the next: what is being written ends, and the next field is written in at once.
    /// </summary>
    public void StepOn(bool back)
    {
        var field = stage.Keyboard.Field;
        if (field != null)
        {
            // The key belongs to the input method.
            if (field.IsComposing)
                return;
            chosen = field;
            field.Close();
        }
        Step(back);
        if (Chosen is TextField next)
            next.Open();
    }

    /// <summary>Goes to the nearest one in that direction; the first one when none is chosen yet. A slider goes that way itself.</summary>
    public void Go(Vector2 direction)
    {
        if (Chosen is not { } from)
        {
            Step();
            return;
        }
        if (from is Slider slider && direction.Y == 0)
        {
            slider.Go(Math.Sign(direction.X));
            return;
        }
        var start = MiddleOf(from);
        chosen = WithinReach().Where(control => Ahead(control) > lineHeight / 2).DefaultIfEmpty(from).MinBy(Distance);

        float Ahead(Control control) => Vector2.Dot(MiddleOf(control) - start, direction);

        // What lies straight ahead comes before what is nearer, but aside.
        float Distance(Control control) => Ahead(control) + 3 * (MiddleOf(control) - start - direction * Ahead(control)).Length();
    }

    /// <summary>A tap on its middle is a tap on it: nothing lies over it.</summary>
    public bool Reaches(Control control) =>
        control.Answers && ReferenceEquals(stage.HitTest(MiddleOf(control))?.GetAbove<Control>(), control);

    /// <summary>All that a tap would reach now, in reading order.</summary>
    public List<Control> WithinReach() =>
        [
            .. stage
                .Root.GetAllBelow<Control>()
                .Where(Reaches)
                .OrderByDescending(static control => MathF.Round(MiddleOf(control).Y / lineHeight))
                .ThenBy(static control => MiddleOf(control).X),
        ];

    /// <summary>
    /// Taps the chosen one, unless it is a slider. Without any it is a tap on the middle of the view, for screens that go on wherever they are tapped, for
    /// notes that a tap puts away, or on what the player is shown there.
    /// </summary>
    public void Press()
    {
        if (Chosen is { } control)
        {
            if (control is not Slider)
                Tap(MiddleOf(control));
            return;
        }
        var middle = stage.HitTest(Vector2.Zero);
        var lying = middle?.GetAbove<Control>();
        if (middle?.GetAbove<IShowsWhereToTap>() is { } guide)
            Tap(guide.WhereToTap);
        else if (lying == null || LeadsOn(lying) || lying.Backdrop && !ReferenceEquals(lying.Node, middle))
            Tap(Vector2.Zero);
        else
            PressAround(lying);
    }

    /// <summary>The player has taken the mouse.</summary>
    public void Leave() => chosen = null;

    internal KeyboardFocus(Stage stage) => this.stage = stage;

    /// <summary>Controls whose middles differ by less lie in one line.</summary>
    private const float lineHeight = 30;

    private readonly Stage stage;
    private Control? chosen;

    private void Tap(Vector2 place)
    {
        stage.Pointer.Down(place);
        stage.Pointer.Up(place);
    }

    /// <summary>A thing that lies in the middle of a page keeps nobody from going on.</summary>
    private static void PressAround(Control lying)
    {
        for (var node = lying.Node.Parent; node != null; node = node.Parent)
            if (node.Get<Button>() is { } page && LeadsOn(page))
            {
                page.Press();
                return;
            }
    }

    /// <summary>It fills the view, and nothing lies before it that a tap would leave.</summary>
    private static bool LeadsOn(Control control)
    {
        var size = control.Node.Size * control.Node.StageScale;
        return !control.Backdrop && size.X >= Stage.DesignSize.X && size.Y >= Stage.DesignSize.Y;
    }

    private static Vector2 MiddleOf(Control control) => control.Node.ToStage(control.Node.Rect.Centre);
}
