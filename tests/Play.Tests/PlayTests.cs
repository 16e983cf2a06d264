using System.Diagnostics;

namespace Play.Tests;

/// <summary>The game as players have it: the command, its window, the mouse, and the server that comes along.</summary>
public sealed class PlayTests : IDisposable
{
    [Fact]
    public void A_player_taps_his_way_home_and_nothing_is_left_when_he_has_closed_the_window()
    {
        using var screen = new HiddenScreen(root);
        game = screen.Start(Path.Combine(root, "play"), "--player", "advanced", "--data", folder);
        Await("the title", () => !screen.IsBlank);
        // There lies the button below the terms. Everything else on the way takes a tap anywhere.
        Await("home", () => HasAskedForHome, () => screen.Tap(640, 435));
        Await("home's picture", () => !screen.IsBlank);

        screen.CloseWindow();
        Assert.True(game.WaitForExit(patience), "The game goes on without its window.");
        Assert.Equal(0, game.ExitCode);
        Assert.True(SpinWait.SpinUntil(() => !IsSomebodyLeft, patience), "The server goes on without the game.");
        Assert.Equal("", Errors);
    }

    public void Dispose()
    {
        if (game is { HasExited: false })
        {
            game.Kill(entireProcessTree: true);
            game.WaitForExit();
        }
        game?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>In real time, on a machine that may have much else to do; and the game may have to be built first.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(15);

    private static readonly string root = FindRoot();

    private readonly string folder = Directory.CreateTempSubdirectory("player").FullName;
    private Process? game;

    private string Errors => Read("errors.txt");

    private string Requests => Read("server/server.log");

    /// <summary>Nothing else asks for these pictures.</summary>
    private bool HasAskedForHome => Requests.Contains("home_icons");

    /// <summary>Whoever belongs to this game has its folder on his command line.</summary>
    private bool IsSomebodyLeft => Directory.GetDirectories("/proc").Any(process => Read(process + "/cmdline").Contains(folder));

    private void Await(string what, Func<bool> hasCome, Action? meanwhile = null)
    {
        for (var waited = Stopwatch.StartNew(); !hasCome(); Thread.Sleep(500))
        {
            if (game!.HasExited || Errors.Length > 0 || waited.Elapsed > patience)
                Assert.Fail($"After {waited.Elapsed.TotalSeconds:0} s the player does not see {what}.\n{Errors}{Requests}");
            meanwhile?.Invoke();
        }
    }

    /// <returns>Nothing where there is no such file, or no more.</returns>
    private string Read(string file)
    {
        try
        {
            return File.ReadAllText(Path.Combine(folder, file));
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    private static string FindRoot()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "play")))
            folder = Path.GetDirectoryName(folder) ?? throw new FileNotFoundException("There is no ./play above the tests.");
        return folder;
    }
}
