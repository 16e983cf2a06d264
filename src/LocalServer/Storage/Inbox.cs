namespace LocalServer.Storage;

/// <summary>
/// What waits for a thread that takes all of it at once. Until something comes the thread sleeps; the library's collections have it look out
/// for a while first, which took the server a tenth of its time.
/// </summary>
internal sealed class Inbox<T>
{
    private readonly object @lock = new();
    private List<T> waiting = [];
    private bool isClosed;

    public void Add(T item)
    {
        lock (@lock)
        {
            ObjectDisposedException.ThrowIf(isClosed, this);
            waiting.Add(item);
            Monitor.Pulse(@lock);
        }
    }

    /// <summary>Waits until something is there.</summary>
    /// <returns>All that has come, in its order; nothing once the inbox is closed and empty.</returns>
    public List<T> TakeAll()
    {
        lock (@lock)
        {
            while (waiting.Count == 0 && !isClosed)
                Monitor.Wait(@lock);
            var all = waiting;
            waiting = [];
            return all;
        }
    }

    /// <summary>Nothing more may come; what is there is still taken.</summary>
    public void Close()
    {
        lock (@lock)
        {
            isClosed = true;
            Monitor.Pulse(@lock);
        }
    }
}
