namespace Orvane.Core;

public sealed partial class App
{
    private static long _startedAt = TimeProvider.System.GetTimestamp();

    /// <summary>Where all time comes from. Tests put their own clock here.</summary>
    public static TimeProvider Clock
    {
        get;
        set
        {
            field = value;
            _startedAt = value.GetTimestamp();
        }
    } = TimeProvider.System;

    /// <summary>Seconds of real time since the start, whatever happens to the device's clock.</summary>
    public static float realtimeSinceStartup => (float)Clock.GetElapsedTime(_startedAt).TotalSeconds;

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
