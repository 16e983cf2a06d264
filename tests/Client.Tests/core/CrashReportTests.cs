/*
 * Checks that an error thrown while the game runs is written to the report file, and that an
 * unusable path for that file does not stop the game.
 */
using Engine;
using Orvane.Core;

namespace Client.Tests.core;

public sealed class CrashReportTests : GameTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("reports").FullName;

    [Fact]
    public void What_fails_is_kept_with_where_it_came_from()
    {
        CrashReports.ReportFile = Path.Combine(folder, "errors.txt");
        new Node("App").Add<InitializeFirebase>();
        Log.Info("All is quiet tonight");
        // Thrown from a timer in the next frame, so it passes through the game's own handling and
        // not through the test.
        Stage.Timers.NextFrame(Spill);
        Frame();

        string report = File.ReadAllText(CrashReports.ReportFile);
        Assert.Contains("out of ink", report);
        Assert.Contains(nameof(Spill), report);
        Assert.DoesNotContain("All is quiet tonight", report);
        Expect("out of ink");

        static void Spill() => throw new InvalidOperationException("out of ink");
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_goes_on()
    {
        // A file stands where the path needs a folder, so the report can't be created.
        File.WriteAllText(Path.Combine(folder, "book"), "no folder");
        CrashReports.ReportFile = Path.Combine(folder, "book", "errors.txt");
        new Node("App").Add<InitializeFirebase>();
        Log.Error("no lamp oil");
        Expect("There are no crash reports", "no lamp oil");
    }

    public override void Dispose()
    {
        // The path is static and would outlive the test, pointing into a deleted folder.
        CrashReports.ReportFile = null;
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }
}
