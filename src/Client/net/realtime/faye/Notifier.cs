using Newtonsoft.Json.Linq;

namespace Faye;

/// <summary>Carries what was received from the connection's thread to the main one.</summary>
public sealed class Notifier
{
    public void Enqueue(JObject message)
    {
        lock (messages)
            if (enabled)
                messages.Enqueue(message);
    }

    /// <summary>The oldest message, or null.</summary>
    public JObject? Dequeue()
    {
        lock (messages)
            return messages.TryDequeue(out var message) ? message : null;
    }

    public int Count
    {
        get
        {
            lock (messages)
                return messages.Count;
        }
    }

    public void Clear()
    {
        lock (messages)
            messages.Clear();
    }

    /// <summary>Takes nothing more.</summary>
    public void Close()
    {
        lock (messages)
        {
            enabled = false;
            messages.Clear();
        }
    }

    private readonly Queue<JObject> messages = new();
    private bool enabled = true;
}
