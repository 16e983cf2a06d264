namespace Orvane.Util;

/// <summary>Calls back after some seconds of game time, once or again and again. It outlives scenes.</summary>
public sealed class GameTimer
{
    public GameTimer(float seconds, Action callback, bool periodic)
    {
        this.seconds = seconds;
        this.callback = callback;
        this.periodic = periodic;
        running = Utils.DelayCall(seconds, Ring);
    }

    public void Cancel() => running.Dispose();

    /// <summary>Ends it with a call at once.</summary>
    public void Fire()
    {
        Cancel();
        callback();
    }

    private readonly float seconds;
    private readonly Action callback;
    private readonly bool periodic;
    private IDisposable running;

    private void Ring()
    {
        // The next call is asked for first, so that this one can cancel it.
        if (periodic)
            running = Utils.DelayCall(seconds, Ring);
        callback();
    }
}
