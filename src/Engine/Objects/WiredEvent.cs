using System.Reflection;

namespace Engine;

/// <summary>What content wires to an event. It is kept apart from the listeners that code adds: a copy takes over only this.</summary>
public abstract class WiredEvent
{
    /// <summary>Content wired something: some controls do more only then.</summary>
    public bool IsWired => wired.Count > 0;

    private readonly List<Wire> wired = [];

    /// <summary>What the event hands over; null for none. A wired method may take it or do without.</summary>
    internal virtual Type? ValueType => null;

    internal void Wire(Wire wire) => wired.Add(wire);

    internal void TakeOver(WiredEvent template, CopyMap map)
    {
        foreach (var wire in template.wired)
            wired.Add(wire.For(map));
    }

    private protected void RunWired(object? value = null)
    {
        for (int i = 0; i < wired.Count; i++)
            Stage.Guard((wire: wired[i], value), static call => call.wire.Run(call.value));
    }
}

/// <summary>A method of a component that content names, with the argument that it gives or the event's own value.</summary>
internal sealed record Wire(Component Target, MethodInfo Method, object? Argument, bool TakesValue = false)
{
    /// <summary>The call as a copied object makes it: on the copy of its target.</summary>
    public Wire For(CopyMap map) => this with { Target = (Component)map.Translate(Target)! };

    public override string ToString() => $"{Target}.{Method.Name}";

    public void Run(object? value = null)
    {
        if (Target == null)
            return;
        try
        {
            Method.Invoke(Target, Method.GetParameters().Length == 0 ? null : [TakesValue ? value : Argument]);
        }
        catch (TargetInvocationException failure) when (failure.InnerException is not null)
        {
            System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(failure.InnerException);
        }
    }
}
