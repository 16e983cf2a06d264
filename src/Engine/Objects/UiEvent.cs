namespace Engine;

/// <summary>
/// What a control tells others: the calls wired by content first, then the listeners added by code, each in the order in which it came.
/// </summary>
public sealed class UiEvent : WiredEvent
{
    public void Add(Action listener) => listeners = [.. listeners, listener];

    public void Remove(Action listener) => listeners = listeners.Without(listener);

    /// <summary>Forgets the listeners that code added.</summary>
    public void Clear() => listeners = [];

    public void Invoke()
    {
        RunWired();
        // A listener may add or remove others: those count from the next time on, since they make a new array.
        foreach (var listener in listeners)
            Stage.Guard(listener, static listener => listener());
    }

    private Action[] listeners = [];
}

/// <summary>The same with a value: the control's new one.</summary>
public sealed class UiEvent<T> : WiredEvent
{
    public void Add(Action<T> listener) => listeners = [.. listeners, listener];

    public void Remove(Action<T> listener) => listeners = listeners.Without(listener);

    /// <summary>Forgets the listeners that code added.</summary>
    public void Clear() => listeners = [];

    public void Invoke(T value)
    {
        if (IsWired)
            RunWired(value);
        foreach (var listener in listeners)
            Stage.Guard((listener, value), static call => call.listener(call.value));
    }

    internal override Type ValueType => typeof(T);

    private Action<T>[] listeners = [];
}

file static class Listeners
{
    /// <summary>The same listeners without the first that equals this one.</summary>
    public static T[] Without<T>(this T[] listeners, T listener)
    {
        int place = Array.IndexOf(listeners, listener);
        return place < 0 ? listeners : [.. listeners[..place], .. listeners[(place + 1)..]];
    }
}
