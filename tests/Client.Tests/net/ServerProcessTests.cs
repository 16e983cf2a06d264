/*
 * Runs ServerProcess against small shell scripts that say "ready ADDRESS", and checks how it
 * restarts, gives up, reports a failure and passes on its address. Start writes the script into a
 * folder that belongs to the one test case, makes it executable and launches it. Some scripts add
 * a line to the file at Calls for each run and count these lines to decide whether to die or to
 * stay. The tests watch Address and Failure from outside until one of them changes.
 */
using LocalServer.Tests;
using Orvane.Core;

namespace Client.Tests.net;

/// <summary>The server's program is a short script here, which writes down how it was called.</summary>
public sealed class ServerProcessTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("server").FullName;

    private string Calls => Path.Combine(folder, "calls");

    [Fact]
    public void One_that_dies_comes_back_at_its_address_until_the_game_ends()
    {
        // The first run counts one line, skips cat and ends at once. The second counts two and
        // stays in cat until its input ends.
        using var server = Start(
            $"echo \"$@\" >> {Calls}; echo ready http://127.0.0.1:4711; [ $(wc -l < {Calls}) = 1 ] || cat > /dev/null"
        );
        WaitUntil(() => File.Exists(Calls) && File.ReadAllLines(Calls).Length == 2);

        // The second call carries the port that the first run had announced, which keeps the
        // address the same.
        Assert.Equal(["--data here", "--data here --port 4711"], File.ReadAllLines(Calls));
        Assert.Equal("http://127.0.0.1:4711", server.Address);
        server.Dispose();
        Assert.Equal(2, File.ReadAllLines(Calls).Length);
    }

    /// <summary>
    /// With 4, the runs that count 1 to 4 lines kill themselves and the fifth gets through. With 9,
    /// the process has to give up before a tenth run could succeed.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(9, false)]
    public void One_that_is_killed_while_it_begins_comes_back_unless_that_never_ends(int times, bool isBack)
    {
        using var server = Start(
            $"echo call >> {Calls}; [ $(wc -l < {Calls}) -gt {times} ] || kill -9 $$; echo ready http://127.0.0.1:4711; cat > /dev/null"
        );
        WaitUntil(() => server.Address is not null || server.Failure is not null);
        // When it gave up, only the missing address is compared; the wording of the failure is
        // left open.
        Assert.Equal((isBack, null), (server.Address is not null, isBack ? server.Failure : null));
    }

    [Fact]
    public void One_that_can_not_start_says_why_and_starts_when_nothing_is_in_its_way_any_more()
    {
        string rival = Path.Combine(folder, "rival");
        File.WriteAllText(rival, "");
        using var server = Start(
            $"[ -e {rival} ] && {{ echo 'the folder is taken' >&2; exit 1; }}; echo ready http://127.0.0.1:4711; cat > /dev/null"
        );
        WaitUntil(() => server.Failure is not null);
        Assert.Equal("the folder is taken", server.Failure);

        // The file has to go before the new try, or the script would exit with 1 again.
        File.Delete(rival);
        server.TryAgain();
        WaitUntil(() => server.Address is not null);
        Assert.Null(server.Failure);
    }

    /// <summary>The terms are read before anybody has logged in.</summary>
    [Fact]
    public void The_games_pages_lie_on_it_before_any_login()
    {
        using var server = ServerProcess.Current = Start("echo ready http://127.0.0.1:4711; cat > /dev/null");
        try
        {
            WaitUntil(() => server.Address is not null);
            Assert.Equal("http://127.0.0.1:4711", ServerConfig.Instance.siteHost);
        }
        finally
        {
            // Current is static, so it would otherwise stay set for tests that run later.
            ServerProcess.Current = null;
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private ServerProcess Start(string script)
    {
        // Skipping throws, so on Windows nothing below is reached.
        Assert.SkipWhen(OperatingSystem.IsWindows(), "The script is one for a shell.");
        string program = Path.Combine(folder, "server");
        File.WriteAllText(program, "#!/bin/sh\n" + script + "\n");
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        return ServerProcess.Start(program, "--data", "here");
    }

    private static void WaitUntil(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(condition, TestServer.LongestWait));
}
