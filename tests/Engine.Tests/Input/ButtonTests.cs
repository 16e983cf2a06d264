/*
 * Covers how a button takes a touch, clicks, lights up, sinks and looks when disabled. The
 * constructor places two buttons, 80 units wide, at x = -100 and x = 100, whose listeners write to
 * Told, and the tests drive them with Down, Up, Move and Tap or call them directly. Button.Held is
 * static and names the one button under a touch, so a test that presses must also see it released.
 */
namespace Engine.Tests.Input;

public class ButtonTests : PointerTest
{
    private readonly Button left;
    private readonly Button right;

    public ButtonTests()
    {
        left = Surface("left", new(-100, 0), new(80)).Add<Button>();
        right = Surface("right", new(100, 0), new(80)).Add<Button>();
        left.Click.Add(() => Told.Add("left"));
        left.ClickWhenDisabled.Add(() => Told.Add("left, disabled"));
        right.Click.Add(() => Told.Add("right"));
    }

    [Fact]
    public void While_one_is_held_no_other_answers()
    {
        Down(-100);
        Assert.Same(left, Button.Held);
        // Called past the pointer's own search for a target, so it is the button itself that has
        // to refuse while another is held.
        right.OnPointerDown(new PointerEvent());
        right.OnClick(new PointerEvent());
        Assert.Same(left, Button.Held);
        Up(-100);
        Assert.Null(Button.Held);
        Assert.Equal(["left"], Told);
    }

    /// <summary>
    /// Half of 36 is 18, so 17 still counts and 19 does not. At -15 both are in reach, but the
    /// other one's centre at -22 is 7 away and this one's is 15.
    /// </summary>
    [Theory]
    [InlineData(0, "small")] // on it
    [InlineData(17, "small")] // beside it
    [InlineData(19, "")] // too far away
    [InlineData(-15, "other")] // nearer to another one
    public void A_small_one_answers_as_if_it_were_36_units_wide(float x, string told)
    {
        foreach (var (name, place) in new[] { ("small", 0f), ("other", -22f) })
            Surface(name, new(place, 200), new(10)).Add<Button>().Click.Add(() => Told.Add(name));
        Tap(x, 200);
        Assert.Equal(told.Length == 0 ? [] : [told], Told);
    }

    [Fact]
    public void It_grows_lighter_under_the_pointer()
    {
        var picture = left.Node.Add<Image>();
        Move(-100);
        // Light is what the button adds to the picture's colour; black adds nothing.
        Assert.NotEqual(Colour.Black, picture.Light);
        Move(100);
        Assert.Equal(Colour.Black, picture.Light);
    }

    [Fact]
    public void What_is_disabled_or_hidden_under_the_pointer_does_not_stay_light()
    {
        var picture = left.Node.Add<Image>();
        Move(-100);
        left.Interactable = false;
        Assert.Equal(Colour.Black, picture.Light);
        // Enabling it under a resting pointer brings the light back at once; after hiding, it
        // takes a new movement.
        left.Interactable = true;
        Assert.NotEqual(Colour.Black, picture.Light);
        left.Node.Active = false;
        Frame();
        left.Node.Active = true;
        Assert.Equal(Colour.Black, picture.Light);
        Move(-99);
        Assert.NotEqual(Colour.Black, picture.Light);
    }

    [Fact]
    public void A_touch_that_leaves_it_is_no_click()
    {
        Down(-100);
        Up(100);
        Assert.Empty(Told);
        Assert.Null(Button.Held);
    }

    [Fact]
    public void A_disabled_one_reports_taps_to_its_second_listener()
    {
        left.Interactable = false;
        Tap(-100);
        left.Press();
        // The tap is the one entry: Press on a disabled button tells neither listener.
        Assert.Equal(["left, disabled"], Told);
    }

    [Fact]
    public void A_disabled_one_is_pale_with_a_dull_word_and_no_ornaments_and_so_is_its_copy_until_it_is_enabled()
    {
        var word = new Node("word", left.Node).Add<Label>();
        var trim = new Node("trim", left.Node);
        word.Colour = Colour.White;
        (left.WordOff, left.Trim, left.OpacityOff) = (new(0.5f, 0.5f, 0.5f), trim, 0.4f);
        left.Interactable = false;
        Assert.Equal((left.WordOff, false, 0.4f), (word.Colour, trim.Active, left.Node.Opacity));

        // Copied while disabled, so the copy must also carry the enabled colour, ornament and
        // opacity to return to.
        var copy = left.Node.Copy(Stage.Root).Get<Button>()!;
        copy.Interactable = true;
        Assert.Equal(
            (Colour.White, true, 1f),
            (copy.Node.Find("word")!.Get<Label>()!.Colour, copy.Node.Find("trim")!.Active, copy.Node.Opacity)
        );
    }

    [Fact]
    public void It_lets_go_when_it_is_disabled_hidden_or_the_window_loses_the_keyboard()
    {
        Action[] ways = [() => left.Interactable = false, () => left.Node.Active = false, () => Stage.Focus(false)];
        // Each round starts by undoing the way before it and ends the touch away from the button,
        // so that the next Down is a fresh one.
        foreach (var way in ways)
        {
            left.Interactable = left.Node.Active = true;
            Down(-100);
            Assert.True(left.IsHeld);
            way();
            Assert.Null(Button.Held);
            Up(0);
            Pause(0.5);
        }
    }

    [Fact]
    public void Code_can_press_it()
    {
        left.Press();
        left.Node.Interactive = false;
        left.Press();
        // One entry for two presses: the second is ignored since the node is no longer
        // interactive.
        Assert.Equal(["left"], Told);
    }

    [Fact]
    public void What_stands_on_it_sinks_and_comes_back()
    {
        // A dialog's buttons move while the game stands still.
        Stage.Clock.Scale = 0;
        var label = new Node("label", left.Node);
        Down(-100);
        Frame(0.1);
        // The sinking goes into Shift and leaves Position alone, so layout set by others is not
        // disturbed.
        Assert.Equal(-left.Sink, label.Shift.Y);
        Assert.Equal(default, label.Position);
        Up(-100);
        Frame(0.2);
        Assert.Equal(0, label.Shift.Y);
    }

    [Fact]
    public void All_listeners_on_an_object_hear_the_touch()
    {
        left.Node.Add<Listener>().Told = Told;
        Tap(-100);
        // The listener and the button share one node; the click follows the release.
        Assert.Equal(["down", "up", "left"], Told);
    }

    private sealed class Listener : Component, IPressable
    {
        public List<string> Told = [];

        public void OnPointerDown(PointerEvent pointer) => Told.Add("down");

        public void OnPointerUp(PointerEvent pointer) => Told.Add("up");
    }
}
