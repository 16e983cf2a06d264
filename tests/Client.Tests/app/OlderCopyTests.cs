/*
 * Checks how the game offers an older copy of what was kept when its own server can't go on. Small
 * shell scripts play that server: started without an argument they offer the copy, started with
 * one they either run or fail. ServerProcess.Current holds the script's process and must be set
 * before StartButton is tapped, and cleared afterwards. ComeBackToTitle prepares a player and the
 * title, and Ask taps and waits for the question about the copy.
 */
using Client.Tests.ways;
using LocalServer;
using LocalServer.Requests;
using LocalServer.Tests;
using Orvane.Core;
using Rules.Protocol;

namespace Client.Tests.app;

/// <summary>The server beside the game fails over what it has kept, and can help itself only with an older copy.</summary>
public class OlderCopyTests() : WayTest(ReadyPlayer.Advanced)
{
    private static readonly DateTime madeAt = new(2026, 4, 1, 23, 40, 0);

    /// <param name="begins">It starts, but the player can't log in.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_player_is_asked_before_the_copy_takes_the_place_of_what_he_has(bool begins)
    {
        ComeBackToTitle();

        string folder = Directory.CreateTempSubdirectory("copy").FullName;
        string program = Path.Combine(folder, "server");
        // The script adds a line with its arguments here at each start, which shows whether the
        // copy has been asked for.
        string calls = Path.Combine(folder, "calls");
        string ready = $"echo ready {Server.Address}";
        string copy = $"echo '{KeptCopy.Write(madeAt)}'";
        // Either the server reports ready and answers each line it reads with the copy, or it
        // prints the copy once and ends with OwnFault.
        string unaided = begins ? $"{ready}; while read question; do {copy}; done" : $"{copy}; exit {(int)StartFailure.OwnFault}";
        // Without a first argument the block above runs. With one the script reports ready, and
        // cat keeps it alive until its input is closed.
        File.WriteAllText(program, $"#!/bin/sh\necho \"$@\" >> {calls}\n[ \"$1\" ] || {{ {unaided}; exit; }}\n{ready}\ncat > /dev/null\n");
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        using var server = ServerProcess.Current = ServerProcess.Start(program);
        try
        {
            // Refused twice, once for each Ask below, so that the login after the yes goes
            // through.
            if (begins)
                Server.Faults.Plan(new PlannedFault("users/login", Fault.Refuse, Times: 2));
            Ask();
            Tap("NoButton");
            Play(1);
            Assert.True(IsFree);
            Ask();
            // The question has been asked twice and refused once, and still no start may have
            // carried the argument that puts the copy in place.
            Assert.DoesNotContain(KeptCopy.Argument, File.ReadAllText(calls));

            Tap("YesButton");
            Play(1);
            Tap("StartButton");
            AwaitScene("Home");
            // Only after the yes is the program started with the argument, and that is the last
            // start of all.
            Assert.EndsWith(KeptCopy.Argument + " yes\n", File.ReadAllText(calls));
            // Each start that has failed is written down.
            Assert.Equal(
                begins ? 0 : 2,
                Logged.RemoveAll(static line => line.StartsWith("The game server can't be started", StringComparison.Ordinal))
            );
        }
        finally
        {
            ServerProcess.Current = null;
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void Whoever_goes_back_to_a_copy_for_which_there_is_no_room_reads_so()
    {
        ComeBackToTitle();
        // Without an argument the script offers the copy and ends with OwnFault. With one, that is
        // after the yes, it ends with FullDisk.
        string copy = $"echo '{KeptCopy.Write(madeAt)}'; exit {(int)StartFailure.OwnFault}";
        string program = Path.GetTempFileName();
        File.WriteAllText(program, $"#!/bin/sh\n[ \"$1\" ] || {{ {copy}; }}\nexit {(int)StartFailure.FullDisk}\n");
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        using var server = ServerProcess.Current = ServerProcess.Start(program);
        try
        {
            Ask();
            Tap("YesButton");
            // The script ends in real time, which the game's clock doesn't follow, so the test
            // waits for the failure itself before it plays on.
            Assert.True(SpinWait.SpinUntil(() => server.Failure is not null, TestServer.LongestWait));
            Play(1);
            Tap("StartButton");
            PlayUntil(() => IsShown("YesNoDialog(Clone)") || IsShown("ConfirmDialog(Clone)"), "a message");
            Play(1);
            // The failed starts have been logged, and here they are expected.
            Logged.Clear();
            Assert.Contains("ディスクの空きが足りません", Message);
        }
        finally
        {
            ServerProcess.Current = null;
            File.Delete(program);
        }
    }

    /// <summary>
    /// Skips the test on Windows, plays until home is reached and returns to the title. The first
    /// tap on StartButton is already made here, so that the one in Ask starts the login.
    /// </summary>
    private void ComeBackToTitle()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "The server is a script for a shell.");
        BeginAtTitle();
        AwaitScene("Home");
        App.ReturnToTitle();
        PlayUntil(() => IsShown("StartButton") && IsFree, "the title");
        Tap("StartButton");
        Play(3);
    }

    /// <summary>
    /// Can be called again after a no, since the title is free then. It also checks that the
    /// question names the time of madeAt.
    /// </summary>
    private void Ask()
    {
        Tap("StartButton");
        PlayUntil(() => IsShown("YesNoDialog(Clone)"), "the question");
        Play(1);
        Assert.Contains("4月1日 23:40の控えがあります。", Message);
    }
}
