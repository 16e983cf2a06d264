namespace Orvane.Util;

public static partial class Utils
{
    public enum LogLevel
    {
        INFO = 0,
        WARN = 1,
        ERROR = 2,
    }

    /// <summary>
    /// The game's course is heard only while developers trace it, which nobody does in a normal run. A fault is always told, and kept for whoever
    /// asks for help: what can happen to a sound game is none.
    /// </summary>
    public static void Log(object msg, LogLevel level = LogLevel.INFO)
    {
        if (level == LogLevel.ERROR)
            Engine.Log.Error($"Error: {msg}");
        else if (Engine.Log.IsTracing)
            Engine.Log.Trace(level == LogLevel.WARN ? "Warning: " + msg : $"{msg}", level == LogLevel.WARN ? LogKind.Warning : LogKind.Log);
    }

    public static void LogWarning(object msg) => Log(msg, LogLevel.WARN);

    public static void LogError(object msg) => Log(msg, LogLevel.ERROR);
}
