using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Rules.Protocol;

namespace Orvane.Core;

/// <summary>
/// The game server beside the game, a program of its own. It is started off the main thread, started again at the same address when it dies, and
/// ends with the game, also when the game is killed: it listens to its input, whose other end the game holds.
/// </summary>
public sealed class ServerProcess : IDisposable
{
    /// <summary>The server of this run; null when the player has named another one.</summary>
    public static ServerProcess? Current { get; set; }

    /// <summary>Starts the server of this run; it keeps its data in the player's folder, and ends when that is left.</summary>
    /// <param name="player">"fresh" or "advanced", for a folder in which nobody has played yet.</param>
    /// <param name="ahead">How far its clock goes before the machine's: clients follow the server's.</param>
    /// <param name="startSignal">Starts it: until then it leaves the machine to others.</param>
    public static void StartBeside(PlayerFolder folder, string player, TimeSpan ahead = default, Task? startSignal = null) =>
        Current = Begin(
            startSignal ?? Task.CompletedTask,
            folder.Server,
            Path.Combine(ContentFolders.Build, "server", "LocalServer"),
            ["--data", folder.Server, "--player", player, "--ahead", ((long)ahead.TotalSeconds).ToString(CultureInfo.InvariantCulture)]
        );

    /// <param name="program">The server's program.</param>
    /// <param name="arguments">Where it keeps its data, who plays ...</param>
    public static ServerProcess Start(string program, params string[] arguments) =>
        Begin(Task.CompletedTask, folder: null, program, arguments);

    /// <summary>Where it can be asked: "http://127.0.0.1:PORT". Null until it is ready for the first time.</summary>
    public string? Address => address;

    /// <summary>Why it can't be started; null while there is hope.</summary>
    public string? Failure => failure;

    /// <summary>The same, for words to the player.</summary>
    public StartFailure FailureKind { get; private set; }

    /// <summary>When the copy was made with which it might start again; null when there is none, or when that would not help.</summary>
    public DateTime? FailureCopy { get; private set; }

    /// <summary>Whether its last start was with the copy: when that fails, the player has still to hear why.</summary>
    public bool WentBackToCopy { get; private set; }

    /// <summary>Where it keeps its data; null when only whoever has started it knows.</summary>
    public string? Folder { get; private init; }

    /// <summary>Whether the server has run in this folder before, so that somebody may have played.</summary>
    public bool HasRecords { get; private init; }

    /// <summary>Null when nobody has played on it, or when it can't be asked.</summary>
    public async Task<KeptPlayer?> WhoPlayedLast()
    {
        try
        {
            return await Ask(KeptPlayer.Question) is { } line ? KeptPlayer.Read(line) : null;
        }
        catch (JsonException problem)
        {
            Log.Error("The game server does not tell who has played: " + problem.Message);
            return null;
        }
    }

    /// <summary>Whether a login has failed over what the server keeps.</summary>
    /// <returns>When the copy was made with which it might succeed; null when that would not help.</returns>
    public async Task<DateTime?> FindCopyForLogin() => KeptCopy.Read(await Ask(KeptCopy.Question));

    /// <summary>Starts it again with its copy. When that fails as well, everything stays as it was.</summary>
    public void GoBackToCopy()
    {
        goesBackToCopy = true;
        // Nobody is logged in who would have to find it again.
        address = null;
        lock (gate)
            process?.StandardInput.Close();
        TryAgain();
    }

    /// <returns>Null when it can't be asked.</returns>
    private async Task<string?> Ask(string question)
    {
        Process? server;
        lock (gate)
            server = address is null ? null : process;
        if (server is null)
            return null;
        try
        {
            await server.StandardInput.WriteLineAsync(question);
            return await server.StandardOutput.ReadLineAsync();
        }
        catch (Exception problem) when (problem is IOException or InvalidOperationException)
        {
            Log.Error($"The game server does not tell {question}: {problem.Message}");
            return null;
        }
    }

    /// <summary>What kept it from starting may be gone by now.</summary>
    public void TryAgain()
    {
        if (failure is null)
            return;
        failure = null;
        tryAgain.Release();
    }

    /// <summary>The game is being ended from outside, and its server perhaps as well: that is no error, and it need not come back.</summary>
    public void ExpectEnd() => hasEnded = true;

    /// <summary>Lets the server end, and waits until it has closed its files.</summary>
    public void Dispose()
    {
        lock (gate)
        {
            hasEnded = true;
            // Under the lock: a server that dies at this moment takes its input with it.
            process?.StandardInput.Close();
        }
        end.TrySetResult();
        tryAgain.Release();
        keeping.Wait(longestEnd);
    }

    private const string readyWord = "ready ";

    /// <summary>A server that dies at once again and again must not keep the machine busy.</summary>
    private static readonly TimeSpan pause = TimeSpan.FromMilliseconds(200);

    private const int mostFalseStarts = 5;

    private static readonly TimeSpan longestEnd = TimeSpan.FromSeconds(2);

    private readonly string program;
    private readonly string[] arguments;
    private readonly Lock gate = new();
    private readonly SemaphoreSlim tryAgain = new(0);
    private readonly TaskCompletionSource end = new();
    private Process? process;
    private int falseStarts;
    private Task keeping = Task.CompletedTask;
    private volatile string? address;
    private volatile string? failure;
    private volatile bool hasEnded;
    private volatile bool goesBackToCopy;

    private ServerProcess(string program, string[] arguments)
    {
        this.program = program;
        this.arguments = arguments;
    }

    private static ServerProcess Begin(Task startSignal, string? folder, string program, string[] arguments)
    {
        var server = new ServerProcess(program, arguments) { Folder = folder, HasRecords = folder is null || Directory.Exists(folder) };
        server.keeping = Task.Run(() => server.Keep(startSignal));
        return server;
    }

    private async Task Keep(Task startSignal)
    {
        await Task.WhenAny(startSignal, end.Task);
        while (!hasEnded)
            if (!await Run())
                await tryAgain.WaitAsync();
    }

    /// <summary>One run of the server, from its start to its end.</summary>
    /// <returns>False when it could not even begin.</returns>
    private async Task<bool> Run()
    {
        using var server = Launch();
        if (server is null)
            return false;
        var complaints = server.StandardError.ReadToEndAsync();
        string? line = await server.StandardOutput.ReadLineAsync();
        bool isReady = line?.StartsWith(readyWord, StringComparison.Ordinal) == true;
        if (isReady)
            address = line![readyWord.Length..];
        await server.WaitForExitAsync();
        falseStarts = isReady ? 0 : falseStarts + 1;
        // Somebody has killed it before it could begin: a battle that goes on there would wait for it for ever.
        bool comesBack = isReady || (!Enum.IsDefined((StartFailure)server.ExitCode) && falseStarts < mostFalseStarts);
        if (!comesBack && !hasEnded)
        {
            FailureKind = (StartFailure)server.ExitCode;
            FailureCopy = KeptCopy.Read(line);
            falseStarts = 0;
            failure = (await complaints).Trim();
        }
        lock (gate)
            process = null;
        // Whoever logs out ends both, and the server may be the first to go.
        if (comesBack && !hasEnded)
            await Task.WhenAny(end.Task, Task.Delay(pause));
        if (comesBack && !hasEnded && !goesBackToCopy)
            Log.Error($"The game server has died with {server.ExitCode}. {(await complaints).Trim()}");
        return comesBack;
    }

    private Process? Launch()
    {
        var start = new ProcessStartInfo(program, arguments)
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            CreateNoWindow = true,
        };
        if (goesBackToCopy)
            foreach (string argument in (string[])[KeptCopy.Argument, "yes"])
                start.ArgumentList.Add(argument);
        (WentBackToCopy, goesBackToCopy) = (goesBackToCopy, false);
        // The login has told the client where to find it: it must come back there.
        if (address is { } before)
            foreach (string argument in (string[])["--port", new Uri(before).Port.ToString()])
                start.ArgumentList.Add(argument);
        try
        {
            lock (gate)
                return hasEnded ? null : process = Process.Start(start);
        }
        catch (Win32Exception problem)
        {
            FailureKind = StartFailure.Other;
            failure = $"{program}: {problem.Message}";
            return null;
        }
    }
}
