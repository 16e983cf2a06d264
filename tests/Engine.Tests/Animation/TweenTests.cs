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
        stopped.Stop();
        Assert.Equal(45, node.Turn, 0.01f);

        var finished = Tween.Opacity(node, 0, 0.1f).Then(() => ends.Add("finished")).Start();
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
        Tween.Chain(Tween.Turn(node, 100, 0.1f), Tween.Turn(node, 0, 0.1f)).Then(() => ends.Add("chain")).Start();
        var group = Tween.Together(Tween.Turn(node, 100, 0.1f), Tween.Opacity(node, 0, 0.1f)).Then(() => ends.Add("group")).Start();
        Frame(0.05);
        node.DestroyNow();
        Frame(0.3);
        Assert.True(group.IsDone);
        Assert.Empty(ends);
    }

    [Fact]
    public void Once_running_it_allocates_nothing()
    {
        Tween.Together(Tween.Place(node, new(10, 20), 9).Ease(Easing.CubicOut), Tween.Turn(node, 90, 0.01f).Repeat(0, yoyo: true)).Start();
        for (int i = 0; i < 50; i++)
            Frame();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 20; i++)
            Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
