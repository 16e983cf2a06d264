/*
 * Checks that R3's streams run on the stage's frames and game time without being given a provider,
 * and that fixed steps keep a rate of their own. Streams write into a shared list while the tests
 * move time on with Frame.
 */
using R3;

namespace Engine.Tests.Timing;

/// <summary>Streams take frames and times from the stage and end with their component.</summary>
public class StreamTests : StageTest
{
    private readonly List<string> told = [];

    [Fact]
    public void Frames_and_times_are_the_stages()
    {
        Observable.EveryUpdate().Subscribe(_ => told.Add("frame"));
        Observable.Timer(TimeSpan.FromSeconds(0.5)).Subscribe(_ => told.Add("timer"));
        Observable.Interval(TimeSpan.FromSeconds(0.2)).Take(2).Subscribe(_ => told.Add("interval"));
        Assert.Empty(told);
        for (int i = 0; i < 6; i++)
            Frame(0.1);
        // Six frames of 0.1 s make 0.6: the timer is due at 0.5, the interval at 0.2 and 0.4,
        // where Take(2) ends it.
        Assert.Equal((6, 1, 2), (Count("frame"), Count("timer"), Count("interval")));
    }

    [Fact]
    public void They_stand_still_with_the_game()
    {
        Stage.Clock.Scale = 0;
        Observable.Timer(TimeSpan.FromSeconds(0.1)).Subscribe(_ => told.Add("timer"));
        Frame(0.3);
        Assert.Empty(told);
    }

    [Fact]
    public void A_watched_value_comes_at_once_and_then_when_it_changes_until_its_owner_is_destroyed()
    {
        var owner = new Node("owner").Add<Probe>();
        var watched = new Node("watched");
        Observable.EveryValueChanged(watched, node => node.Turn).Subscribe(turn => told.Add(turn.ToString())).AddTo(owner);
        Assert.Equal(["0"], told);
        Frame();
        // Hiding the owner doesn't end the subscription: the change to 5 is still told. Destroying
        // it does, though the watched node lives on.
        owner.Node.Active = false;
        watched.Turn = 5;
        Frame();
        Assert.Equal(["0", "5"], told);
        owner.Node.Destroy();
        Frame();
        watched.Turn = 9;
        Frame();
        Assert.Equal(["0", "5"], told);
    }

    [Fact]
    public void Fixed_steps_come_at_their_own_rate_also_while_the_game_stands_still()
    {
        Stage.Clock.Scale = 0;
        var counter = new Node("counter").Add<StepCounter>();
        Frame(0.01);
        Assert.Equal(0, counter.Steps);
        // With the first frame 0.11 s have passed, which gives five steps at about 0.02 s each;
        // the game clock's scale of 0 has no say in it.
        Frame(0.1);
        Assert.Equal(5, counter.Steps);
        counter.Enabled = false;
        Frame(0.1);
        Assert.Equal(5, counter.Steps);
    }

    private int Count(string what) => told.Count(entry => entry == what);

    private sealed class StepCounter : Component
    {
        public int Steps { get; private set; }

        protected override void OnFixedStep() => Steps++;
    }
}
