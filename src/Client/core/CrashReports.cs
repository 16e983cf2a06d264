using System.Globalization;

namespace Orvane.Core;

/// <summary>Keeps what goes wrong in a file, so that a player who asks for help has something to send.</summary>
public static class CrashReports
{
    /// <summary>Null where the game is not played for real, as in tests and pictures: then nothing is kept.</summary>
    public static string? ReportFile { get; set; }

    /// <summary>Begins to listen. A full file is begun anew.</summary>
    public static void Begin()
    {
        if (ReportFile is null)
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(ReportFile)!);
        if (IsFull)
            File.Delete(ReportFile);
        Log.Received -= Keep;
        Log.Received += Keep;
        AppDomain.CurrentDomain.UnhandledException -= KeepLast;
        AppDomain.CurrentDomain.UnhandledException += KeepLast;
        TaskScheduler.UnobservedTaskException -= KeepUnheard;
        TaskScheduler.UnobservedTaskException += KeepUnheard;
    }

    private const long fullBytes = 1 << 20;

    private static readonly Lock writing = new();

    private static bool IsFull => new FileInfo(ReportFile!) is { Exists: true, Length: > fullBytes };

    private static void KeepLast(object sender, UnhandledExceptionEventArgs end) =>
        Keep($"The game has ended: {end.ExceptionObject}", "", LogKind.Exception);

    /// <summary>Work beside the main thread has failed, and nobody waited for it.</summary>
    private static void KeepUnheard(object? sender, UnobservedTaskExceptionEventArgs failure) =>
        Keep($"Work on another thread has failed: {failure.Exception}", "", LogKind.Exception);

    /// <summary>Any thread may come here. What can't be written is lost: it must not cause the next report.</summary>
    private static void Keep(string text, string stack, LogKind kind)
    {
        if (kind is not (LogKind.Error or LogKind.Exception) || ReportFile is null)
            return;
        try
        {
            lock (writing)
                if (!IsFull)
                    File.AppendAllText(ReportFile, $"{DateTime.UtcNow.ToString("u", CultureInfo.InvariantCulture)} {text}\n{stack}\n\n");
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            // The disk is full, or the folder is not ours.
        }
    }
}
