namespace Scenes.EventPage;

/// <summary>
/// What a page shows, one thing at a time. Each state may have a step for entering and one for leaving it:
/// <code>states.On(State.Top, EnterTop, LeaveTop);
/// states.Change(State.Top);</code>
/// </summary>
public sealed class PageStates<TState>
    where TState : struct, Enum
{
    public TState Current { get; private set; }

    /// <summary>Where the last request for a change found the page.</summary>
    public TState Before { get; set; }

    public void On(TState state, Action? enter, Action? leave = null) => steps[state] = (enter, leave);

    /// <summary>
    /// Leaves the old state and enters the new one before it returns, also when an entering step asks for it: the rest of that step follows then. A
    /// request for the state that is shown already changes nothing.
    /// </summary>
    public void Change(TState next)
    {
        Before = Current;
        if (EqualityComparer<TState>.Default.Equals(Current, next))
            return;
        steps.GetValueOrDefault(Current).Leave?.Invoke();
        Current = next;
        steps.GetValueOrDefault(next).Enter?.Invoke();
    }

    private readonly Dictionary<TState, (Action? Enter, Action? Leave)> steps = [];
}
