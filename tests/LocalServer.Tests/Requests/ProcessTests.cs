/*
 * Runs the built server as a process of its own, to check what only a real process can show: being
 * killed, a full disk, and the end of whoever started it. Start launches it and reads the address
 * from its first line of output; Kill ends it and waits until it is gone. Folder and port stay the
 * same for the whole test, so a server that is started again finds its data and the client finds
 * the server.
 */
using System.Diagnostics;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Requests;

/// <summary>The server as the program that the game starts.</summary>
public sealed class ProcessTests : IDisposable
{
    private const int Deaths = 6;

    private readonly string folder = Directory.CreateTempSubdirectory("library").FullName;
    private readonly HeldPort port = new();
    private Process? server;

    [Fact]
    public async Task Nothing_that_was_confirmed_is_lost_when_it_is_killed_and_nothing_is_done_twice()
    {
        var address = await Start();
        using var client = new TestClient(address);
        await client.LogIn("device");
        // Runs beside the loop below, which goes on sending until the last death is over, so that
        // the kills fall in the midst of requests.
        var killing = Task.Run(async () =>
        {
            var random = new Random(7);
            for (var death = 0; death < Deaths; death++)
            {
                await Task.Delay(random.Next(20, 400));
                Kill();
                await Start();
            }
        });
        var said = new List<string>();
        while (!killing.IsCompleted)
        {
            said.Add($"{said.Count}");
            // The contents are running numbers, so a lost message shows as a gap and a repeated
            // one as a double.
            await Insist(client, said[^1]);
        }
        // The loop also ends if the task has failed; awaiting it brings that failure to light.
        await killing;
        var kept = (await client.Get("messages"))["world"]!
            .Where(message => (int)message["player"]!["id"]! == client.PlayerId)
            .Select(message => (string?)message["content"])
            .ToList();
        // Only as many as the server still lists are compared: if it lists 50 of 200, they must be
        // 150 to 199 in this order.
        Assert.Equal(said.TakeLast(kept.Count), kept);
    }

    [Fact]
    public async Task On_a_full_disk_it_refuses_changes_and_goes_on_answering()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "The size of files is limited by a shell.");
        // Ignoring the signal makes a write beyond the limit fail instead of ending the process.
        // With exec the server takes the shell's place, so Kill and the standard streams reach the
        // server itself.
        var address = await Start("sh", "-c", "trap '' XFSZ; ulimit -f 4000; exec \"$0\" \"$@\"");
        using var client = new TestClient(address);
        await client.LogIn("device");
        TestAnswer answer;
        do answer = await client.Ask("messages", new { message = new { content = "まだ入る", kind = (int)ChatChannel.World } });
        while (answer.Status == AnswerStatus.Done);
        Assert.Equal(AnswerStatus.Refused, answer.Status);
        Assert.NotEmpty((await client.Get("messages"))["world"]!);
        // The failure before has left nothing open.
        Assert.Equal(answer, await client.Ask("messages", new { message = new { content = "まだ入る", kind = (int)ChatChannel.World } }));
    }

    [Fact]
    public async Task It_ends_with_whoever_started_it()
    {
        await Start();
        // The test holds the other end of the server's input; closing it looks to the server as if
        // its starter had gone.
        server!.StandardInput.Close();
        await server.WaitForExitAsync().WaitAsync(TestServer.LongestWait);
        Assert.Equal(0, server.ExitCode);
    }

    public void Dispose()
    {
        // The server must be gone before its folder is deleted.
        Kill();
        port.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Sends the same request until it is answered.</summary>
    private static async Task Insist(TestClient client, string content)
    {
        // The name of the request is the same in each attempt. If the server was killed after
        // doing it but before answering, the next one can recognise it and does not say it twice.
        while (true)
            try
            {
                var body = JObject.FromObject(new { message = new { content, kind = (int)ChatChannel.World } });
                (await client.Send(HttpMethod.Post, "messages", body, $"saying {content}")).Expect();
                return;
            }
            catch (HttpRequestException)
            {
                await Task.Delay(20);
            }
    }

    /// <param name="through">A command that starts the server.</param>
    private async Task<string> Start(params string[] through)
    {
        string[] command =
        [
            .. through,
            Path.Combine(AppContext.BaseDirectory, "LocalServer"),
            "--data",
            folder,
            "--player",
            "advanced",
            "--port",
            $"{port.Number}",
            // Nobody else says and asks so much.
            "--talk",
            $"{int.MaxValue}",
            "--requests",
            $"{int.MaxValue}",
        ];
        var program = new ProcessStartInfo(command[0], command[1..])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            // The runtime's own memory would count as a file.
            Environment = { ["DOTNET_EnableWriteXorExecute"] = "0" },
        };
        server = Process.Start(program)!;
        // Waits until the server says that it is ready, so that no caller asks too early.
        var ready = await server.StandardOutput.ReadLineAsync();
        Assert.StartsWith("ready http://127.0.0.1:", ready);
        return ready!["ready ".Length..];
    }

    private void Kill()
    {
        // Does nothing when no server is running, so Dispose may call it after any test. Waiting
        // for the exit frees port and folder for the next Start.
        server?.Kill();
        server?.WaitForExit();
        server?.Dispose();
        server = null;
    }
}
