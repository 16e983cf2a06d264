/*
 * Acts on the gestures sample with a simulated finger and reads what it reports in two labels,
 * Told for buttons and dragging, Way for strokes and long touches. Down, Move and Up pass on one
 * pointer event and then run a frame, so that time moves on between events. Since both labels keep
 * their last text, a check that nothing happened compares with what stood there before.
 */
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Orvane.UI;

namespace Client.Tests.ui.widgets;

public class GestureTests : GameTest
{
    public GestureTests()
    {
        new GesturesSample().Show(Stage);
        Frame();
    }

    private string Told => Find("Told").Get<Label>()!.Text;

    private string Way => Find("Way").Get<Label>()!.Text;

    private void Down(Vector2 place)
    {
        Stage.Pointer.Down(place);
        Frame();
    }

    private void Move(Vector2 place)
    {
        Stage.Pointer.Move(place);
        Frame();
    }

    private void Up(Vector2 place)
    {
        Stage.Pointer.Up(place);
        Frame();
    }

    [Fact]
    public void A_close_button_takes_its_object_away()
    {
        // Tapped by its place, not its name, so the button is hit as a finger would hit it.
        Tap(Find("CloseNote").StagePosition);
        Frame();
        Assert.True(Stage.Root.Find("Note") == null);
    }

    [Fact]
    public void A_long_press_is_told_once_unless_the_finger_slips()
    {
        var button = Find("Loud").StagePosition;
        Down(button);
        // The long press falls due between 0.5 and 0.7 seconds, and the two checks enclose it.
        Play(0.5);
        Assert.NotEqual("長く押しました", Told);
        Play(0.2);
        Assert.Equal("長く押しました", Told);
        Up(button);
        // Letting go after a long press still counts as a press. This text is also what the second
        // half below has to find unchanged.
        Assert.Equal("押しました", Told);

        Down(button);
        // A slip of 31 units is enough to call the long press off, even though the finger then
        // rests for a whole second.
        Move(button + new Vector2(31, 0));
        Play(1);
        Assert.Equal("押しました", Told);
        Up(button);
    }

    /// <summary>As the plus that has reached its limit, and whatever closes its own window.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_button_sounds_as_it_was_when_it_was_tapped(bool isGone)
    {
        var button = Find("Loud").Get<MyButton>()!;
        // The button goes away or is switched off inside its own click. The sound must follow the
        // state before that, "decide" and not "error".
        button.Click.Add(() =>
        {
            if (isGone)
                button.Node.Active = false;
            else
                button.Interactable = false;
        });
        Tap("Loud");
        PlayUntil(() => HasSounded("decide"), "its sound");
        // Has to come before the tap on Mute, which brings the error sound into play.
        Assert.False(HasSounded("error"));

        Tap("Mute");
        PlayUntil(() => HasSounded("error"), "the sound of a button that is off");

        // What has sounded once can be played by its name.
        static bool HasSounded(string effect) => Record.Exception(() => SoundManager.Instance.sePlayer.Play(effect)) is null;
    }

    [Fact]
    public void Held_still_a_button_may_count_each_frame()
    {
        var button = Find("Holding").StagePosition;
        Down(button);
        // Gets past the delay of the long press, so that counting has begun when the first number
        // is read.
        Play(0.7);
        int counted = int.Parse(Told);
        Play(0.5);
        // Half a second is about 30 frames at 60 a second, with one to spare on either side.
        Assert.InRange(int.Parse(Told) - counted, 29, 31);
        Up(button);
    }

    [Fact]
    public void A_button_that_can_be_pressed_again_gives_its_word_the_old_edge()
    {
        var node = new Node("Plain") { Extent = new(80, 30) };
        var own = node.Add<Image>();
        var other = new Node("Sign", node).Add<Image>();
        var word = new Node("Text", node).Add<Label>();
        // The white edge is there before the button is added, so it is the one the button must
        // bring back.
        word.EdgeColour = Colour.White;
        var button = node.Add<ShadingButton>();
        Frame();
        var usual = own.Look;
        button.Interactable = false;
        Frame();
        // Without an "Image" of its own it shades itself alone.
        Assert.Equal((false, true), (own.Look == usual, other.Look == usual));
        // Changed while the button is off. Switching it on has to overwrite this black with the
        // earlier white.
        word.EdgeColour = Colour.Black;
        button.Interactable = true;
        Frame();
        Assert.Equal((true, Colour.White), (own.Look == usual, word.EdgeColour));
    }

    [Fact]
    public void A_disabled_button_tells_of_taps()
    {
        Tap("Mute");
        Assert.Equal("いまは押せません", Told);
    }

    [Fact]
    public void While_something_is_dragged_no_button_and_no_back_key_answers()
    {
        var parcel = Find("Parcel");
        var start = parcel.StagePosition;
        Down(start);
        // Set as soon as the finger is down, before anything has moved.
        Assert.True(MyButton.OtherPressed);
        Move(start + new Vector2(40, 20));
        Assert.Equal(start + new Vector2(40, 20), parcel.StagePosition);
        // The finger lifts 20 units beyond the last move, and the parcel must land where it
        // lifted.
        Up(start + new Vector2(60, 20));
        Assert.Equal((start + new Vector2(60, 20), false), (parcel.StagePosition, MyButton.OtherPressed));
        Assert.StartsWith("置きました", Told);
    }

    [Theory]
    [InlineData("hide")]
    [InlineData("lock")]
    [InlineData("leave")]
    public void A_drag_that_is_broken_off_frees_the_buttons(string how)
    {
        var parcel = Find("Parcel");
        Down(parcel.StagePosition);
        if (how == "hide")
            parcel.Active = false;
        else if (how == "lock")
            parcel.Get<Draggable>()!.ableToDrag = false;
        else
            Stage.Focus(false);
        // No frame has passed since the break, so the buttons must be freed at once and not by a
        // later update.
        Assert.False(MyButton.OtherPressed);
        // The finger is still down after the break. It is lifted here so that the tap below begins
        // afresh.
        Up(default);
        Tap("Loud");
        Assert.Equal("押しました", Told);
    }

    /// <summary>
    /// 50 units are enough and 49.9 are not. The longer axis decides, as with (-80, 79), and a tie
    /// such as (60, 60) goes to the vertical. After 0.6 seconds the touch counts as long and the
    /// stroke is lost.
    /// </summary>
    [Theory]
    [InlineData(50, 0, 0.3, "→")]
    [InlineData(-80, 79, 0.3, "←")]
    [InlineData(60, 60, 0.3, "↑")]
    [InlineData(0, -60, 0.3, "↓")]
    [InlineData(49.9f, 0, 0.3, "")]
    [InlineData(80, 0, 0.6, "●")]
    public void A_stroke_has_to_be_long_and_quick(float x, float y, double seconds, string told)
    {
        var start = Find("Page").StagePosition;
        Down(start);
        // Goes a quarter of the way first, 20 units in the slow case, and the touch can still
        // become a long one from there.
        Move(start + new Vector2(x, y) / 4);
        Play(seconds);
        Move(start + new Vector2(x, y));
        // Read before lifting, because the end of a long touch replaces "●" with "○".
        string before = Way;
        Up(start + new Vector2(x, y));
        Assert.Equal(told, before == "●" ? before : Way);
    }

    [Fact]
    public void A_touch_that_stays_tells_its_end_too()
    {
        var start = Find("Page").StagePosition;
        Down(start);
        Play(0.45);
        Assert.Equal("●", Way);
        Up(start);
        Frame();
        Assert.Equal("○", Way);
    }
}
