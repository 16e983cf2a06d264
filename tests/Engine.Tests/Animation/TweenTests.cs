/*
 * Checks tweens, which bring a value to its end over a number of seconds, alone, in groups, in
 * chains and in a timeline that runs both ways. A test builds a tween, sets its options, starts it
 * and lets time pass with Frame. It then compares the values with the point reached, which without
 * easing is proportional to the time. End actions write into a shared list, which shows whether
 * they ran, how often and in which order.
 */
using System.Numerics;

namespace Engine.Tests.Animation;

public class TweenTests : StageTest
{
    private readonly Node node;
    private readonly List<string> ends = [];

    public TweenTests() => node = new("moved");

    [Fact]
    public void Each_kind_brings_its_value_to_the_end()
    {
        var image = node.Add<Image>();
        // After 0.5 s of 1 s each value is halfway, such as 45 of 90 degrees. The frames add up to
        // 1.2 s, and the values must then be exactly their ends, without overshooting.
        Tween
            .Together(
                Tween.Place(node, new(10, 20), 1),
                Tween.Size(node, new(30, 40), 1),
                Tween.Scale(node, 2, 1),
                Tween.Turn(node, 90, 1),
                Tween.Opacity(node, 0.5f, 1),
                Tween.Colour(image, Colour.Black, 1)
            )
            .Start();
        Frame(0.3);
        Frame(0.2);
        Assert.Equal((new Vector2(5, 10), 45f, 0.5f), (node.Position, node.Turn, image.Colour.R));
        Frame(0.3);
        Frame(0.3);
        Assert.Equal(
            (new Vector2(10, 20), new Vector2(30, 40), new Vector2(2), 90f, 0.5f, Colour.Black),
            (node.Position, node.Size, node.Scale, node.Turn, node.Opacity, image.Colour)
        );
    }

    [Fact]
    public void Stopping_runs_no_end_action_and_finishing_runs_it_once()
    {
        var stopped = Tween.Turn(node, 90, 0.1f).Then(() => ends.Add("stopped")).Start();
        Frame(0.05);
        // Stopping leaves the value where it is, 45 after half the time. The last check shows that
        // later frames don't move it on.
        stopped.Stop();
        Assert.Equal(45, node.Turn, 0.01f);

        var finished = Tween.Opacity(node, 0, 0.1f).Then(() => ends.Add("finished")).Start();
        // Finishing sets the end value and runs the action within the call, without a frame. The
        // second call finds the tween done and must not run the action again.
        finished.Finish();
        Assert.Equal(0, node.Opacity);
        finished.Finish();
        Frame(0.2);
        Assert.Equal(["finished"], ends);
        Assert.Equal(45, node.Turn, 0.01f);
    }

    [Fact]
    public void A_chain_carries_time_over()
    {
        // The parts take 0 to 0.1 s, a wait until 0.2, then 0.2 to 0.3 and 0.3 to 0.4. The frames
        // stop at 0.15, 0.25 and 0.35 s. Each crosses a border, so the rest of a frame has to go
        // to the next part, or the values would lag behind.
        Tween.Chain(Tween.Turn(node, 100, 0.1f), Tween.Turn(node, 0, 0.1f).After(0.1f), Tween.Opacity(node, 0, 0.1f)).Start();
        Frame(0.15);
        Assert.Equal(100, node.Turn);
        Frame(0.1);
        Assert.Equal(50, node.Turn, 0.01f);
        Frame(0.1);
        Assert.Equal((0f, 0.5f), (node.Turn, MathF.Round(node.Opacity, 3)));
    }

    [Fact]
    public void It_repeats_there_and_back()
    {
        // Each way counts as one run, so four runs are there, back, there and back: 0.4 s or eight
        // frames, ending where it began.
        Tween.Turn(node, 100, 0.1f).Repeat(4, yoyo: true).Then(() => ends.Add("end")).Start();
        float[] seen = new float[8];
        for (int i = 0; i < seen.Length; i++)
        {
            Frame(0.05);
            seen[i] = MathF.Round(node.Turn);
        }
        Assert.Equal([50, 100, 50, 0, 50, 100, 50, 0], seen);
        Frame(0.05);
        Assert.Equal(["end"], ends);
    }

    [Fact]
    public void A_repeated_chain_plays_the_same_each_time()
    {
        // One pass takes 0.2 s, so 0.25 s is 0.05 s into the second. The first part must start
        // from 0 again; starting from the 200 that the first pass left would give 150.
        Tween.Chain(Tween.Turn(node, 100, 0.1f), Tween.Turn(node, 200, 0.1f)).Repeat().Start();
        Frame(0.25);
        Assert.Equal(50, node.Turn, 0.01f);
    }

    [Fact]
    public void Game_time_can_stand_still_while_real_time_goes_on()
    {
        Stage.Clock.Scale = 0;
        Tween.Turn(node, 100, 0.1f).Start();
        Tween.Opacity(node, 0, 0.1f).InRealTime().Start();
        Frame(0.05);
        Assert.Equal((0f, 0.5f), (node.Turn, MathF.Round(node.Opacity, 3)));
    }

    [Fact]
    public void It_ends_without_its_action_when_its_object_is_destroyed()
    {
        // The chain and the group are both halfway through a part when their node goes. They must
        // count as done, so that nobody waits for them, but without running their end actions.
        Tween.Chain(Tween.Turn(node, 100, 0.1f), Tween.Turn(node, 0, 0.1f)).Then(() => ends.Add("chain")).Start();
        var group = Tween.Together(Tween.Turn(node, 100, 0.1f), Tween.Opacity(node, 0, 0.1f)).Then(() => ends.Add("group")).Start();
        Frame(0.05);
        node.DestroyNow();
        Frame(0.3);
        Assert.True(group.IsDone);
        Assert.Empty(ends);
    }

    [Fact]
    public void A_number_is_told_to_nobody_who_was_destroyed()
    {
        var listener = node.Add<Listener>();
        // No node is passed here. What ties the tween to one is the listener that owns the method.
        // Without that tie the endless repeat would go on calling it.
        var counting = Tween.Number(0, 1, 0.1f, listener.Hear).Repeat().Start();
        Frame(0.05);
        node.DestroyNow();
        // The count is taken after the destruction, so a single later call would make the
        // comparison fail.
        int heard = listener.Heard;
        Frame(0.3);
        Assert.Equal((true, heard), (counting.IsDone, listener.Heard));
    }

    private sealed class Listener : Component
    {
        public int Heard { get; private set; }

        public void Hear(float number) => Heard++;
    }

    [Fact]
    public void It_can_be_held_begun_in_the_middle_and_told_its_first_moment()
    {
        // It begins at 0.2 of the way, which is 20. A frame of 0.1 s leads to 30, the paused one
        // adds nothing and the next leads to 40.
        var turn = Tween.Turn(node, 100, 1).From(0.2f).First(() => ends.Add("begun")).Start();
        Frame(0.1);
        Assert.Equal(30, node.Turn, 0.01f);
        turn.Paused = true;
        Frame(0.1);
        turn.Paused = false;
        Assert.Equal(30, node.Turn, 0.01f);
        Frame(0.1);
        Assert.Equal(40, node.Turn, 0.01f);
        Assert.Equal(["begun"], ends);
    }

    [Fact]
    public void It_moves_by_a_way_and_a_shake_ends_where_it_began()
    {
        // Move adds to the position instead of replacing it: 5 + 10 = 15, with 10 halfway. The
        // shake therefore has to return to 15, not to 5.
        node.Position = new(5, 0);
        Tween.Move(node, new(10, 0), 0.1f).Start();
        Frame(0.05);
        Assert.Equal(10, node.Position.X);
        Frame(0.2);
        Tween.Shake(node, new(20), 0.3f).Start();
        Frame(0.05);
        Assert.NotEqual(new Vector2(15, 0), node.Position);
        Frame(0.3);
        Assert.Equal(15, node.Position.X, 0.001f);
    }

    [Fact]
    public void A_whole_chain_plays_forwards_and_backwards()
    {
        // It lasts 0.3 s: turning to 100 until 0.1, a wait until 0.2, then turning back to 0 while
        // fading out.
        var way = new Timeline(
            Tween.Chain(Tween.Turn(node, 100, 0.1f), Tween.Together(Tween.Turn(node, 0, 0.1f), Tween.Opacity(node, 0, 0.1f)).After(0.1f))
        )
        {
            Ended = forwards => ends.Add(forwards ? "in" : "out"),
        };
        // One that never entered leaves at once, or a scene would wait for ever.
        way.PlayBackwards();
        Frame(0.01);
        Assert.Equal(["out"], ends);

        way.PlayForwards();
        // At 0.25 s the last part is half done. The next frame passes 0.3 s and ends the way in.
        Frame(0.25);
        Assert.Equal((50f, 0.5f), (MathF.Round(node.Turn), MathF.Round(node.Opacity, 2)));
        Frame(0.1);
        Assert.Equal(["out", "in"], ends);
        Assert.Equal((0f, 0f), (node.Turn, node.Opacity));

        // From the end, 0.15 s back lies in the wait, and 0.1 s more leads to 0.05 s, where the
        // turn is 50. Changing direction goes on from that point: 0.02 s forwards give 70. A turn
        // midway reports no end.
        way.PlayBackwards();
        Frame(0.15);
        Assert.Equal((100f, 1f), (node.Turn, node.Opacity));
        Frame(0.1);
        Assert.Equal(50, node.Turn, 0.1f);
        way.PlayForwards();
        Frame(0.02);
        Assert.Equal(70, node.Turn, 0.1f);
        way.PlayBackwards();
        Frame(0.3);
        Assert.Equal((0f, 1f), (node.Turn, node.Opacity));
        Assert.Equal(["out", "in", "out"], ends);
    }

    [Fact]
    public void Once_running_it_allocates_nothing()
    {
        Tween.Together(Tween.Place(node, new(10, 20), 9).Ease(Easing.CubicOut), Tween.Turn(node, 90, 0.01f).Repeat(0, yoyo: true)).Start();
        // These frames let the one-time costs pass, such as compiling methods and growing lists,
        // so that the measured frames show what running costs.
        for (int i = 0; i < 50; i++)
            Frame();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 20; i++)
            Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
