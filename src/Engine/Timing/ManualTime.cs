namespace Engine;

/// <summary>
/// A time that stands still until it is moved: for tests and for pictures of a certain moment. Its timers come due as it moves, in the
/// thread that moves it.
/// </summary>
public sealed class ManualTime(DateTimeOffset? start = null) : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Volatile.Read(ref ticks);

    public override DateTimeOffset GetUtcNow() => new(GetTimestamp() + Volatile.Read(ref slept), TimeSpan.Zero);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public void Advance(double seconds) => MoveTo(ticks + (long)Math.Round(seconds * TimeSpan.TicksPerSecond));

    public void Set(DateTimeOffset time) => MoveTo(time.UtcTicks - slept);

    /// <summary>The machine sleeps: its clock goes on, and what counts its seconds stands still, with all timers.</summary>
    public void Sleep(double seconds) => Interlocked.Add(ref slept, (long)Math.Round(seconds * TimeSpan.TicksPerSecond));

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new ManualTimer(this, () => callback(state));
        timer.Change(dueTime, period);
        return timer;
    }

    private readonly List<ManualTimer> timers = [];

    /// <summary>Other threads read it while it moves.</summary>
    private long ticks = (start ?? new DateTimeOffset(2026, 4, 1, 3, 0, 0, TimeSpan.Zero)).UtcTicks;

    private long slept;

    private void MoveTo(long time)
    {
        Volatile.Write(ref ticks, time);
        while (TakeDue(time) is { } timer)
            timer.Run();
    }

    private ManualTimer? TakeDue(long time)
    {
        lock (timers)
        {
            var next = timers.Count == 0 ? null : timers.MinBy(static timer => timer.Due);
            if (next is null || next.Due > time)
                return null;
            timers.Remove(next);
            if (next.Period > 0)
            {
                next.Due += next.Period;
                timers.Add(next);
            }
            return next;
        }
    }

    private sealed class ManualTimer(ManualTime time, Action run) : ITimer
    {
        public long Due { get; set; }

        /// <summary>0 when it runs once.</summary>
        public long Period { get; private set; }

        public void Run() => run();

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (time.timers)
            {
                time.timers.Remove(this);
                if (dueTime == Timeout.InfiniteTimeSpan)
                    return true;
                (Due, Period) = (time.GetTimestamp() + dueTime.Ticks, Math.Max(0, period.Ticks));
                time.timers.Add(this);
                return true;
            }
        }

        public void Dispose()
        {
            lock (time.timers)
                time.timers.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
