namespace Engine;

/// <summary>
/// A change, or a whole chain of them, that plays forwards and backwards as often as one likes: how a screen enters and leaves.
/// </summary>
/// <param name="whole">What it plays. It must have an end.</param>
/// <param name="realTime">Goes on while the game stands still.</param>
public sealed class Timeline(Tween whole, bool realTime = false)
{
    /// <summary>Runs at each end, with true after playing forwards. It may be replaced at any time.</summary>
    public Action<bool>? Ended { get; set; }

    /// <summary>Seconds from the beginning.</summary>
    public double Position { get; private set; }

    public void PlayForwards() => PlayTo(whole.Duration, isForwards: true);

    /// <summary>From wherever it is. At its beginning already, it ends all the same: who waits for it to leave goes on.</summary>
    public void PlayBackwards() => PlayTo(0, isForwards: false);

    /// <summary>Leaves everything as it is now.</summary>
    public void Stop() => driver?.Stop();

    private Tween? driver;

    private void PlayTo(double end, bool isForwards)
    {
        Stop();
        double from = Position;
        driver = Tween
            .Number(0, 1, (float)Math.Abs(end - from), share => Show(from + (end - from) * share))
            .Then(() => Ended?.Invoke(isForwards));
        if (realTime)
            driver.InRealTime();
        driver.Start();
    }

    private void Show(double seconds)
    {
        Position = seconds;
        whole.Seek(seconds);
    }
}
