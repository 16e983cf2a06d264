namespace Engine;

/// <summary>A sequence of steps with waits between them, run on the main thread.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    /// <summary>It has run to its end, failed, or was stopped.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Ends it. A segment that is running now still goes on to its next wait.</summary>
    public void Stop()
    {
        IsDone = true;
        if (!isRunning)
            steps.Dispose();
    }

    internal Component Owner { get; }

    internal bool WaitsForEndOfFrame => wait.Kind == WaitKind.EndOfFrame;

    private readonly IEnumerator<Wait> steps;
    private Wait wait;
    private double due;
    private long waitingSince;
    private bool isRunning;

    internal bool IsReady(Clock clock) =>
        (clock.FrameCount > waitingSince || WaitsForEndOfFrame)
        && wait.Kind switch
        {
            WaitKind.Game => clock.Game >= due,
            WaitKind.Real => clock.Real >= due,
            WaitKind.Routine => ((Routine)wait.Subject!).IsDone,
            WaitKind.Condition => ((Func<bool>)wait.Subject!)(),
            _ => true,
        };

    internal void RunSegment(Clock clock)
    {
        isRunning = true;
        try
        {
            if (!steps.MoveNext())
                IsDone = true;
            else
                BeginWait(clock);
        }
        catch (Exception failure)
        {
            IsDone = true;
            Log.Error($"{Owner}: {failure}");
        }
        isRunning = false;
        if (IsDone)
            steps.Dispose();
    }

    private void BeginWait(Clock clock)
    {
        wait = steps.Current;
        waitingSince = clock.FrameCount;
        due = wait.Kind == WaitKind.Real ? clock.Real + wait.Time : clock.Game + wait.Time;
    }
}
