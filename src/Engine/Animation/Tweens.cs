/*
 * Moves each running tween on once a frame, by game time or real time, and then drops those that
 * are done.
 */
namespace Engine;

/// <summary>The tweens that run on a stage.</summary>
internal sealed class Tweens(Clock clock)
{
    public void Add(Tween tween)
    {
        // Listed twice, it would advance twice in a frame.
        if (!tweens.Exists(entry => ReferenceEquals(entry.Tween, tween)))
            tweens.Add((tween, clock.FrameCount));
    }

    public void Run()
    {
        // What a tween calls may add others: they come behind this count and wait for the next
        // run.
        int count = tweens.Count;
        for (int i = 0; i < count; i++)
        {
            var (tween, begun) = tweens[i];
            // One added in frame 7 first moves in frame 8.
            if (!tween.IsDone && !tween.Paused && begun < clock.FrameCount)
                Advance(tween, tween.IsRealTime ? clock.RealStep : clock.Step);
        }
        tweens.RemoveAll(static entry => entry.Tween.IsDone);
    }

    private readonly List<(Tween Tween, long Begun)> tweens = [];

    /// <summary>One that fails ends there, or it would fail in every frame.</summary>
    private static void Advance(Tween tween, double time)
    {
        try
        {
            tween.Advance(ref time);
        }
        catch (Exception failure)
        {
            tween.Stop();
            Stage.Report("A change over time was stopped", failure);
        }
    }
}
