namespace Faye;

/// <summary>
/// Calls back on the main thread after some seconds of real time, however fast the game runs. Any thread may start one; disposing cancels it.
/// </summary>
internal sealed class Timer : IDisposable
{
    public static Timer FromSeconds(Stage stage, double seconds, Action action)
    {
        var timer = new Timer();
        stage.Post(() => stage.Timers.Delay(seconds, () => timer.Run(action), realTime: true));
        return timer;
    }

    public static Timer FromMilliseconds(Stage stage, double ms, Action action) => FromSeconds(stage, ms / 1000, action);

    public void Dispose() => cancelled = true;

    private volatile bool cancelled;

    private void Run(Action action)
    {
        if (!cancelled)
            action();
    }
}
