namespace Engine;

/// <summary>A sequence of steps with waits between them, run on the main thread.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    /// <summary>Whether the routine has run to its end, failed, or was stopped.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Ends it. A segment that is running now still goes on to its next wait.</summary>
    public void Stop()
    {
        IsDone = true;
        if (!isRunning)
            Clear();
    }

    internal Component Owner { get; }

    internal bool WaitsForEndOfFrame => wait.Kind == WaitKind.EndOfFrame;

    internal bool WaitsFor(Routine other) => !IsDone && ReferenceEquals(wait.Subject, other);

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
            WaitKind.Condition => Holds((Func<bool>)wait.Subject!),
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
            Stage.Report(Owner.ToString(), failure);
        }
        isRunning = false;
        if (IsDone)
            Clear();
    }

    /// <summary>Runs what its steps have in <c>finally</c>, which may fail like any other.</summary>
    private void Clear() => Stage.Guard(this, static routine => routine.steps.Dispose());

    public override string ToString() => $"{Owner}, {steps}";

    /// <summary>A condition that fails ends the routine like a failing segment: the frame goes on.</summary>
    private bool Holds(Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception failure)
        {
            Stage.Report(Owner.ToString(), failure);
            Stop();
            return false;
        }
    }

    private void BeginWait(Clock clock)
    {
        wait = steps.Current;
        waitingSince = clock.FrameCount;
        due = wait.Kind == WaitKind.Real ? clock.Real + wait.Time : clock.Game + wait.Time;
    }
}
