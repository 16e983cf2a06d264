/*
 * Checks the choice of a control by keyboard and what a press does with or without one. The
 * constructor adds three buttons that write their names to Told. Tests move the choice with Step
 * or Go, read it through Chosen, and run two frames after Press before they look at Told.
 */
using System.Numerics;

namespace Engine.Tests.Input;

public class KeyboardFocusTests : PointerTest
{
    private readonly Button upper;

    public KeyboardFocusTests()
    {
        // Lies 4 units higher than "left" but counts as the same row, so reading order still puts
        // it last.
        Add("right", new(100, 4));
        Add("left", new(-100, 0));
        upper = Add("upper", new(90, 100));
        Frame();
    }

    [Fact]
    public void It_goes_on_in_reading_order_and_presses_like_a_tap()
    {
        Assert.Equal("upper left right upper", string.Join(' ', Enumerable.Range(0, 4).Select(_ => Step())));
        // The round has wrapped to "upper", so one step back leads to "right".
        Stage.KeyboardFocus.Step(back: true);
        Stage.KeyboardFocus.Press();
        Frame();
        Frame();
        Assert.Equal(["right"], Told);

        string Step()
        {
            Stage.KeyboardFocus.Step();
            return Chosen!;
        }
    }

    [Fact]
    public void Arrows_lead_to_what_lies_in_their_direction()
    {
        Stage.KeyboardFocus.Step();
        // Starts from "upper". The second move to the left finds nothing further and keeps the
        // choice; upwards from "left", "right" is passed over although it is 4 units higher.
        Assert.Equal(
            "right left left upper",
            string.Join(' ', new[] { -Vector2.UnitY, -Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY }.Select(Go))
        );

        string Go(Vector2 direction)
        {
            Stage.KeyboardFocus.Go(direction);
            return Chosen!;
        }
    }

    [Fact]
    public void What_no_tap_reaches_cannot_be_chosen()
    {
        Stage.KeyboardFocus.Step();
        upper.Interactable = false;
        // Disabling the chosen button clears the choice at once, without a frame.
        Assert.Null(Chosen);
        // Hides "left" completely, being 100 wide over its 80. With "upper" disabled and the new
        // button beyond the view, "right" is the only one left, and a further step returns to it.
        Surface("cover", new(-100, 0), new(100));
        Add("out of sight", new(0, -400));
        Stage.KeyboardFocus.Step();
        Assert.Equal("right", Chosen);
        Stage.KeyboardFocus.Step();
        Assert.Equal("right", Chosen);
    }

    [Fact]
    public void With_nothing_chosen_it_taps_the_middle_unless_a_control_lies_there()
    {
        Surface("page", new(0, 0), new(400)).Add<Page>().Told = Told;
        Press();
        Assert.Equal(["page"], Told);

        Add("middle", new(0, 0));
        Frame();
        Press();
        // Still one entry: the button in the middle is neither pressed nor does the page behind it
        // get the tap.
        Assert.Equal(["page"], Told);

        void Press()
        {
            Stage.KeyboardFocus.Press();
            Frame();
            Frame();
        }
    }

    /// <summary>As after a battle, where any tap leads on; what lies behind a window closes it, and a note on it with itself.</summary>
    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(true, true, true)]
    public void With_nothing_chosen_it_presses_what_fills_the_view_but_no_backdrop(bool isBackdrop, bool hasNoteOnIt, bool isPressed)
    {
        var anywhere = Surface("anywhere", new(0, 0), Stage.DesignSize).Add<Button>();
        anywhere.Backdrop = isBackdrop;
        // The note is a child of the button that fills the view, which is what makes a backdrop
        // answer after all.
        if (hasNoteOnIt)
            Surface("note", new(0, 0), new(500, 200), anywhere.Node);
        anywhere.Click.Add(() => Told.Add("anywhere"));
        Pause(1);
        Stage.KeyboardFocus.Press();
        Frame();
        Frame();
        Assert.Equal(isPressed ? ["anywhere"] : [], Told);
    }

    /// <summary>As on a page with what the player has got, where each thing would explain itself.</summary>
    [Fact]
    public void A_thing_in_the_middle_keeps_nobody_from_going_on()
    {
        var page = Surface("page", new(0, 0), Stage.DesignSize).Add<Button>();
        page.Click.Add(() => Told.Add("page"));
        // Moved under the page, the thing belongs to it, and the press goes to the page instead.
        Add("thing", new(0, 0)).Node.MoveTo(page.Node);
        Frame();
        Stage.KeyboardFocus.Press();
        Frame();
        Frame();
        Assert.Equal(["page"], Told);
    }

    [Fact]
    public void With_nothing_chosen_it_follows_a_hand()
    {
        Surface("night", new(0, 0), Stage.DesignSize).Add<Hand>().Told = Told;
        Frame();
        Stage.KeyboardFocus.Press();
        Frame();
        Frame();
        // (90, 100) is where "upper" stands, but the hand's surface was added later, covers it and
        // receives the tap.
        Assert.Equal(["<90, 100>"], Told);
    }

    /// <summary>Points at one of the controls and takes the tap in its place.</summary>
    private sealed class Hand : Component, IClickable, IShowsWhereToTap
    {
        public List<string> Told = [];

        public Vector2 WhereToTap => new(90, 100);

        public void OnClick(PointerEvent pointer) => Told.Add(pointer.Position.ToString());
    }

    /// <summary>Goes on wherever it is tapped.</summary>
    private sealed class Page : Component, IClickable
    {
        public List<string> Told = [];

        public void OnClick(PointerEvent pointer) => Told.Add("page");
    }

    private string? Chosen => Stage.KeyboardFocus.Chosen?.Node.Name;

    private Button Add(string name, Vector2 place)
    {
        var button = Surface(name, place, new(80)).Add<Button>();
        button.Click.Add(() => Told.Add(name));
        return button;
    }
}
