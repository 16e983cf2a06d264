namespace Engine.Tests.Input;

public class PointerTests : PointerTest
{
    private readonly Listener listener;

    public PointerTests()
    {
        listener = Surface("area", default, new(300)).Add<Listener>();
        listener.Told = Told;
    }

    [Fact]
    public void A_touch_is_down_then_up_then_a_click()
    {
        Down(0);
        Move(6);
        Up(9);
        Assert.Equal(["down", "up", "click"], Told);
    }

    [Fact]
    public void A_drag_begins_after_ten_units_or_at_once()
    {
        Down(0);
        Move(9);
        Move(10);
        Move(20);
        Assert.Equal(["down", "drag begin", "drag", "drag"], Told);
        Up(20);
        Assert.Equal(["up", "click", "drag end"], Told[4..]);

        Told.Clear();
        listener.DragsAtOnce = true;
        Down(0);
        Move(1);
        Assert.Equal("drag begin", Told[1]);
    }

    /// <summary>The second click of a double one, and all that follow as quickly, mean what the first has taken away.</summary>
    [Theory]
    [InlineData(false, 0.2, "door")]
    [InlineData(false, 0.5, "door", "below")]
    [InlineData(true, 0.6, "door")]
    [InlineData(true, 0.9, "door", "below")]
    public void Whoever_clicks_on_in_one_place_means_what_lay_there(bool isFinal, double pause, params string[] heard)
    {
        var below = Button("below");
        (below.Final, below.OpacityOff) = (isFinal, 0.5f);
        var door = Button("door");
        door.Click.Add(door.Node.Destroy);
        Tap(0);
        Pause(pause);
        // Nothing looks ready that doesn't answer.
        Assert.Equal(isFinal && heard.Length < 2 ? 0.5f : 1, below.Node.Opacity);
        Tap(0);
        Assert.Equal(heard, Told);
    }

    [Fact]
    public void A_double_click_that_begins_before_a_button_hears_is_over_before_it_does()
    {
        Button("below").Final = true;
        var door = Button("door");
        door.Click.Add(door.Node.Destroy);
        Tap(0);
        Pause(0.7);
        Tap(0);
        Pause(0.2);
        Tap(0);
        Assert.Equal(["door"], Told);
        Pause(0.5);
        Tap(0);
        Assert.Equal(["door", "below"], Told);
    }

    [Fact]
    public void Whoever_clicks_on_and_on_is_heard_by_every_button()
    {
        Button("below").Final = true;
        var door = Button("door");
        door.Click.Add(door.Node.Destroy);
        for (int i = 0; i < 5; i++)
        {
            Tap(0);
            Pause(0.3);
        }
        Assert.Equal(["door", "below"], Told);
    }

    /// <summary>Nobody's clicks fall on the frames.</summary>
    [Fact]
    public void Whoever_clicks_calmly_means_each_click()
    {
        Button("arrow");
        int clicks = 0;
        const double frame = 1.0 / 30;
        for (double next = 0; clicks < 10; next -= frame)
        {
            if (next < frame)
            {
                Time.Advance(next);
                Stage.Pointer.Down(default);
                Stage.Pointer.Up(default);
                Time.Advance(frame - next);
                next += 0.42;
                clicks++;
            }
            else
            {
                Time.Advance(frame);
            }
            Stage.Frame();
        }
        Frame();
        Assert.Equal(10, Told.Count);
    }

    [Theory]
    [InlineData(false, 0.2, 3, 1)]
    [InlineData(true, 0.2, 3, 3)]
    [InlineData(false, 0.5, 3, 3)]
    // After a triple one he is in a hurry: the fourth and the fifth count.
    [InlineData(false, 0.2, 5, 3)]
    public void A_double_click_is_one_click_except_where_each_counts(bool eachClick, double pause, int clicks, int heard)
    {
        Button("door").EachClick = eachClick;
        for (int i = 0; i < clicks; i++)
        {
            Tap(0);
            Pause(pause);
        }
        Assert.Equal(heard, Told.Count);
    }

    /// <summary>A scene takes its time to be built: whoever double-clicks meanwhile has not seen it yet.</summary>
    [Fact]
    public void A_double_click_stays_one_however_long_the_frames_take()
    {
        Button("below");
        var door = Button("door");
        door.Click.Add(door.Node.Destroy);
        Tap(0);
        Frame(0.3);
        Stage.Pointer.Down(default);
        Frame(0.3);
        Up(0);
        Assert.Equal(["door"], Told);
    }

    /// <summary>An arrow goes with the last page: whoever has turned pages quickly doesn't mean what he finds under it.</summary>
    [Theory]
    [InlineData(8, 0.3)]
    // Or until something quite different may have come, such as a story after a battle's results.
    [InlineData(10, 0)]
    public void Whoever_counts_on_past_the_end_presses_nothing_until_he_pauses(int clicks, double pause)
    {
        Button("below");
        var arrow = Button("arrow");
        arrow.EachClick = true;
        arrow.Click.Add(() => arrow.Node.Active = Told.Count < 2);
        for (int i = 0; i < clicks; i++)
        {
            Tap(0);
            Pause(0.2);
        }
        Assert.Equal(["arrow", "arrow"], Told);
        Pause(pause);
        Tap(0);
        Assert.Equal(["arrow", "arrow", "below"], Told);
    }

    /// <summary>Whoever has just opened a list by a click may move it at once.</summary>
    [Fact]
    public void A_drag_right_after_a_click_is_meant_for_what_lies_there_now()
    {
        var door = Button("door");
        door.Click.Add(door.Node.Destroy);
        Tap(0);
        Down(0);
        Assert.Equal(["door"], Told);
        Move(20);
        Up(20);
        Assert.Equal(["door", "down", "drag begin", "drag", "up", "click", "drag end"], Told);
    }

    /// <summary>A window that tells of something as long as it is held opens right after a click, too.</summary>
    [Fact]
    public void Whoever_holds_on_means_what_lies_there_now()
    {
        var door = Button("door");
        door.Click.Add(door.Node.Destroy);
        Tap(0);
        Down(0);
        Pause(0.3);
        Assert.Equal(["door"], Told);
        Pause(0.2);
        Assert.Equal(["door", "down"], Told);
        Up(0);
        Assert.Equal(["door", "down", "up", "click"], Told);
    }

    /// <summary>One stroke after the other moves a list, whatever comes under the pointer meanwhile.</summary>
    [Fact]
    public void Strokes_may_follow_each_other_quickly()
    {
        for (int i = 0; i < 2; i++)
        {
            Down(0);
            Move(20);
            Up(20);
        }
        Assert.Equal(2, Told.Count("drag begin".Equals));
    }

    [Fact]
    public void Every_phase_lasts_a_frame_even_when_all_came_at_once()
    {
        Stage.Pointer.Down(default);
        Stage.Pointer.Move(new(5, 0));
        Stage.Pointer.Up(default);
        var phases = new List<TouchPhase>();
        for (int i = 0; i < 4; i++)
        {
            Frame();
            phases.Add(Stage.Pointer.Phase);
        }
        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.None, TouchPhase.None], phases);
    }

    [Fact]
    public void The_wheel_stands_for_a_pinch()
    {
        Stage.Pointer.Wheel(1);
        Stage.Pointer.Wheel(0.5f);
        Frame();
        Assert.Equal(1.5f, Stage.Pointer.Pinch);
        Frame();
        Assert.Equal(0, Stage.Pointer.Pinch);
    }

    [Fact]
    public void A_touch_whose_end_is_lost_is_no_click()
    {
        Down(0);
        Stage.Pointer.Cancel();
        Up(0);
        Assert.Equal(["down", "up"], Told);
    }

    /// <summary>A window shrinks while it closes, and no hand is quite still.</summary>
    [Fact]
    public void Whoever_clicks_on_beside_what_shrinks_away_presses_nothing_behind_it()
    {
        Button("below");
        var door = Button("door");
        door.Click.Add(() => door.Node.Width = 4);
        Tap(0);
        Tap(5);
        Assert.Equal(["door"], Told);
    }

    /// <summary>Lies over the listener and says its name when it is clicked.</summary>
    private Button Button(string name)
    {
        var button = Surface(name, default, new(300)).Add<Button>();
        button.Click.Add(() => Told.Add(name));
        return button;
    }

    private sealed class Listener : Component, IPressable, IClickable, IDraggable
    {
        public List<string> Told = [];

        public bool DragsAtOnce { get; set; }

        public void OnPointerDown(PointerEvent pointer) => Told.Add("down");

        public void OnPointerUp(PointerEvent pointer) => Told.Add("up");

        public void OnClick(PointerEvent pointer) => Told.Add("click");

        public void OnDragPossible(PointerEvent pointer) => pointer.DragsAtOnce = DragsAtOnce;

        public void OnDragBegin(PointerEvent pointer) => Told.Add("drag begin");

        public void OnDrag(PointerEvent pointer) => Told.Add("drag");

        public void OnDragEnd(PointerEvent pointer) => Told.Add("drag end");
    }
}
