using System.Collections.Concurrent;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Scenes.Shared;

namespace Client.Tests.ways.players;

/// <summary>
/// Plays honestly: taps what is within reach, waits for the answer, fights his battles to their end, and comes back on another day. Meanwhile he
/// looks whether all is as it should be.
/// </summary>
public sealed partial class CalmPlayer : RoamingPlayer
{
    /// <param name="tell">Hears of each kind of breach once.</param>
    public CalmPlayer(int seed, Action<Breach> tell)
        : base(seed)
    {
        this.tell = tell;
        habits = new(chance);
        Log.Output = Hear;
        server!.World.Log.Written += lines.Enqueue;
    }

    /// <summary>What he has asked of the server, in its order.</summary>
    public IReadOnlyList<string> Requests => requests;

    /// <param name="deeds">How much he does: about five a second.</param>
    public void Play(int deeds)
    {
        while (done < deeds)
        {
            if (!FindHome())
            {
                Write("He found no way home", Situation);
                return;
            }
            LookAround();
            PassTime();
            if (!isNew)
                GoAnywhere();
            for (int visit = chance.Next(8, 60); visit > 0 && done < deeds; visit--)
                Act();
            if (chance.Next(12) == 0)
                CloseGame();
        }
    }

    /// <summary>He plays on a slow machine: so he gets further in the same time.</summary>
    private const double frame = 1.0 / 15;

    /// <summary>Deeds after which he must have come home, battles and lessons included.</summary>
    private const int longestWayHome = 600;

    private readonly Habits habits;
    private readonly Action<Breach> tell;
    private readonly HashSet<string> breaches = [];
    private readonly List<string> requests = [];

    /// <summary>What the server has written into its log, on threads of its own.</summary>
    private readonly ConcurrentQueue<string> lines = [];
    private int done;

    private static bool IsFree =>
        !CanvasModal.Instance.IsTapGuard()
        && !SceneLoader.Instance.httpConnectionModalIsActive
        && !SceneLoader.Instance.isLoading
        && (!SceneLoader.Instance.IsSwitching || StoryManager.Instance.IsStoryPlaying);

    private void Play(double seconds)
    {
        for (double played = 0; played < seconds; played += frame)
            Frame(frame);
    }

    /// <summary>Back, step by step, until he stands at home and nothing more comes.</summary>
    private bool FindHome()
    {
        for (int i = 0; i < longestWayHome; i++)
        {
            if (IsHome && !SceneLoader.Instance.IsSwitching)
            {
                Play(3);
                if (IsHome)
                    return true;
            }
            if (IsLed || chance.Next(3) == 0)
                Act();
            else
                GoBack();
        }
        return false;
    }

    /// <summary>Now and then he comes back later: before the day ends, on the next one, after a week.</summary>
    private void PassTime()
    {
        var (name, until) = chance.Next(20) switch
        {
            0 => ("03:59", App.Now.AddHours(-4).Date.AddDays(1).AddHours(4).AddMinutes(-1)),
            1 => ("tomorrow", App.Now.AddDays(1)),
            2 => ("next week", App.Now.AddDays(7)),
            _ => ("", App.Now),
        };
        if (name.Length == 0)
            return;
        Note($"({name})");
        time.Advance((until - App.Now).TotalSeconds);
        Play(1);
    }

    /// <summary>In the middle of whatever he does, and comes back.</summary>
    private void CloseGame()
    {
        Note("(closed)");
        stage.Quit();
        stage = StartGame();
    }
}
