/*
 * Follows components through creation, showing, hiding, moving, pausing and destruction, mostly by
 * comparing the exact list of callbacks that Probe writes down. Creation and enabling happen
 * inside the call that shows a node, while start and update wait for the next Frame. Destroy
 * likewise takes effect only when a frame is played. The tests therefore check the list both
 * before and after Frame, and often clear it first to leave the setup out.
 */
namespace Engine.Tests.Objects;

public class LifecycleTests : StageTest
{
    /// <summary>
    /// The list is static and outlives a test, while the test class is built anew for each one, so
    /// it has to be emptied here.
    /// </summary>
    public LifecycleTests() => Probe.Moments.Clear();

    [Fact]
    public void A_shown_object_is_created_in_the_call_and_started_before_its_first_update()
    {
        new Node("a").Add<Probe>();
        Assert.Equal(["a created", "a enabled"], Probe.Moments);

        Frame();
        Assert.Equal(["a created", "a enabled", "a started", "a update"], Probe.Moments);
    }

    [Fact]
    public void An_object_that_starts_hidden_is_created_when_it_is_first_shown()
    {
        var hidden = new Node("a") { Active = false };
        hidden.Add<Probe>();
        Frame();
        Assert.Empty(Probe.Moments);

        hidden.Active = true;
        Assert.Equal(["a created", "a enabled"], Probe.Moments);
    }

    [Fact]
    public void Hiding_an_ancestor_disables_and_showing_it_enables_again_without_a_second_start()
    {
        var parent = new Node("parent");
        new Node("a", parent).Add<Probe>();
        Frame();
        Probe.Moments.Clear();

        parent.Active = false;
        Frame();
        parent.Active = true;
        Frame();
        // Hiding gives one entry and the hidden frame none. Showing again enables without a second
        // "created" or "started", and the last frame brings the only update.
        Assert.Equal(["a disabled", "a enabled", "a update"], Probe.Moments);
    }

    [Fact]
    public void Moving_between_shown_parents_is_no_moment_and_moving_out_of_a_hidden_one_shows()
    {
        var first = new Node("first");
        var second = new Node("second");
        var probe = new Node("a", first).Add<Probe>();
        Frame();
        Probe.Moments.Clear();

        // This move happens in the middle of a frame. It must neither disable the probe nor cost
        // it that frame's update or give it a second one.
        Stage.Timers.NextFrame(() => probe.Node.MoveTo(second));
        Frame();
        second.Active = false;
        // The probe leaves a hidden parent for a shown one, so the move itself enables it.
        probe.Node.MoveTo(first);
        Frame();
        Assert.Equal(["a update", "a disabled", "a enabled", "a update"], Probe.Moments);
    }

    [Fact]
    public void Destroying_takes_effect_at_the_end_of_the_frame_also_for_kept_references()
    {
        var parent = new Node("parent");
        var child = new Node("a", parent);
        var probe = child.Add<Probe>();
        child.Destroy();
        Assert.Equal(1, parent.ChildCount);
        // The node still counts as alive until the frame has been played.
        Assert.True(child != null);

        Frame();
        Assert.Equal(0, parent.ChildCount);
        // The variable still holds the object. The comparison with null is answered by the engine,
        // which treats a destroyed node or component as null.
        Assert.True(child == null);
        Assert.True(probe == null);
        Assert.Equal("a destroyed", Probe.Moments[^1]);
    }

    [Fact]
    public void A_list_can_be_cleared_and_filled_again_in_one_call()
    {
        var list = new Node("list");
        new Node("old", list);
        list.ClearChildren();
        new Node("new", list);
        // No frame lies between: unlike Destroy, ClearChildren takes the old child out of the list
        // at once.
        Assert.Equal(["new"], list.Children.ToArray().Select(child => child.Name));
    }

    [Fact]
    public void The_template_that_lies_among_its_copies_can_stay()
    {
        var list = new Node("list");
        var template = new Node("row", list);
        template.Copy(list);
        template.Copy(list).Remove();
        Assert.Equal(["row", "row(Clone)"], list.Children.ToArray().Select(child => child.Name));
        // The name must match as a whole, so "row(Clone)" goes although it begins with "row".
        list.ClearChildrenExcept("row");
        Assert.Equal(["row"], list.Children.ToArray().Select(child => child.Name));
    }

    [Fact]
    public void What_was_destroyed_neither_comes_back_nor_brings_others_onto_the_stage()
    {
        var gone = new Node("gone") { Active = false };
        gone.Destroy();
        Frame();
        gone.Active = true;
        gone.MoveTo(null);
        new Node("late reply", gone).Add<Probe>();
        new Node("template").Copy(gone).Add<Probe>();
        Frame();
        Assert.Equal(["template"], Stage.Root.Children.ToArray().Select(child => child.Name));
        Assert.Empty(Probe.Moments);
        // One entry for each of the four attempts: showing the node, moving it, creating a child
        // below it and copying a template into it.
        Expect("can't be shown", "can't be moved", "'late reply'", "'template(Clone)'");
    }

    [Fact]
    public void There_is_never_a_resume_without_a_pause()
    {
        new Node("a").Add<Probe>();
        Probe.Moments.Clear();
        Stage.Pause(false);
        Stage.Pause(true);
        Stage.Pause(true);
        Stage.Pause(false);
        // The first call ends a pause that never began and the third repeats one that already
        // holds, so neither is passed on.
        Assert.Equal(["a paused", "a resumed"], Probe.Moments);
    }

    [Fact]
    public void Minimising_pauses_and_losing_the_focus_does_not()
    {
        new Node("a").Add<Probe>();
        Probe.Moments.Clear();
        Stage.WindowChanged(WindowChange.FocusLost);
        Frame(0.1);
        // The probe had no frame yet, so it starts only now, which also shows that a stage without
        // focus keeps playing.
        Assert.Equal(["a unfocused", "a started", "a update"], Probe.Moments);
        Assert.Equal(0.1, Stage.Clock.Game, 0.001);

        Stage.WindowChanged(WindowChange.Minimised);
        Assert.Equal("a paused", Probe.Moments[^1]);
        bool arrived = false;
        Stage.Post(() => arrived = true);
        Frame(0.1);
        Assert.True(arrived);
        // The second frame moves only the real clock: 0.1 of game time against 0.2 of real time.
        // Posted work still ran in it.
        Assert.Equal((0.1, 0.2), (Math.Round(Stage.Clock.Game, 3), Math.Round(Stage.Clock.Real, 3)));

        Stage.WindowChanged(WindowChange.Restored);
        Assert.Equal("a resumed", Probe.Moments[^1]);
    }

    [Fact]
    public void Losing_the_focus_and_the_programs_end_reach_every_component()
    {
        new Node("a").Add<Probe>();
        Probe.Moments.Clear();
        Stage.Focus(false);
        Stage.Focus(true);
        Stage.Quit();
        // The end of the program passes through the usual disabling and destroying after "quit".
        // No "started" appears because no frame was played.
        Assert.Equal(["a unfocused", "a focused", "a quit", "a disabled", "a destroyed"], Probe.Moments);
    }

    [Fact]
    public void A_child_that_its_parent_sends_elsewhere_while_it_wakes_runs_there()
    {
        var parent = new Node("parent") { Active = false };
        var elsewhere = new Node("elsewhere");
        var child = new Node("child", parent).Add<Probe>();
        // The parent is still hidden, so To can be set before OnEnabled uses it.
        parent.Add<Sender>().To = elsewhere;

        parent.Active = true;

        Assert.Same(elsewhere, child.Node.Parent);
        // The child is moved while its old parent is still being shown, and has to end up running
        // below the new one.
        Assert.True(child.IsRunning);
    }

    private sealed class Sender : Component
    {
        public Node To { get; set; } = null!;

        protected override void OnEnabled() => Node[0].MoveTo(To);
    }
}
