namespace Orvane.Util;

public static partial class Utils
{
    public enum LogLevel
    {
        INFO = 0,
        WARN = 1,
        ERROR = 2,
    }

    /// <summary>For developers: heard while the log traces the game, which it does not in a normal run.</summary>
    public static void Log(object msg, LogLevel level = LogLevel.INFO)
    {
        if (!Engine.Log.IsTracing)
            return;
        var (tag, kind) = level switch
        {
            LogLevel.WARN => ("Warning: ", LogKind.Warning),
            LogLevel.ERROR => ("Error: ", LogKind.Error),
            _ => ("", LogKind.Log),
        };
        Engine.Log.Trace(tag + msg, kind);
    }

    public static void LogWarning(object msg) => Log(msg, LogLevel.WARN);

    public static void LogError(object msg) => Log(msg, LogLevel.ERROR);
}
