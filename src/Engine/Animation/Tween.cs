namespace Engine;

/// <summary>
/// A change over time: <c>Tween.Opacity(node, 1, 0.2f).Ease(Easing.CubicOut).Then(Close).Start()</c>. It belongs to nobody: hiding its
/// object does not stop it, destroying the object does.
/// </summary>
public abstract partial class Tween
{
    /// <summary>Whether the tween has run to its end, was finished or stopped.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Seconds before it begins.</summary>
    public Tween After(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Begins as if it had run for some seconds already.</summary>
    public Tween From(float seconds)
    {
        head = seconds;
        return this;
    }

    /// <summary>Runs once when the change begins, after the delay.</summary>
    public Tween First(Action action)
    {
        first += action;
        return this;
    }

    /// <summary>Stands still until it is set back; what it changes stays as it is.</summary>
    public bool Paused { get; set; }

    /// <summary>Seconds from the start to the end, with the delay; infinite for one that repeats for ever.</summary>
    public double Duration => rounds == 0 ? double.PositiveInfinity : delay + Length * rounds;

    /// <summary>Goes by real time, which runs on while the game stands still.</summary>
    public Tween InRealTime()
    {
        IsRealTime = true;
        return this;
    }

    /// <summary>Runs several times.</summary>
    /// <param name="times">0 for ever.</param>
    /// <param name="yoyo">Every second time backwards.</param>
    public Tween Repeat(int times = 0, bool yoyo = false)
    {
        if (yoyo && !CanTurnBack)
            throw new InvalidOperationException("Only a single change runs backwards; repeat the tweens in a chain or group instead.");
        (rounds, this.yoyo) = (times, yoyo);
        return this;
    }

    /// <summary>Runs once when the tween has come to its end by itself or was finished, but not when it was stopped.</summary>
    public Tween Then(Action action)
    {
        done += action;
        return this;
    }

    /// <summary>Begins with the next frame. What it changes is read when it begins to change.</summary>
    public Tween Start()
    {
        Reset();
        Stage.Current.Tweens.Add(this);
        return this;
    }

    /// <summary>Leaves everything as it is now.</summary>
    public void Stop() => IsDone = true;

    /// <summary>Goes to the end at once.</summary>
    public void Finish()
    {
        // What it changes may ask for its end once more.
        if (IsDone || isFinishing)
            return;
        isFinishing = true;
        try
        {
            Complete();
        }
        finally
        {
            isFinishing = false;
        }
        End();
    }

    private float delay;
    private double waited;
    private bool isFinishing;
    private float head;
    private Action? first;
    private bool hasBegun;
    private int rounds = 1;
    private int round;
    private bool yoyo;
    private Action? done;

    internal bool IsRealTime { get; private set; }

    /// <summary>What it changes was destroyed.</summary>
    internal bool IsLost { get; private set; }

    /// <summary>Whether the tween has come to its end, and was not merely stopped.</summary>
    internal bool HasEnded { get; private set; }

    private protected virtual bool CanTurnBack => false;

    private protected bool IsBackwards => yoyo && round % 2 == 1;

    /// <summary>Whether the last round runs backwards; one without an end is completed in the round that it is in.</summary>
    private protected bool EndsBackwards => yoyo && (rounds > 0 ? rounds - 1 : round) % 2 == 1;

    /// <summary>Takes as much of the time as it needs. True when it has ended; what is left then goes to the next in the chain.</summary>
    internal bool Advance(ref double time)
    {
        if (HasEnded)
            return true;
        double wait = Math.Min(time, delay - waited);
        if (wait > 0)
        {
            waited += wait;
            time -= wait;
        }
        if (waited < delay)
            return false;
        Begin(ref time);
        while (!IsDone)
        {
            double before = time;
            if (!PlayRound(ref time) || IsDone)
                return HasEnded;
            if (++round == rounds)
            {
                End();
                return true;
            }
            Rewind();
            // Rounds that take no time would go on for ever inside one frame.
            if (time >= before)
                return false;
        }
        return HasEnded;
    }

    internal virtual void Reset()
    {
        IsDone = false;
        HasEnded = false;
        IsLost = false;
        waited = 0;
        hasBegun = false;
        round = 0;
        Rewind();
    }

    private void Begin(ref double time)
    {
        if (hasBegun)
            return;
        hasBegun = true;
        time += head;
        Stage.CallEach(first);
    }

    /// <summary>Shows the state that it has some seconds after its start, which may lie before or behind the one it shows now.</summary>
    internal void Seek(double seconds)
    {
        seconds -= delay;
        if (Length <= 0 || rounds == 0)
        {
            ShowAt(Math.Clamp(seconds, 0, Length));
            return;
        }
        double at = Math.Clamp(seconds, 0, Length * rounds);
        round = Math.Min(rounds - 1, (int)(at / Length));
        ShowAt(at - round * Length);
    }

    /// <summary>Seconds of one round.</summary>
    private protected abstract double Length { get; }

    /// <summary>Shows the state at that time of the current round.</summary>
    private protected abstract void ShowAt(double time);

    private protected abstract bool PlayRound(ref double time);

    private protected abstract void Rewind();

    private protected abstract void Complete();

    private protected void Lose()
    {
        IsLost = true;
        Stop();
    }

    private void End()
    {
        IsDone = true;
        HasEnded = true;
        Stage.CallEach(done);
    }
}
