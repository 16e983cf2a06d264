namespace Engine;

/// <summary>Game time, which can be slowed and stopped, and real time, which dialogs, fades and sound go by.</summary>
public sealed class Clock
{
    internal Clock(TimeProvider source)
    {
        Source = source;
        last = source.GetTimestamp();
    }

    /// <summary>Seconds between two fixed steps: long presses and sounds count in them.</summary>
    public const float FixedStep = 0.02f;

    /// <summary>Where all times of the program come from; tests and pictures set their own.</summary>
    public TimeProvider Source { get; }

    /// <summary>How fast game time runs against real time.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Seconds of game time since the start.</summary>
    public double Game { get; private set; }

    /// <summary>Seconds of real time since the start.</summary>
    public double Real { get; private set; }

    /// <summary>Game seconds since the previous frame.</summary>
    public float Step { get; private set; }

    /// <summary>Real seconds since the previous frame.</summary>
    public float RealStep { get; private set; }

    public long FrameCount { get; private set; }

    /// <summary>Real seconds since this frame began.</summary>
    public double SinceBegin => Source.GetElapsedTime(last).TotalSeconds;

    /// <summary>A frame that took longer (a stop in the debugger, a machine that slept) counts as this much, so that nothing jumps.</summary>
    private const double longestStep = 1.0 / 3;

    private long last;

    internal void BeginFrame()
    {
        long now = Source.GetTimestamp();
        double passed = Source.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        RealStep = (float)Math.Min(passed, longestStep);
        Step = StandsStill ? 0 : RealStep * Scale;
        Real += RealStep;
        Game += Step;
        FrameCount++;
    }

    /// <summary>Game time waits, whatever its scale, while the program is in the background.</summary>
    internal bool StandsStill { get; set; }

    /// <summary>The time in the background does not count.</summary>
    internal void SkipAbsence() => last = Source.GetTimestamp();
}
