using System.Diagnostics;
using Rules.Masters;

namespace Benchmarks;

/// <summary>The games of players who have come by their things as players do. Each is played once, and lies in a folder from then on.</summary>
public static class PlayedGame
{
    /// <returns>The folder; null for somebody who has played on no evening yet.</returns>
    public static string? After(int evenings) => evenings == 0 ? null : Path.Combine(GameFolder.Root, "build", "players", $"{evenings}");

    public static void Prepare(int evenings)
    {
        if (After(evenings) is not { } folder || Directory.Exists(folder))
            return;
        using var month = Process.Start(
            new ProcessStartInfo(Environment.ProcessPath!, ["month", $"{evenings}", folder]) { RedirectStandardOutput = true }
        )!;
        month.StandardOutput.ReadToEnd();
    }
}
