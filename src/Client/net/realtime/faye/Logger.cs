namespace Faye;

/// <summary>Where a client writes what it does. Without one it is silent.</summary>
public sealed class Logger(Logger.LogLevel level = Logger.LogLevel.None)
{
    public enum LogLevel
    {
        Debug = 0,
        Info = 1,
        Warn = 2,
        Error = 3,
        Fatal = 4,
        None = 10,
    }

    public void Info(string text)
    {
        if (level <= LogLevel.Info)
            Engine.Log.Info(text);
    }

    /// <summary>The text is made only when somebody reads it.</summary>
    public void Debug(Func<string> text)
    {
        if (level <= LogLevel.Debug)
            Engine.Log.Info(text());
    }

    public void Fatal(string text)
    {
        if (level <= LogLevel.Fatal)
            Engine.Log.Error("[FATAL ERROR] " + text);
    }
}
