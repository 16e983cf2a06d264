using Engine;

namespace Client.Tests;

/// <summary>Hears what the game tells its developers, until it is disposed.</summary>
internal sealed class Trace : IDisposable
{
    public Trace(List<string> heard)
    {
        listener = (text, _, _) => heard.Add(text);
        Log.Received += listener;
        Log.IsTracing = true;
    }

    public void Dispose()
    {
        Log.IsTracing = false;
        Log.Received -= listener;
    }

    private readonly Action<string, string, LogKind> listener;
}
