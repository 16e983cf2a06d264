namespace LocalServer.Storage;

/// <summary>When the server last knew what time it was.</summary>
public sealed class Clock : Record
{
    public DateTime At { get; set; }

    public override string Key() => "clock";

    public static void Note(Records records, DateTime now) => (records.Find<Clock>("clock") ?? records.Add(new Clock())).At = now;
}
