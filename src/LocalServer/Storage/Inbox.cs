namespace LocalServer.Storage;

/// <summary>
/// What waits for a thread that takes all of it at once. Until something comes the thread sleeps; the library's collections have it look out
/// for a while first, which took the server a tenth of its time.
/// </summary>
internal sealed class Inbox<T>
{
    private readonly object _lock = new();
    private List<T> _waiting = [];
    private bool _isClosed;

    public void Add(T item)
    {
        lock (_lock)
        {
            ObjectDisposedException.ThrowIf(_isClosed, this);
            _waiting.Add(item);
            Monitor.Pulse(_lock);
        }
    }

    /// <summary>Waits until something is there.</summary>
    /// <returns>All that has come, in its order; nothing once the inbox is closed and empty.</returns>
    public List<T> TakeAll()
    {
        lock (_lock)
        {
            while (_waiting.Count == 0 && !_isClosed)
                Monitor.Wait(_lock);
            var all = _waiting;
            _waiting = [];
            return all;
        }
    }

    /// <summary>Nothing more may come; what is there is still taken.</summary>
    public void Close()
    {
        lock (_lock)
        {
            _isClosed = true;
            Monitor.Pulse(_lock);
        }
    }
}
