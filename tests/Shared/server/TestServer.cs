using System.Diagnostics;
using Engine;
using LocalServer.Players;
using LocalServer.Requests;

namespace LocalServer.Tests;

/// <summary>A server of its own for one test, in an empty folder, with a clock that stands until the test moves it.</summary>
public sealed class TestServer : IAsyncDisposable
{
    /// <summary>
    /// Ends a test that would hang for ever. It is no measure of anything: a busy machine takes a minute for what is done at once elsewhere.
    /// </summary>
    public static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(5);

    /// <summary>Waits until that holds, however long others take for it.</summary>
    /// <param name="meanwhile">Runs again and again until then.</param>
    public static async Task Until(Func<bool> holds, Action meanwhile)
    {
        for (var begun = Stopwatch.StartNew(); !holds(); await Task.Delay(5))
        {
            if (begun.Elapsed > LongestWait)
                throw new TimeoutException("It never happens");
            meanwhile();
        }
    }

    private readonly string folder = Directory.CreateTempSubdirectory("library").FullName;

    private readonly HeldPort port = new();
    private bool isStopped;

    /// <summary>Other tests compute for seconds, and a busy machine gives the servers beside them hardly any further threads.</summary>
    static TestServer() => ThreadPool.SetMinThreads(64, 64);

    private TestServer() { }

    public ManualTime Time { get; } = new();

    public GameServer Server { get; private set; } = null!;

    /// <param name="mostRequests">As long as the clock stands nobody would have his turn who has to wait.</param>
    public static async Task<TestServer> Start(
        ReadyPlayer player = ReadyPlayer.Advanced,
        bool battlesOnServer = false,
        bool letsDevelopersIn = false,
        int mostTalk = 30,
        int mostRequests = int.MaxValue
    )
    {
        var test = new TestServer();
        test.Settings = new ServerSettings
        {
            DataFolder = test.folder,
            Port = test.port.Number,
            Player = player,
            Time = test.Time,
            Seed = 1,
            BattlesOnServer = battlesOnServer,
            LetsDevelopersIn = letsDevelopersIn,
            MostTalk = mostTalk,
            MostRequests = mostRequests,
        };
        test.Server = await GameServer.Start(test.Settings);
        return test;
    }

    private ServerSettings Settings { get; set; } = null!;

    /// <summary>Where it keeps everything.</summary>
    public string Folder => folder;

    /// <summary>The lines that it has written since it was started last.</summary>
    public async Task<string[]> ReadLog()
    {
        var log = new FileStream(Path.Combine(folder, "server.log"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        using var reader = new StreamReader(log);
        return (await reader.ReadToEndAsync()).Split('\n');
    }

    /// <summary>Ends it, so that its files can be touched.</summary>
    public async Task Stop()
    {
        if (!isStopped)
            await Server.DisposeAsync();
        isStopped = true;
    }

    /// <summary>Stops it and starts it again on the same port, as the game does when it has died.</summary>
    public Task Restart() => Restart(Settings);

    /// <summary>The same with the copy of what it had kept.</summary>
    public Task GoBackToCopy() => Restart(Settings with { GoesBackToCopy = true });

    private async Task Restart(ServerSettings settings)
    {
        await Stop();
        Server = await GameServer.Start(settings);
        isStopped = false;
    }

    /// <summary>A client that has logged in.</summary>
    public async Task<TestClient> LogIn(string device = "device")
    {
        var client = new TestClient(Server.Address);
        await client.LogIn(device);
        return client;
    }

    /// <summary>Does what no request does, in the client's place.</summary>
    public Task Act(TestClient client, Action<Call> action) => Call.Act(Server.World, call =>
        {
            call.Become(call.Records.Find<Player>(client.PlayerId)!);
            action(call);
        });

    public async Task<T> Act<T>(TestClient client, Func<Call, T> look)
    {
        T seen = default!;
        await Act(client, call =>
        {
            seen = look(call);
        });
        return seen;
    }

    public async ValueTask DisposeAsync()
    {
        await Stop();
        port.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
