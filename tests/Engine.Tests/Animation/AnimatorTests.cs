/*
 * Drives an animator through the clips of one template and checks its state, its time and what it
 * does to the node. The constructor writes the template and makes a fresh copy for each test,
 * which begins in the clip marked first, idle. Tests then call Play, set triggers, numbers or
 * truths, or let time pass with Frame, whose argument is in seconds. Normalized time is time
 * divided by the clip's length, so 0.3 s of a 0.4 s clip is 0.75.
 */
namespace Engine.Tests.Animation;

public class AnimatorTests : StageTest
{
    private readonly Node node;
    private readonly Animator animator;

    public AnimatorTests()
    {
        // The tests rely on these numbers. Three clips wait for the same trigger, tap: tapped may
        // follow any state, second needs idle before it and third needs second.
        Write(
            "Machine.txt",
            """
            Node Machine
                + Probe
                clip open 0.4
                    . opacity 0 > 1
                clip idle 1 loop first
                    . turn 0 > 90
                clip ring 0.4
                    call Ring(3) @0.2
                clip last 0.5 next=idle
                    call Ring(1) @0.5
                clip tapped 0.2 when=tap next=idle
                    . scale 1 > 2
                clip second 1 loop when=tap from=idle
                clip third 1 loop when=tap from=second
                clip counted 1 loop when=count=3
                clip lit 1 loop when=lamp
                clip dark 1 loop when=!lamp
                clip empty 0
            """
        );
        // The template names Probe, so its assembly has to be registered before the template is
        // read.
        ComponentTypes.Register(typeof(Probe).Assembly);
        node = Stage.Assets.Template("Machine").Create();
        animator = node.Get<Animator>()!;
    }

    [Fact]
    public void Play_switches_at_once()
    {
        // The second argument is a normalized time. No frame runs before the checks, so Play
        // itself has to set the pose: halfway from 0 to 1 is an opacity of 0.5.
        animator.Play("open", 0.5f);
        Assert.Equal(("open", 0.4f, 0.5f), (animator.State, animator.Length, animator.NormalizedTime));
        Assert.Equal(0.5f, node.Opacity);
    }

    [Fact]
    public void Time_runs_on_past_the_end_while_the_pose_stays()
    {
        animator.Play("open");
        // Two frames make 0.6 s, and 0.6 / 0.4 = 1.5. The time isn't clamped, but the opacity
        // stays at the clip's last value.
        Frame(0.3);
        Frame(0.3);
        Assert.Equal(1.5f, animator.NormalizedTime, 0.01f);
        Assert.True(animator.IsFinished);
        Assert.Equal(1, node.Opacity);
    }

    [Fact]
    public void Speed_minus_one_plays_backwards()
    {
        animator.Speed = -1;
        // Backwards, the clip begins at its end, 1. After 0.1 s it is at 1 - 0.1 / 0.4 = 0.75, and
        // 0.42 s in total take it past the beginning, which counts as finished here.
        animator.Play("open", 1);
        Frame(0.1);
        Assert.Equal(0.75f, node.Opacity, 0.01f);
        Frame(0.32);
        Assert.True(animator.IsFinished);
        Assert.Equal(0, node.Opacity);
    }

    [Fact]
    public void A_clip_moves_colours_sizes_and_any_field_of_a_component()
    {
        // The first word of a clip line names the object, and a dotted name reaches a field of one
        // of its components. A truth or a text can't be blended, so it switches at its moment, 0.4
        // s.
        Write(
            "Looks.txt",
            """
            Node Looks
                Panel Plate size=10,10
                    + Probe
                Label Word "0"
                clip change 1 first
                    Plate colour FFFFFF > 000000
                    Plate width 10 > 30
                    Plate Probe.on no > yes @0.4
                    Word text "一" > "二" @0.4
                    Word Label.size 10 > 20
            """
        );
        var template = Stage.Assets.Template("Looks");
        Assert.Empty(template.Errors);
        var looks = template.Create();
        var plate = looks.Find("Plate")!;
        var word = looks.Find("Word")!.Get<Label>()!;
        // The template gives the word the text "0". That it reads "一" before any frame shows that
        // the first clip's opening values are applied on creation.
        Assert.Equal((false, "一"), (plate.Get<Probe>()!.Enabled, word.Text));
        Frame(0.25);
        Frame(0.25);
        // After 0.5 s of a 1 s clip each number is halfway: red from 1 to 0, width from 10 to 30,
        // size from 10 to 20.
        Assert.Equal((0.5f, 20f, 15f), (plate.Get<Image>()!.Colour.R, plate.Width, word.Size));
        Assert.Equal((true, "二"), (plate.Get<Probe>()!.Enabled, word.Text));
    }

    [Fact]
    public void An_unknown_state_counts_as_finished()
    {
        // A name without a clip gives length 0 and time 1, so whoever waits for the end isn't held
        // up.
        animator.Play("nothing");
        Assert.True(animator.IsFinished);
        Assert.Equal((0f, 1f), (animator.Length, animator.NormalizedTime));
    }

    [Fact]
    public void So_does_an_empty_one()
    {
        // With a length of 0 there is nothing to divide the time by, so 1 is expected at once.
        animator.Play("empty");
        Assert.Equal(("empty", true, 1f), (animator.State, animator.IsFinished, animator.NormalizedTime));
    }

    [Fact]
    public void Showing_the_object_again_restarts_its_machine()
    {
        animator.Play("open");
        // KeepsState isn't set here, so hiding drops the clip that was playing and showing begins
        // again with idle at 0.
        node.Active = false;
        node.Active = true;
        Assert.Equal(("idle", 0f), (animator.State, animator.NormalizedTime));
    }

    [Fact]
    public void A_clip_calls_methods_of_its_own_copy_at_their_moment_once()
    {
        // The list is static and shared by the tests, so older entries have to go first. The
        // clone's name in each entry shows whose Probe was called.
        Probe.Moments.Clear();
        animator.Play("ring");
        Frame(0.1);
        Assert.DoesNotContain("Machine(Clone) rings 3", Probe.Moments);
        // The time passes 0.2 s here, where the call sits. The next frame runs past the clip's end
        // and must not call again.
        Frame(0.15);
        Frame(0.3);
        Assert.Single(Probe.Moments, "Machine(Clone) rings 3");
    }

    [Fact]
    public void A_call_at_the_very_end_is_made_before_the_next_state()
    {
        // The call sits at 0.5 s, which is also where the clip ends and hands over to idle.
        // Leaving the state first would lose the call.
        Probe.Moments.Clear();
        animator.Play("last");
        Frame(0.25);
        Frame(0.25);
        Frame(0.25);
        Assert.Equal("idle", animator.State);
        Assert.Single(Probe.Moments, "Machine(Clone) rings 1");
    }

    [Fact]
    public void A_trigger_leads_to_its_state_and_the_next_one_follows_by_itself()
    {
        // From ring neither second nor third fits, which leaves tapped. It lasts 0.2 s, so one
        // frame of 0.25 s is enough to reach its next state.
        animator.Play("ring");
        animator.SetTrigger("tap");
        Assert.Equal("tapped", animator.State);
        Frame(0.25);
        Assert.Equal("idle", animator.State);
    }

    [Fact]
    public void One_trigger_leads_on_from_state_to_state()
    {
        // In idle both tapped and second fit, and the clip that names the current state wins
        // though it is written later. One trigger takes one step, so third needs another.
        animator.SetTrigger("tap");
        Assert.Equal("second", animator.State);
        animator.SetTrigger("tap");
        Assert.Equal("third", animator.State);
    }

    [Fact]
    public void A_number_or_a_truth_leads_to_the_state_that_waits_for_its_value()
    {
        // The value has to match exactly, so 2 changes nothing. A lamp that was never set doesn't
        // lead to dark either, although dark waits for it to be off.
        animator.SetNumber("count", 2);
        Assert.Equal("idle", animator.State);
        animator.SetNumber("count", 3);
        Assert.Equal("counted", animator.State);
        animator.SetTruth("lamp", true);
        Assert.Equal("lit", animator.State);
        animator.SetTruth("lamp", false);
        Assert.Equal("dark", animator.State);
    }

    [Fact]
    public void Switched_off_it_goes_on_where_it_was_and_hidden_only_if_it_is_told_to()
    {
        // Disabling holds the time without resetting it. Hiding would restart the machine, unless
        // KeepsState is set as it is below.
        animator.Play("open", 0.5f);
        animator.Enabled = false;
        Frame();
        animator.Enabled = true;
        Assert.Equal(("open", 0.5f), (animator.State, animator.NormalizedTime));

        animator.KeepsState = true;
        node.Active = false;
        node.Active = true;
        Assert.Equal(("open", 0.5f), (animator.State, animator.NormalizedTime));
    }

    [Fact]
    public void It_stands_still_with_the_game_unless_it_runs_in_real_time()
    {
        Stage.Clock.Scale = 0;
        animator.Play("open");
        Frame(0.2);
        Assert.Equal(0, animator.NormalizedTime);
        // The 0.2 s that passed while the clock stood still aren't made up for: one more frame
        // gives 0.2 / 0.4 = 0.5, not 1.
        animator.RealTime = true;
        Frame(0.2);
        Assert.Equal(0.5f, animator.NormalizedTime, 0.01f);
    }
}
