namespace Engine;

/// <summary>What an entry of the log is. The numbers choose its colour in the developers' console.</summary>
public enum LogKind
{
    Error = 0,
    Assertion = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}

/// <summary>The one log of the program.</summary>
public static class Log
{
    /// <summary>Receives each entry; the console unless somebody else listens.</summary>
    public static Action<LogKind, string> Output { get; set; } = WriteToConsole;

    /// <summary>
    /// Tells each entry with where it came from, on the thread that logs. Developers' tools listen; what they do must not log anything itself.
    /// </summary>
    public static event Action<string, string, LogKind>? Received;

    /// <summary>Whether <see cref="Trace"/> is heard. The game's own chatter is off in a normal run; everything else is always told.</summary>
    public static bool IsTracing { get; set; }

    public static void Info(string text) => Tell(text, LogKind.Log);

    public static void Warning(string text) => Tell(text, LogKind.Warning);

    public static void Error(string text) => Tell(text, LogKind.Error);

    /// <summary>Something has failed; <paramref name="place"/> says who or where.</summary>
    public static void Error(string? place, Exception failure)
    {
        Output(LogKind.Error, $"{place}: {failure}");
        Received?.Invoke($"{place}: {failure.GetType().Name}: {failure.Message}", failure.StackTrace ?? "", LogKind.Exception);
    }

    /// <summary>What the game tells developers of its course. Nobody else hears it.</summary>
    public static void Trace(string text, LogKind kind = LogKind.Log)
    {
        if (IsTracing)
            Received?.Invoke(text, Environment.StackTrace, kind);
    }

    private static void Tell(string text, LogKind kind)
    {
        Output(kind, text);
        Received?.Invoke(text, Environment.StackTrace, kind);
    }

    private static void WriteToConsole(LogKind kind, string text) =>
        (kind == LogKind.Log ? Console.Out : Console.Error).WriteLine($"{kind}: {text}");
}
