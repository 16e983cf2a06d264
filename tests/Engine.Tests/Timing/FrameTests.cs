/*
 * Pins down the order of work within a frame and how the stage's clock and timers behave.
 * Components, a routine, timers, a pointer and a display write their names into one shared list,
 * which the tests compare with the expected order. Time moves just as far as a test says, through
 * Frame with its seconds or through Time.Advance before Stage.Frame.
 */
namespace Engine.Tests.Timing;

public class FrameTests : StageTest
{
    private readonly List<string> order = [];

    private sealed class Recorder : Component
    {
        /// <summary>
        /// Replaced by the test's list right after Add. That is early enough, because OnStarted
        /// runs in the next frame and not inside Add.
        /// </summary>
        public List<string> Order = [];

        protected override void OnStarted() => Order.Add("start");

        protected override void OnUpdate() => Order.Add("update");

        protected override void OnLateUpdate()
        {
            Order.Add("late update");
            // One newcomer is enough; without this check each frame would make another.
            if (Node.ChildCount == 0)
                new Node("newcomer", Node).Add<Newcomer>().Order = Order;
        }

        protected override void OnDestroyed() => Order.Add("destruction");
    }

    private sealed class Newcomer : Component
    {
        public List<string> Order = [];

        protected override void OnStarted() => Order.Add("start of what is new");
    }

    private sealed class Screen(List<string> order) : IDisplay
    {
        public void Show(Stage stage) => order.Add("drawing");
    }

    [Fact]
    public void A_frame_runs_in_its_fixed_order()
    {
        var node = new Node("a");
        var recorder = node.Add<Recorder>();
        recorder.Order = order;
        var button = new Node("button") { Extent = new(50) };
        button.Add<Image>();
        button.Add<Button>().Click.Add(() => order.Add("pointer"));
        recorder.StartRoutine(Steps());
        Stage.Timers.NextFrame(() => order.Add("next-frame call"));
        // A click needs a press and a release, so the press goes into the first frame and the
        // release into the measured one.
        Stage.Pointer.Down(default);
        // This frame uses up the starts and the routine's first wait, so that the list can be
        // cleared and the next frame shows the regular order alone.
        Stage.Frame();
        order.Clear();

        Stage.Post(() => order.Add("message"));
        Stage.Pointer.Up(default);
        Stage.Timers.NextFrame(() => order.Add("next-frame call"));
        // Asked for before the frame, yet carried out at its end: the recorder still gets its
        // update and late update, and the routine its last step.
        node.Destroy();
        Time.Advance(0.1);
        Stage.Frame(new Screen(order));

        Assert.Equal(
            ["message", "pointer", "next-frame call", "routine", "update", "late update", "drawing", "end of frame", "destruction"],
            order
        );

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Frame;
            yield return Wait.Frame;
            order.Add("routine");
            yield return Wait.EndOfFrame;
            order.Add("end of frame");
        }
    }

    [Fact]
    public void What_is_made_during_updates_starts_in_the_same_frame()
    {
        new Node("a").Add<Recorder>().Order = order;
        Stage.Frame();
        Assert.Equal(["start", "update", "late update", "start of what is new"], order);
    }

    [Fact]
    public void Game_time_is_scaled_and_real_time_is_not()
    {
        bool game = false;
        bool real = false;
        Stage.Clock.Scale = 0;
        Stage.Timers.Delay(0.1, () => game = true);
        Stage.Timers.Delay(0.1, () => real = true, realTime: true);
        Frame(0.2);
        Assert.True(real && !game);

        // At half speed 0.1 s counts as 0.05, which is not enough for the delay of 0.1. The next
        // 0.11 s add 0.055 and bring it to 0.105.
        Stage.Clock.Scale = 0.5f;
        Frame(0.1);
        Assert.False(game);
        Frame(0.11);
        Assert.True(game);
    }

    [Fact]
    public void A_long_frame_is_cut_so_that_nothing_jumps()
    {
        Frame(60);
        // Both the game's step and the real one are limited to a third of a second.
        Assert.Equal((1 / 3f, 1 / 3f), (Stage.Clock.Step, Stage.Clock.RealStep));
    }

    [Fact]
    public void Next_frame_calls_run_in_order_and_one_added_meanwhile_waits()
    {
        Stage.Timers.NextFrame(() =>
        {
            order.Add("first");
            // Added while the calls are running, so it has to wait for the next frame; otherwise a
            // call that renews itself would never let the frame end.
            Stage.Timers.NextFrame(() => order.Add("added meanwhile"));
        });
        Stage.Timers.NextFrame(() => order.Add("second"));
        Frame();
        Assert.Equal(["first", "second"], order);
        Frame();
        Assert.Equal("added meanwhile", order[^1]);
    }

    [Fact]
    public void A_failing_component_is_logged_and_the_others_go_on()
    {
        Stage.Timers.NextFrame(() => throw new InvalidOperationException("broken"));
        Stage.Timers.NextFrame(() => order.Add("went on"));
        Frame();
        Assert.Equal(["went on"], order);
        Expect("broken");
    }
}
