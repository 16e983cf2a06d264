namespace Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The one log of the program.</summary>
public static class Log
{
    /// <summary>Receives each entry; the console unless somebody else listens.</summary>
    public static Action<LogLevel, string> Output { get; set; } = WriteToConsole;

    public static void Info(string text) => Output(LogLevel.Info, text);

    public static void Warning(string text) => Output(LogLevel.Warning, text);

    public static void Error(string text) => Output(LogLevel.Error, text);

    private static void WriteToConsole(LogLevel level, string text) =>
        (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine($"{level}: {text}");
}
