using Orvane.Core;
using Orvane.VO;
using Rules.Masters;

// The session, the master store and the clock belong to the process: its tests run one after another.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Client.Tests.data;

/// <summary>
/// A session with a clock that stands still and a small master store. Leaving it forgets both.
/// <code>using var world = new TestWorld("2026/04/01 12:00", """{ "item_masters": [{ "code": "a" }] }""");</code>
/// </summary>
public sealed class TestWorld : IDisposable
{
    private readonly StillClock clock = new();

    public TestWorld(string now = "2026/04/01 12:00", string masters = "{}")
    {
        MoveTo(now);
        App.Clock = clock;
        // What a server of the test before has told of the time counts no more.
        ServerConfig.Instance = new ServerConfig();
        Install(RecordBinder.Read<MasterVO>(masters));
        App.Instance = new App();
    }

    public AppCore Core => App.core;

    public MasterVO Masters => MasterVO.Instance;

    /// <summary>A session with all the sample data of <c>content/master</c>.</summary>
    public static TestWorld WithSamples(string now = "2026/04/01 12:00")
    {
        var world = new TestWorld(now);
        Install(RecordBinder.Read<MasterVO>(Samples(App.Now)));
        return world;
    }

    public static byte[] Samples(DateTime now) => MasterPacker.Pack(Path.Combine(GameFolder.Content, "master"), now);

    public void MoveTo(string now) => clock.Now = DateTime.Parse(now);

    public void Pass(TimeSpan time) => clock.Now += time;

    public void Dispose()
    {
        App.Instance = null;
        App.Clock = TimeProvider.System;
        GameStart.BeginAnew(settings: null);
    }

    private static void Install(MasterVO masters)
    {
        MasterAsset.Instance = new MasterAsset { masterVO = masters };
        masters.Initialize();
    }

    private sealed class StillClock : TimeProvider
    {
        public DateTime Now { get; set; }

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override DateTimeOffset GetUtcNow() => new(Now, TimeSpan.Zero);

        public override long GetTimestamp() => Now.Ticks;
    }
}
