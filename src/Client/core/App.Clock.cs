namespace Orvane.Core;

public sealed partial class App
{
    private static DateTimeOffset startedAt = TimeProvider.System.GetUtcNow();

    /// <summary>What <see cref="ForwardNow"/> has told last, and how far the device's clock has been set back since the start.</summary>
    private static DateTimeOffset latest;

    private static TimeSpan setBack;

    /// <summary>Where all time comes from. Tests put their own clock here.</summary>
    public static TimeProvider Clock
    {
        get;
        set
        {
            field = value;
            startedAt = value.GetUtcNow();
            (latest, setBack) = (default, default);
        }
    } = TimeProvider.System;

    /// <summary>Seconds since the start. Those count that the device has slept, but nothing does that sets its clock back.</summary>
    public static float realtimeSinceStartup => (float)(ForwardNow - startedAt).TotalSeconds;

    /// <summary>The device's clock, which goes on from where it was when somebody sets it back: nothing waits until it has caught up.</summary>
    public static DateTimeOffset ForwardNow
    {
        get
        {
            var now = Clock.GetUtcNow();
            if (now + setBack < latest)
                setBack = latest - now;
            return latest = now + setBack;
        }
    }

    /// <summary>The server's clock: the time it last told plus what has passed since. The device's local time before it told any.</summary>
    public static DateTime Now
    {
        get
        {
            var config = ServerConfig.Instance;
            return config.ServerTime is { } told
                ? told.AddSeconds(realtimeSinceStartup - config.realtimeSinceStartup)
                : Clock.GetLocalNow().DateTime;
        }
    }
}
