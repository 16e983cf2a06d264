namespace Engine;

/// <summary>
/// What a control tells others: the calls wired by content first, then the listeners added by code, each in the order in which it came.
/// </summary>
public sealed class UiEvent : WiredEvent
{
    public void Add(Action listener) => listeners = [.. listeners, listener];

    /// <summary>Forgets the listeners that code added.</summary>
    public void Clear() => listeners = [];

    public void Invoke()
    {
        RunWired();
        // A listener may add others or clear them all: that counts from the next time on, since it makes a new array.
        foreach (var listener in listeners)
            Stage.Guard(listener, static listener => listener());
    }

    private Action[] listeners = [];
}

/// <summary>An event of a control that hands its new value to whoever listens.</summary>
public sealed class UiEvent<T> : WiredEvent
{
    public void Add(Action<T> listener) => listeners = [.. listeners, listener];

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
