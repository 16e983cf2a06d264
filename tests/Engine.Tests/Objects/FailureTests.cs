/*
 * Lets updates, drawings, layouts, routines and listeners throw, or end themselves again while
 * they are ending, and checks that the rest carries on. The small components at the end of the
 * class each misbehave in one callback. Expect takes one entry out of the log for each text, and
 * the base class fails the test in Dispose if any entry is left. So an Expect proves that a
 * failure was logged and also that it was logged no more often than listed.
 */
namespace Engine.Tests.Objects;

/// <summary>Nothing that a screen does may end the program: what fails is logged with its object's name, and the frame goes on.</summary>
public class FailureTests : StageTest
{
    private readonly PictureDisplay display = new(71, 40);

    [Fact]
    public void What_fails_in_every_frame_is_logged_once_and_costs_only_itself()
    {
        Add<FailingUpdate>("updates");
        Add<FailingDrawing>("draws");
        Add<FailingLayout>("lays out");
        Add<Image>("neighbour").Colour = Colour.White;
        // Three frames give each component three chances to fail, yet only one entry each may
        // remain for Expect to take.
        for (int i = 0; i < 3; i++)
        {
            Time.Advance(0.02);
            Stage.Frame(display);
        }
        // The white neighbour was added last, and the pixel lies in the middle of the 71 by 40
        // picture, so the failures before it didn't stop the drawing.
        Assert.Equal(SkiaSharp.SKColors.White, display.PixelAt(35, 20));
        // These are the names of the nodes. The exceptions say "update", "drawing" and "layout",
        // so the names must have been added by the log entry.
        Expect("updates", "draws", "lays out");
    }

    [Fact]
    public void A_routine_may_fail_at_its_end_and_wait_for_none()
    {
        var owner = Add<TapArea>("owner");
        bool hasWaited = false;
        owner.StartRoutine(FailAtEnd());
        owner.StartRoutine(WaitForNone());
        Frame();
        Frame();
        Assert.True(hasWaited);
        // The first routine still waits for its 9 seconds inside the try. Hiding its owner ends it
        // there, which runs the finally block and its exception.
        owner.Node.Active = false;
        Expect("owner");

        static IEnumerator<Wait> FailAtEnd()
        {
            try
            {
                yield return Wait.Seconds(9);
            }
            finally
            {
                throw new InvalidOperationException("at the end");
            }
        }

        IEnumerator<Wait> WaitForNone()
        {
            yield return (Routine)null!;
            hasWaited = true;
        }
    }

    [Fact]
    public void A_failing_listener_does_not_silence_the_next()
    {
        var heard = new List<string>();
        var tap = new UiEvent();
        tap.Add(() => throw new InvalidOperationException("first"));
        tap.Add(() => heard.Add("second"));
        tap.Invoke();
        Assert.Equal(["second"], heard);
        Expect("first");
    }

    [Fact]
    public void Layouts_that_follow_each_other_are_stopped_and_named()
    {
        var node = new Node("restless");
        new Node("child", node) { Extent = new(20) };
        // Both columns fit the height of the same node, but only the second is given a padding of
        // 5, so they can't agree on one height.
        var (grid, column) = (node.Add<Column>(), node.Add<Column>());
        (grid.Fit, column.Fit) = (Fit.Height, Fit.Height);
        column.Spacing = column.Padding.X + 5;
        column.Padding = new(5);
        // No frame is played here: reading the size has to run the layouts and still return.
        _ = node.Size;
        Expect("restless", "restless");
    }

    [Fact]
    public void Who_ends_may_ask_for_the_end_again()
    {
        var parent = new Node("parent");
        new Node("child", parent).Add<Ender>();
        // Ender asks for the end of its node and of the parent while both are already ending, so
        // DestroyNow is entered again from within itself.
        parent.DestroyNow();
        Assert.True(parent == null);

        Tween? tween = null;
        int ends = 0;
        // The variable is filled only when Start returns, so the setter relies on its first call
        // coming later, in a frame. It then finishes the tween from inside the tween's own step,
        // and Then must still run just once.
        tween = Tween.Number(0, 1, 1, _ => tween!.Finish()).Then(() => ends++).Start();
        Frame();
        Frame();
        Assert.Equal((true, 1), (tween.IsDone, ends));
    }

    [Fact]
    public void A_routine_that_begins_while_its_component_ends_is_no_more()
    {
        var ender = new Node("stays").Add<LateStarter>();
        ender.Destroy();
        Frame();
        Frame();
        Assert.Equal(0, ender.Steps);
    }

    private static T Add<T>(string name)
        where T : Component, new() => new Node(name) { Extent = new(100) }.Add<T>();

    private sealed class FailingUpdate : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException("update");
    }

    private sealed class FailingDrawing : Graphic
    {
        protected override void Draw(Painter painter) => throw new InvalidOperationException("drawing");
    }

    private sealed class FailingLayout : LayoutGroup
    {
        protected override System.Numerics.Vector2 Arrange(List<Node> children, System.Numerics.Vector2 room) =>
            throw new InvalidOperationException("layout");
    }

    private sealed class Ender : Component
    {
        protected override void OnDestroyed()
        {
            Node.DestroyNow();
            Node.Parent!.DestroyNow();
        }
    }

    private sealed class LateStarter : Component
    {
        public int Steps { get; private set; }

        protected override void OnDestroyed() => StartRoutine(Count());

        private IEnumerator<Wait> Count()
        {
            while (true)
            {
                yield return Wait.Frame;
                // Counting comes after the wait, so Steps stays 0 unless the routine is resumed in
                // a later frame.
                Steps++;
            }
        }
    }
}
