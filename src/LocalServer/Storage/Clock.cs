namespace LocalServer.Storage;

/// <summary>When the server last knew what time it was.</summary>
public sealed class Clock : Record
{
    public DateTime At { get; set; }

    public override string Key() => "clock";

    /// <summary>An earlier time is none to note: <see cref="Records.BelieveClock"/> sees by it that the clock was ahead.</summary>
    public static void Note(Records records, DateTime now)
    {
        var clock = records.Find<Clock>("clock") ?? records.Add(new Clock());
        if (now > clock.At)
            clock.At = now;
    }
}
