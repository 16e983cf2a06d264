/*
 * Drives the scrolling sample as a player would, with strokes, wheel and taps, and checks its
 * pages, zoom, dropdown and message box. The constructor shows the sample and lets one frame pass
 * before it looks anything up. Each test then finds its widget by node name or type and reads its
 * state once the motion has had time to end.
 */
using System.Numerics;
using Engine;
using Orvane.Tools;
using Orvane.UI;
using Scenes.Shared;

namespace Client.Tests.ui.widgets;

public class ScrollingTests : GameTest
{
    private readonly CarouselScrollView pages;

    public ScrollingTests()
    {
        new ScrollingSample().Show(Stage);
        Frame();
        pages = Find("Pages").Get<CarouselScrollView>()!;
    }

    /// <summary>
    /// Moves in four steps with a frame after each, so that the view sees a drag and not a jump:
    /// -200 passes -50, -100 and -150. The half second at the end lets the page settle. A negative
    /// x leads to the next page.
    /// </summary>
    private void Stroke(float x)
    {
        var start = pages.Node.StagePosition;
        Stage.Pointer.Down(start);
        Frame();
        for (int step = 1; step <= 4; step++)
        {
            Stage.Pointer.Move(start + new Vector2(x * step / 4, 0));
            Frame();
        }
        Stage.Pointer.Up(start + new Vector2(x, 0));
        Play(0.5);
    }

    [Fact]
    public void A_stroke_turns_the_page_as_far_as_there_are_some()
    {
        Stroke(30);
        Assert.Equal((1, true), (pages.page, IsShown("OneText")));
        Stroke(-200);
        Assert.Equal((2, true, false), (pages.page, IsShown("TwoText"), IsShown("OneText")));
        Assert.True(Find("Dot2").Get<Toggle>()!.IsOn);
        // Too short to turn the page, which swings back.
        Stroke(-20);
        Assert.Equal(2, pages.page);
        Stroke(-200);
        // There is no page after the third: the number stays and the content returns to its place.
        Stroke(-200);
        Assert.Equal(3, pages.page);
        Assert.Equal(0, pages.Content.Position.X, 0.5f);
        Stroke(200);
        Assert.Equal(2, pages.page);
        // Whoever thinks better of it on the way is not held to the first direction.
        pages.TweenOutScrollContent(tweenToRight: false);
        pages.TweenOutScrollContent(tweenToRight: true);
        Play(0.5);
        // Both calls came on page 2 with no frame between them. The later one counts, so it ends
        // on 1, and the view is enabled again.
        Assert.Equal((1, true), (pages.page, pages.Enabled));
    }

    [Fact]
    public void The_wheel_enlarges_between_the_limits_and_leaves_no_gap()
    {
        var zoom = Find("Zoom").Get<PinchEventHandler>()!;
        Stage.Pointer.Move(zoom.Node.StagePosition);
        Stage.Pointer.Wheel(5);
        Frame();
        // Five notches add 0.5, so one is worth 0.1. The 99 notches either way run into the limits
        // 3 and 1.
        Assert.Equal(1.5f, zoom.Content.Scale.X, 0.001f);
        Stage.Pointer.Wheel(99);
        Frame();
        Assert.Equal(3, zoom.Content.Scale.X);
        // Scrolled into a corner while enlarged: shrinking must bring the content back to the
        // middle, or a gap would show.
        zoom.NormalizedPosition = Vector2.One;
        Stage.Pointer.Wheel(-99);
        Frame();
        Assert.Equal(1, zoom.Content.Scale.X);
        Assert.Equal(0, zoom.Content.LocalPosition.Length(), 0.01f);
    }

    [Fact]
    public void A_choice_opens_where_it_stands_and_closes_when_it_is_made()
    {
        var told = new List<int>();
        var choice = Stage.Root.GetBelow<Dropdown>()!;
        choice.onValueChanged.Add(told.Add);
        // Setting the value from code tells the listeners too, hence the 6 ahead of the 5 in told.
        choice.value = 6;
        Tap("Choice");
        Play(0.1);
        var list = choice.Node.GetBelow<DRVDropdownScroll>()!.Get<ScrollView>()!;
        // The list opens scrolled to the current choice, which for value 6 is the end where the
        // position is 0.
        Assert.Equal(0, list.NormalizedPosition.Y, 0.01f);

        Tap(list.Content[5].StagePosition);
        Frame();
        Assert.Equal([6, 5], told);
        Assert.Equal("闘技場", Find("CaptionText").Get<Label>()!.Text);
        Assert.True(choice.Node.GetBelow<DRVDropdownScroll>() == null);
    }

    [Fact]
    public void A_tap_finishes_the_message_and_the_next_goes_on()
    {
        var text = Find("Message").Get<Label>()!;
        string first = text.Text;
        Play(0.1);
        // Null means that the whole text is shown; it counts as 0 here, so a message already
        // finished fails the range.
        Assert.InRange(text.ShownCharacters ?? 0, 5, 9);
        Tap("Next");
        Assert.Equal((first, null), (text.Text, text.ShownCharacters));
        Pause();
        Tap("Next");
        Assert.NotEqual(first, text.Text);
        Play(2);
        Assert.Null(text.ShownCharacters);
    }

    /// <summary>
    /// In both cases no typing is under way, once for lack of letters and once because it was
    /// broken off. A single click must then go on instead of being spent on finishing the text.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("夜の図書館へようこそ。", true)]
    public void What_is_typed_no_further_waits_for_nothing(string message, bool breaksOff)
    {
        var messager = Stage.Root.GetBelow<Messager>()!;
        int went = 0;
        messager.Initialize(() => went++);
        messager.Tell(message);
        if (breaksOff)
        {
            Play(0.05);
            messager.DisposeIEnumerator();
            Play(0.5);
            // Half a second after the break the count still stands where 0.05 s had brought it.
            Assert.InRange(Find("Message").Get<Label>()!.ShownCharacters!.Value, 2, 6);
        }
        messager.OnClick();
        Assert.Equal(1, went);
    }
}
