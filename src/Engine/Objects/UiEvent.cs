using System.Reflection;

namespace Engine;

/// <summary>
/// What a control tells others. Calls wired by content and listeners added by code are kept apart: a copy takes over only the former.
/// </summary>
public sealed class UiEvent
{
    /// <summary>Listeners that content wired: some controls do more only when there is one.</summary>
    public bool IsWired => wired.Count > 0;

    public void Add(Action listener) => listeners.Add(listener);

    public void Remove(Action listener) => listeners.Remove(listener);

    /// <summary>Forgets the listeners that code added.</summary>
    public void Clear() => listeners.Clear();

    /// <summary>Calls the wired ones first, then those added by code, each in the order in which it came.</summary>
    public void Invoke()
    {
        for (int i = 0; i < wired.Count; i++)
            wired[i].Run();
        if (listeners.Count == 0)
            return;
        // A listener may add or remove others: those count from the next time on.
        foreach (var listener in listeners.ToArray())
            listener();
    }

    private readonly List<Wire> wired = [];
    private readonly List<Action> listeners = [];

    internal void Wire(Component target, MethodInfo method, object? argument) => wired.Add(new(target, method, argument));

    internal void TakeOver(UiEvent template, CopyMap map)
    {
        foreach (var wire in template.wired)
            wired.Add(wire.For(map));
    }
}

/// <summary>A method of a component that content names, with the argument that it gives.</summary>
internal sealed record Wire(Component Target, MethodInfo Method, object? Argument)
{
    /// <summary>The same call on the copy of its target.</summary>
    public Wire For(CopyMap map) => this with { Target = (Component)map.Translate(Target)! };

    public void Run()
    {
        if (Target == null)
            return;
        try
        {
            Method.Invoke(Target, Method.GetParameters().Length == 0 ? null : [Argument]);
        }
        catch (TargetInvocationException failure) when (failure.InnerException is not null)
        {
            System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(failure.InnerException);
        }
    }
}
