namespace Orvane.Util;

public static partial class Utils
{
    public enum LogLevel
    {
        INFO = 0,
        WARN = 1,
        ERROR = 2,
    }

    /// <summary>Where log lines go. Off in a normal run.</summary>
    public static Action<string, LogLevel>? Logger { get; set; }

    public static void Log(object msg, LogLevel level = LogLevel.INFO) => Logger?.Invoke(msg.ToString() ?? "", level);

    public static void LogWarning(object msg) => Log(msg, LogLevel.WARN);

    public static void LogError(object msg) => Log(msg, LogLevel.ERROR);
}
