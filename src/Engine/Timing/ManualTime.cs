namespace Engine;

/// <summary>A time that stands still until it is moved: for tests and for pictures of a certain moment.</summary>
public sealed class ManualTime(DateTimeOffset? start = null) : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => now.Ticks;

    public override DateTimeOffset GetUtcNow() => now;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public void Advance(double seconds) => now += TimeSpan.FromTicks((long)Math.Round(seconds * TimeSpan.TicksPerSecond));

    public void Set(DateTimeOffset time) => now = time;

    private DateTimeOffset now = start ?? new DateTimeOffset(2026, 4, 1, 3, 0, 0, TimeSpan.Zero);
}
