namespace Engine;

/// <summary>What a routine waits for: <c>yield return Wait.Seconds(2);</c></summary>
public readonly struct Wait
{
    /// <summary>Until the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Until this frame has been drawn.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(double seconds) => new(WaitKind.Game, seconds);

    public static Wait RealSeconds(double seconds) => new(WaitKind.Real, seconds);

    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, subject: condition);

    /// <summary>Until another routine has ended; for none until the next frame.</summary>
    public static implicit operator Wait(Routine? routine) => routine is null ? Frame : new(WaitKind.Routine, subject: routine);

    internal WaitKind Kind { get; }

    internal double Time { get; }

    internal object? Subject { get; }

    private Wait(WaitKind kind, double time = 0, object? subject = null)
    {
        Kind = kind;
        Time = time;
        Subject = subject;
    }
}

internal enum WaitKind
{
    Frame,
    EndOfFrame,
    Game,
    Real,
    Routine,
    Condition,
}
