using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using Orvane.Core;

namespace Orvane.Util;

/// <summary>
/// Lets a small shell wait beside the game, which outlives it and shows the note in time. Each note has a file: without it nothing is shown, so
/// that a later run of the game can take back what an earlier one has planned.
/// </summary>
/// <param name="folder">Where the files lie.</param>
/// <param name="command">What shows a note; it gets the title and the text as its last two arguments.</param>
public sealed class DesktopNotifier(string folder, params string[] command) : INotifier
{
    /// <summary>The way of this desktop; null when it has none that we know.</summary>
    public static DesktopNotifier? OfThisDesktop(string folder) =>
        OperatingSystem.IsLinux() ? new(folder, "notify-send", "--app-name=" + title)
        : OperatingSystem.IsMacOS() ? new(folder, "osascript", "-e", "on run note", "-e", macNote, "-e", "end run")
        : null;

    public void Send(int id, string text, int delaySeconds)
    {
        try
        {
            Directory.CreateDirectory(folder);
            string ticket = Path.Combine(folder, $"{id}-{Guid.NewGuid():N}");
            File.WriteAllText(ticket, text);
            long due = App.Clock.GetUtcNow().ToUnixTimeSeconds() + delaySeconds;
            string[] arguments = ["-c", wait, "note", ticket, due.ToString(CultureInfo.InvariantCulture), .. command, title, text];
            Process.Start(new ProcessStartInfo("/bin/sh", arguments) { WorkingDirectory = "/" })?.Dispose();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or Win32Exception)
        {
            Log.Warning($"A note can't be planned: {failure.Message}");
        }
    }

    public void Cancel(int id)
    {
        if (!Directory.Exists(folder))
            return;
        try
        {
            foreach (string ticket in Directory.EnumerateFiles(folder, $"{id}-*"))
                File.Delete(ticket);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Planned notes can't be taken back: {failure.Message}");
        }
    }

    /// <summary>Notes that are shown belong to the desktop, which puts them away itself.</summary>
    public void Clear(int id) { }

    private const string title = "ルミナート";
    private const string macNote = "display notification (item 2 of note) with title (item 1 of note)";

    /// <summary>
    /// Looks at the clock rather than sleeping through: the machine may sleep too. It holds neither the terminal nor its output, and the text comes
    /// as an argument, never as a part of the script.
    /// </summary>
    private const string wait = """
        trap '' HUP
        exec </dev/null >/dev/null 2>&1
        ticket=$1 due=$2
        shift 2
        while [ -e "$ticket" ] && [ "$(date +%s)" -lt "$due" ]; do
            left=$((due - $(date +%s)))
            sleep $((left > 20 ? 20 : left > 0 ? left : 0))
        done
        rm "$ticket" && exec "$@"
        """;
}
