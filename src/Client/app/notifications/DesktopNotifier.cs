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
    /// <summary>
    /// Where the numbers of shown notes are kept, by which they can be taken away; null where the desktop gives none. The command is asked for the number
    /// with a first argument "--print-id".
    /// </summary>
    public string? NumbersFolder { get; init; }

    /// <summary>What takes a shown note away; its number is added to the last argument.</summary>
    public string[] Closing { get; init; } = [];

    /// <summary>The way of this desktop; null when it has none that we know.</summary>
    public static DesktopNotifier? OfThisDesktop(string folder) =>
        OperatingSystem.IsLinux()
            ? new(folder, "notify-send", "--app-name=" + title)
            {
                // The numbers hold as long as the desktop's session, and so does this folder.
                NumbersFolder = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { Length: > 0 } session
                    ? Path.Combine(session, "luminart-notes")
                    : null,
                Closing =
                [
                    "dbus-send",
                    "--session",
                    "--dest=org.freedesktop.Notifications",
                    "/org/freedesktop/Notifications",
                    "org.freedesktop.Notifications.CloseNotification",
                    "uint32:",
                ],
            }
        : OperatingSystem.IsMacOS() ? new(folder, "osascript", "-e", "on run note", "-e", macNote, "-e", "end run")
        : null;

    public void Send(int id, string text, int delaySeconds)
    {
        try
        {
            Directory.CreateDirectory(folder);
            string name = $"{id}-{Guid.NewGuid():N}";
            string ticket = Path.Combine(folder, name);
            File.WriteAllText(ticket, text);
            if (NumbersFolder is not null)
                Directory.CreateDirectory(NumbersFolder);
            string number = NumbersFolder is null ? "" : Path.Combine(NumbersFolder, name);
            long due = App.Clock.GetUtcNow().ToUnixTimeSeconds() + delaySeconds;
            string[] arguments = ["-c", wait, "note", ticket, due.ToString(CultureInfo.InvariantCulture), number, .. command, title, text];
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

    public void Clear(int id)
    {
        if (!Directory.Exists(NumbersFolder))
            return;
        try
        {
            foreach (string file in Directory.EnumerateFiles(NumbersFolder, $"{id}-*"))
            {
                if (uint.TryParse(File.ReadAllText(file), CultureInfo.InvariantCulture, out uint number))
                    Process.Start(Closing[0], [.. Closing[1..^1], Closing[^1] + number]).Dispose();
                File.Delete(file);
            }
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or Win32Exception)
        {
            Log.Warning($"Shown notes can't be taken away: {failure.Message}");
        }
    }

    private const string title = "ルミナート";
    private const string macNote = "display notification (item 2 of note) with title (item 1 of note)";

    /// <summary>
    /// Looks at the clock rather than sleeping through: the machine may sleep too. It holds neither the terminal nor its output, and the text comes
    /// as an argument, never as a part of the script.
    /// </summary>
    private const string wait = """
        trap '' HUP
        exec </dev/null >/dev/null 2>&1
        ticket=$1 due=$2 number=$3
        shift 3
        while [ -e "$ticket" ] && [ "$(date +%s)" -lt "$due" ]; do
            left=$((due - $(date +%s)))
            sleep $((left > 20 ? 20 : left > 0 ? left : 0))
        done
        rm "$ticket" || exit
        [ "$number" ] || exec "$@"
        show=$1
        shift
        # An older command knows no numbers, and shows nothing when it is asked for one.
        "$show" --print-id "$@" >"$number" || { rm "$number"; exec "$show" "$@"; }
        """;
}
