/*
 * Checks the paged guide dialog: strokes, arrows and the wheel turn its pages, and the footer, the
 * arrows and the position of the content must agree. The constructor opens a dialog of three pages
 * for each test. Turning takes time, so a test plays half a second before it reads the page, or
 * leaves that out on purpose to act during a turn.
 */
using System.Numerics;
using Engine;
using Orvane.SceneController;
using Scenes.Shared;

namespace Client.Tests.ui;

public class TutorialDialogTests : GameTest
{
    /// <summary>
    /// The first and the last page share a picture, so pages cannot be told apart by its name.
    /// </summary>
    private static readonly string[] pictures = ["tips_0001", "tips_0025", "tips_0001"];

    public TutorialDialogTests()
    {
        var dialog = Dialogs.New<TutorialDialog>();
        dialog.Initialize("手引き", pictures, isFullPath: false);
        DialogManager.Open(dialog);
        Play(0.5);
    }

    /// <param name="strokes">Units to the side, each with a pause after it.</param>
    [Theory]
    [InlineData("1/3", false, true)]
    [InlineData("1/3", false, true, -72)]
    [InlineData("2/3", true, true, -74)]
    [InlineData("3/3", true, false, -74, -74, -74)]
    [InlineData("1/3", false, true, -74, 74, 74)]
    public void A_stroke_of_more_than_a_tenth_turns_the_page(string footer, bool hasLeft, bool hasRight, params int[] strokes)
    {
        // A page is 720 wide, so a tenth is 72: a stroke of 72 leaves the page and one of 74 turns
        // it. Strokes past either end change nothing, as the third of three to the left and the
        // second of two to the right show.
        foreach (int stroke in strokes)
            Stroke(stroke);

        Assert.Equal((footer, hasLeft, hasRight), (Find("PageText").Get<Label>()!.Text, IsShown("LeftArrow"), IsShown("RightArrow")));
        float page = Find("View").Width;
        // The footer's first digit gives the page: "3/3" means two pages to the left, which is
        // -1440.
        Assert.Equal(-page * (footer[0] - '1'), Find("View").Find("Content")!.Position.X, 0.5f);
    }

    [Fact]
    public void A_tap_while_a_page_turns_skips_none()
    {
        // No time passes between the two taps, so the second falls into the turn and is dropped.
        Tap("RightArrow");
        Tap("RightArrow");
        Play(0.5);
        Assert.Equal("2/3", Find("PageText").Get<Label>()!.Text);
    }

    [Theory]
    [InlineData("2/3", -1)]
    [InlineData("1/3", -1, 1)]
    [InlineData("1/3", 1)]
    public void A_notch_of_the_wheel_turns_the_page(string footer, params int[] notches)
    {
        // A notch of -1 goes forward and one of 1 goes back; on the first page going back does
        // nothing.
        foreach (int notch in notches)
        {
            Stage.Pointer.Wheel(notch);
            Play(0.5);
        }

        Assert.Equal(footer, Find("PageText").Get<Label>()!.Text);
        Assert.Equal(-Find("View").Width * (footer[0] - '1'), Find("View").Find("Content")!.Position.X, 0.5f);
    }

    [Fact]
    public void New_pages_begin_with_the_first_even_while_an_old_one_turns()
    {
        var pages = Stage.Root.GetBelow<TutorialScrollRect>()!;
        Tap("RightArrow");
        // Taken before Clear empties the list, since both new pages are copied from it.
        var page = pages.Content[0];
        pages.Clear();
        pages.Initialize([page.Copy(pages.Content).Get<TutorialListItem>()!, page.Copy(pages.Content).Get<TutorialListItem>()!]);
        // Read without a frame in between: the turn that was under way must not carry the new
        // pages along.
        Assert.Equal((0, "1/2"), (pages.Content.Position.X, Find("PageText").Get<Label>()!.Text));

        // The row lays the pages out and the list reckons how far to move, so both need the same
        // spacing. One step is then 720 + 20 = 740.
        pages.cellSpacingWidth = pages.Content.Get<Row>()!.Spacing = 20;
        Pause();
        Tap("RightArrow");
        Play(0.5);
        Assert.Equal((-740, "2/2"), (pages.Content.Position.X, Find("PageText").Get<Label>()!.Text));
    }

    [Fact]
    public void The_seal_at_its_corner_closes_it()
    {
        Tap("CloseButton");
        Play(0.5);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    /// <summary>
    /// Draws the pointer sideways, with a frame after each step so that each is seen. For -74 it
    /// goes from 0 to -12 and on to -86, and the page follows only the last 74.
    /// </summary>
    private void Stroke(float way)
    {
        Stage.Pointer.Down(Vector2.Zero);
        Frame();
        // The page follows from where the pointer has gone far enough for a drag.
        var begin = new Vector2(12 * Math.Sign(way), 0);
        Stage.Pointer.Move(begin);
        Frame();
        Stage.Pointer.Move(begin + new Vector2(way, 0));
        Frame();
        Stage.Pointer.Up(begin + new Vector2(way, 0));
        Play(0.5);
    }
}
