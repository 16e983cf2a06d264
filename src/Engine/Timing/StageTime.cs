/*
 * Serves game time through the TimeProvider interface, choosing between stage and system anew at
 * each call. Timestamps follow the clock's game seconds, while dates come from its source and go
 * on when the game stands still. A timer is a chain of single calls in the stage's Timers, each
 * ring ordering the next.
 */
namespace Engine;

/// <summary>
/// The stage's game time for streams that wait (<c>Observable.Timer</c>, <c>Interval</c>): they call on the stage's thread and stand still
/// with the game. A thread without a stage has the system's time.
/// </summary>
internal sealed class StageTime : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>
    /// Both branches count in TimeSpan ticks to match the frequency above: 1.5 game seconds give
    /// 15,000,000.
    /// </summary>
    public override long GetTimestamp() =>
        Stage.HasCurrent ? (long)(Stage.Current.Clock.Game * TimeSpan.TicksPerSecond) : System.GetElapsedTime(0).Ticks;

    public override DateTimeOffset GetUtcNow() => Stage.HasCurrent ? Stage.Current.Clock.Source.GetUtcNow() : System.GetUtcNow();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        Stage.HasCurrent
            ? new StageTimer(Stage.Current.Timers, () => callback(state), dueTime, period)
            : System.CreateTimer(callback, state, dueTime, period);

    private sealed class StageTimer : ITimer
    {
        public StageTimer(Timers timers, Action action, TimeSpan due, TimeSpan period)
        {
            (this.timers, this.action) = (timers, action);
            Change(due, period);
        }

        public bool Change(TimeSpan due, TimeSpan newPeriod)
        {
            // Without this the earlier call would still ring beside the new one.
            waiting?.Dispose();
            period = newPeriod;
            // An infinite due time is negative and leaves the timer unset; zero still waits for a
            // run of Timers.
            waiting = due < TimeSpan.Zero ? null : timers.Delay(due.TotalSeconds, Ring);
            return true;
        }

        public void Dispose()
        {
            waiting?.Dispose();
            waiting = null;
            period = Timeout.InfiniteTimeSpan;
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        private readonly Timers timers;
        private readonly Action action;
        private TimeSpan period;
        private IDisposable? waiting;

        private void Ring()
        {
            // Set before the action, so that a Change or Dispose in there has the last word. The
            // period counts from this ring: one second, rung at 1.02, is due again at 2.02.
            waiting = period > TimeSpan.Zero ? timers.Delay(period.TotalSeconds, Ring) : null;
            action();
        }
    }
}
