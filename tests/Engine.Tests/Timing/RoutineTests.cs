/*
 * Checks when routines go on, what they can wait for and what ends them. Steps and Then are the
 * two small routines that most tests start on the owner; they write into the shared list, which
 * shows how far each one came. StartRoutine runs a routine up to its first wait at once, and later
 * parts run inside Frame. What StartRoutine returns can itself be waited for or stopped.
 */
namespace Engine.Tests.Timing;

public class RoutineTests : StageTest
{
    private readonly List<string> steps = [];
    private readonly Probe owner;

    public RoutineTests() => owner = new Node("owner").Add<Probe>();

    [Fact]
    public void The_first_segment_runs_inside_the_starting_call()
    {
        owner.StartRoutine(Steps(Wait.Frame));
        Assert.Equal(["begin"], steps);
        Frame();
        Assert.Equal(["begin", "end"], steps);
    }

    [Fact]
    public void Waits_end_when_their_time_condition_or_routine_has_come()
    {
        bool ready = false;
        var inner = owner.StartRoutine(Steps(Wait.Seconds(0.5)));
        owner.StartRoutine(Then(inner, "inner ended"));
        owner.StartRoutine(Then(Wait.Until(() => ready), "condition"));

        // After 0.3 s the wait of 0.5 is still running; after 0.6 it is over, and whoever waits
        // for that routine goes on in the very same frame.
        Frame(0.3);
        Assert.Equal(["begin"], steps);
        Frame(0.3);
        Assert.Equal(["begin", "end", "inner ended"], steps);
        ready = true;
        Frame();
        Assert.Equal("condition", steps[^1]);
    }

    [Fact]
    public void Some_seconds_are_the_games_and_some_are_real()
    {
        Stage.Clock.Scale = 0;
        owner.StartRoutine(Then(Wait.Seconds(0.1), "game"));
        owner.StartRoutine(Then(Wait.RealSeconds(0.1), "real"));
        Frame(0.2);
        Assert.Equal(["real"], steps);
        // The game's wait has not lost its place while the clock stood still; it ends as soon as
        // game time moves again.
        Stage.Clock.Scale = 1;
        Frame(0.2);
        Assert.Equal(["real", "game"], steps);
    }

    [Fact]
    public void Waiting_for_a_routine_takes_no_frame_longer_than_the_routine()
    {
        owner.StartRoutine(ThreeFrames());
        // Three routines of one frame take three frames in all. In each frame one ends and the
        // next begins, and the third frame also brings the closing step.
        for (int i = 0; i < 3; i++)
            Frame();
        Assert.Equal(["begin", "end", "begin", "end", "begin", "end", "all"], steps);

        IEnumerator<Wait> ThreeFrames()
        {
            for (int i = 0; i < 3; i++)
                yield return owner.StartRoutine(Steps(Wait.Frame));
            steps.Add("all");
        }
    }

    [Fact]
    public void Who_waits_for_a_stopped_routine_goes_on()
    {
        var waitedFor = owner.StartRoutine(Steps(Wait.Seconds(9)));
        owner.StartRoutine(Then(waitedFor, "went on"));
        // Stopping skips the rest of the routine, so no "end" is written, but whoever waits for it
        // must not hang forever.
        waitedFor.Stop();
        Frame();
        Assert.Equal(["begin", "went on"], steps);
    }

    [Fact]
    public void Destroying_a_component_ends_its_routines_though_its_object_stays()
    {
        owner.StartRoutine(Steps(Wait.Frame));
        owner.Destroy();
        // It still takes its turn in this frame; the next step would come after its end.
        owner.StartRoutine(Steps(Wait.Seconds(0.1)));
        Frame(0.01);
        Frame(0.2);
        Frame(0.2);
        // The one "end" comes from the first routine, which had its turn in the short frame. The
        // second had waited 0.01 of its 0.1 s when the component was gone.
        Assert.Equal(["begin", "begin", "end"], steps);
        // The field still holds the object; the comparison itself reports a destroyed component as
        // null.
        Assert.True(owner == null);
    }

    [Fact]
    public void Hiding_the_owner_ends_its_routines_but_the_running_segment_goes_on_to_its_next_wait()
    {
        owner.StartRoutine(HideMyself());
        Frame();
        // Showing the owner again must not revive a routine that hiding has ended.
        owner.Node.Active = true;
        Frame();
        Frame();
        Assert.Equal(["still running"], steps);

        IEnumerator<Wait> HideMyself()
        {
            yield return Wait.Frame;
            owner.Node.Active = false;
            steps.Add("still running");
            yield return Wait.Frame;
            steps.Add("never");
        }
    }

    /// <summary>
    /// Here the owner is hidden while StartRoutine is still running. Even if it is shown again
    /// before the first wait, the routine is over.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void So_does_hiding_it_in_the_first_segment(bool shownAgain)
    {
        owner.StartRoutine(HideMyself());
        Frame();
        Assert.Equal(["still running"], steps);

        IEnumerator<Wait> HideMyself()
        {
            owner.Node.Active = false;
            owner.Node.Active = shownAgain;
            steps.Add("still running");
            yield return Wait.Frame;
            steps.Add("never");
        }
    }

    [Fact]
    public void A_condition_that_fails_ends_its_routine_alone()
    {
        // The condition throws when it is checked in a frame. That ends the routine waiting for
        // it, while the one started after it reaches its end.
        owner.StartRoutine(Then(Wait.Until(() => throw new InvalidOperationException("broken")), "never"));
        owner.StartRoutine(Steps(Wait.Frame));
        Frame();
        Frame();
        Assert.Equal(["begin", "end"], steps);
        Expect("broken");
    }

    [Fact]
    public void Delayed_calls_survive_hiding()
    {
        // The delay belongs to the stage's timers and not to the owner, so hiding the owner
        // doesn't touch it.
        Stage.Timers.Delay(0.1, () => steps.Add("called"));
        owner.Node.Active = false;
        Frame(0.2);
        Assert.Equal(["called"], steps);
    }

    /// <summary>
    /// Writes "begin" inside the starting call and "end" once the wait is over, so a missing "end"
    /// shows that the routine was ended early.
    /// </summary>
    private IEnumerator<Wait> Steps(Wait wait)
    {
        steps.Add("begin");
        yield return wait;
        steps.Add("end");
    }

    /// <summary>
    /// Writes nothing until the wait is over, which makes it fit for watching another routine or a
    /// condition.
    /// </summary>
    private IEnumerator<Wait> Then(Wait wait, string step)
    {
        yield return wait;
        steps.Add(step);
    }
}
