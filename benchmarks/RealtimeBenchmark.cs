/*
 * Starts a server on a temporary folder, subscribes a thousand clients to one channel and times
 * each message until a client's callback has it. Measure publishes twice over: first one message
 * at a time for the delays, then all at once for the throughput. The clients share the delays list
 * and the listening count, and Listen runs stage frames and lets every client handle its messages
 * until a condition on these holds.
 */
using System.Diagnostics;
using Engine;
using Faye;
using LocalServer;
using Orvane.Core;

namespace Benchmarks;

/// <summary>How fast news reaches a thousand players who listen to the same channel, through the server and the client's own connection.</summary>
public sealed class RealtimeBenchmark : IBenchmark
{
    private const int Subscribers = 1000;
    private const int Messages = 100;
    private const string Channel = "/chat/world";
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    public string Name => "realtime";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var folder = Directory.CreateTempSubdirectory("library").FullName;
        var server = GameServer.Start(new ServerSettings { DataFolder = folder }).GetAwaiter().GetResult();
        // The connections go by the clock of a stage.
        var stage = GameStart.CreateStage();
        var delays = new List<double>(Subscribers * Messages);
        var listening = 0;
        var clients = Enumerable
            .Range(0, Subscribers)
            .Select(_ => new Faye.Client(server.Address + "/faye", new Logger(Logger.LogLevel.Fatal)))
            .ToList();
        foreach (var client in clients)
            client.Subscribe(
                Channel,
                message => delays.Add(Stopwatch.GetElapsedTime((long)message["data"]!["sent"]!).TotalMilliseconds),
                () => listening++
            );
        // Publishing waits for all subscriptions, since the counts awaited below need every client
        // to hear every message.
        Listen(stage, clients, () => listening == Subscribers);

        // One after the other tells the delay; all at once, how much goes through.
        for (var number = 1; number <= Messages; number++)
        {
            Publish();
            Listen(stage, clients, () => delays.Count == Subscribers * number);
        }
        // Copied before the burst, so that the median and 99th percentile see only the 100,000
        // delays of single messages.
        var single = delays.Order().ToList();
        var before = Stopwatch.GetTimestamp();
        for (var number = 0; number < Messages; number++)
            Publish();
        // The list still holds the first phase's 100,000 delays, so the burst is through at
        // 200,000.
        Listen(stage, clients, () => delays.Count == 2 * Subscribers * Messages);
        var seconds = Stopwatch.GetElapsedTime(before).TotalSeconds;

        clients.ForEach(client => client.Dispose());
        server.DisposeAsync().AsTask().Wait();
        Directory.Delete(folder, recursive: true);
        yield return new("realtime-messages", Subscribers * Messages / seconds, "1/s");
        yield return new("realtime-delay-median", single[single.Count / 2], "ms");
        yield return new("realtime-delay-99th", single[single.Count * 99 / 100], "ms");

        // The timestamp can be compared on arrival because server and clients run in this one
        // process.
        void Publish() => server.Channels.Publish(Channel, new { Sent = Stopwatch.GetTimestamp() });
    }

    private static void Listen(Stage stage, List<Faye.Client> clients, Func<bool> done)
    {
        // Patience starts anew with each call, not once for the whole benchmark.
        for (var start = Stopwatch.GetTimestamp(); !done(); )
        {
            if (Stopwatch.GetElapsedTime(start) > patience)
                throw new TimeoutException("Not everybody has heard everything");
            stage.Frame();
            clients.ForEach(client => client.HandleMessage());
        }
    }
}
