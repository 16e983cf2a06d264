/*
 * Checks a scroll view by dragging, throwing, wheeling and setting it from code. The constructor
 * builds a 100 by 100 view from a template, with content 400 high, so there are 300 units to
 * scroll. xUnit makes a new instance for each case, so no test sees what another has scrolled or
 * told. The tests act through the pointer, whose helpers run a frame themselves, then read how far
 * the content has moved and what the listener wrote into Told.
 */
using System.Numerics;

namespace Engine.Tests.Input;

public class ScrollViewTests : PointerTest
{
    private readonly ScrollView view;
    private readonly Node content;

    public ScrollViewTests()
    {
        Write(
            "List.txt",
            """
            ScrollView List size=100,100
                Node Content size=100,400 top=0 pivot=0.5,1
                ScrollBar Bar right=0 top=0 bottom=0 width=6
                    Panel Thumb fill-parent=0
            """
        );
        view = Stage.Assets.Template("List").Create().Get<ScrollView>()!;
        content = view.Content;
        // Writes down the normalized height, which is 1 at the beginning and 0 at the end. The
        // first frame below must tell nothing, as the tests compare Told without clearing it.
        view.Change.Add(place => Told.Add($"{place.Y:0.##}"));
        Frame();
    }

    /// <summary>
    /// The content hangs by its top edge and y runs upwards, so this goes from 0 at the beginning
    /// to 400 - 100 = 300 at the end.
    /// </summary>
    private float Scrolled => content.Position.Y;

    private void Settle()
    {
        // Long enough for a throw or a spring to come to rest; a place read earlier could still be
        // on the move.
        for (int i = 0; i < 300; i++)
            Frame();
    }

    [Fact]
    public void It_is_dragged_along_its_own_axis_and_its_buttons_let_go()
    {
        // The content's middle lies 150 below the stage's, so 150 up puts the button right under
        // the pointer at 0,0.
        var button = Surface("button", new(0, 150), new(80), content).Add<Button>();
        button.Click.Add(() => Told.Add("click"));
        // A throw would carry the content on after the release and spoil the exact 50.
        view.Throws = false;
        Down(0, 0);
        Assert.True(button.IsHeld);
        Move(5, 12);
        Assert.False(button.IsHeld);
        Move(30, 62);
        Up(30, 62);
        // The drag begins at y 12, beyond the ten units a click may wander, and counts from there:
        // 62 - 12 = 50. The way across is dropped. That is 1 - 50/300 = 0.83 for the listener.
        Assert.Equal(new Vector2(0, 50), content.Position);
        Assert.Equal(["0.83"], Told);
        Settle();
        Assert.Equal(50, Scrolled);
        Assert.Single(Told);
    }

    [Fact]
    public void A_throw_runs_on_until_it_is_caught_or_spent()
    {
        Down(0, 0);
        for (int y = 12; y <= 60; y += 8)
            Move(0, y);
        Up(0, 60);
        float released = Scrolled;
        Frame();
        Frame();
        Assert.True(Scrolled > released + 5);
        Down(0, 0);
        // Down has already run a frame, so this is the place where the touch stopped it.
        float caught = Scrolled;
        Frame();
        Assert.Equal(caught, Scrolled);
        Up(0, 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Beyond_an_end_it_gives_way_and_springs_back_or_stops(bool elastic)
    {
        view.Elastic = elastic;
        Down(0, 40);
        Move(0, 20);
        Move(0, -60);
        // The pointer pulls 80 beyond the beginning. An elastic view follows only part of the way,
        // a stiff one hardly or not at all.
        Assert.Equal(elastic, Scrolled < -5);
        Assert.True(Scrolled > -60);
        Up(0, -60);
        Settle();
        Assert.Equal(0, Scrolled, 0.01f);
    }

    [Fact]
    public void The_wheel_scrolls_as_far_as_there_is_something()
    {
        // The wheel goes to what lies under the pointer, so the pointer must be over the view
        // first.
        Stage.Pointer.Move(default);
        Stage.Pointer.Wheel(-1);
        Frame();
        Assert.Equal(view.WheelStep, Scrolled);
        Stage.Pointer.Wheel(-99);
        Frame();
        Assert.Equal(300, Scrolled);
        Assert.Equal(0, view.NormalizedPosition.Y);
    }

    [Fact]
    public void Code_can_place_it_and_content_that_fits_stays_at_its_beginning()
    {
        view.NormalizedPosition = new(0, 0.5f);
        Assert.Equal(150, Scrolled);
        Frame();
        Frame();
        Assert.Equal(["0.5"], Told);

        content.Height = 60;
        Settle();
        // Content of 60 in a view of 100 leaves nothing to scroll: the place returns to 0, the
        // normalized one reads 1 and the bar hides.
        Assert.Equal((0f, 1f), (MathF.Round(Scrolled, 1), view.NormalizedPosition.Y));
        Assert.False(view.VerticalBar!.Node.Active);
    }

    [Fact]
    public void The_bar_shows_the_part_in_view_and_moves_it()
    {
        var thumb = view.VerticalBar!.Thumb;
        // A quarter of the content is in view, so the thumb takes 25 of the bar's 100, and its
        // middle starts at 50 - 12.5 = 37.5.
        Assert.Equal((25f, 37.5f), (thumb.Height, thumb.StagePosition.Y));
        Down(47, 37);
        // The thumb has 75 units to travel for 300 of content. These 77 take it to the end, where
        // it is held.
        Move(47, -40);
        Up(47, -40);
        Assert.Equal(300, Scrolled, 0.01f);
        Assert.Equal(-37.5f, thumb.StagePosition.Y, 0.01f);
    }

    [Fact]
    public void Running_on_it_allocates_nothing()
    {
        // The listener formats a string at each change, which would be counted below.
        view.Change.Clear();
        view.Velocity = new(0, 100);
        // Lets whatever is allocated only at the first run happen before the count begins.
        for (int i = 0; i < 20; i++)
            Frame();
        long before = GC.GetAllocatedBytesForCurrentThread();
        float from = Scrolled;
        for (int i = 0; i < 20; i++)
            Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(Scrolled > from);
    }

    [Fact]
    public void The_bar_can_be_read_and_set()
    {
        var bar = view.VerticalBar!;
        Assert.Equal((1f, 0.25f), (bar.Value, bar.Share));
        bar.Change.Add(value => Told.Add($"bar {value:0.##}"));
        bar.Value = 0.5f;
        Assert.Equal((150f, 0.5f), (Scrolled, bar.Value));
        Frame();
        Assert.Equal(["bar 0.5", "0.5"], Told);
    }

    [Fact]
    public void A_drag_across_goes_to_the_view_outside()
    {
        Write(
            "Inner.txt",
            """
            ScrollView Inner size=100,50 horizontal=yes vertical=no
                Node Content size=300,50 left=0 pivot=0,0.5
            """
        );
        var inner = Stage.Assets.Template("Inner").Create(content).Get<ScrollView>()!;
        inner.Node.Position = new(0, 150);
        view.Throws = inner.Throws = false;
        Down(0, 0);
        Move(3, 12);
        Move(40, 42);
        Up(40, 42);
        // Mostly upwards, so the outer view takes it: 42 - 12 = 30. The inner one lies 30 higher
        // from now on, hence the next touch at y 30.
        Assert.Equal((30f, 0f), (Scrolled, inner.NormalizedPosition.X));
        Down(0, 30);
        Move(-12, 27);
        Move(-62, 0);
        Up(-62, 0);
        // Mostly sideways, so the inner view takes it: 50 of its 300 - 100 = 200 is 0.25.
        Assert.Equal((30f, 0.25f), (Scrolled, inner.NormalizedPosition.X));
        Stage.Pointer.Move(new(0, 30));
        Stage.Pointer.Wheel(-1);
        Frame();
        // The pointer is over the inner view, which doesn't scroll up and down, so the wheel
        // reaches the outer one.
        Assert.Equal(30 + view.WheelStep, Scrolled);
    }
}
