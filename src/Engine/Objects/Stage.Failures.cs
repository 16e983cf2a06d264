namespace Engine;

// Nothing that a screen does ends the program: what fails is logged with its object's name, and the frame goes on.
public sealed partial class Stage
{
    /// <summary>How many things have failed so far: whoever waits for an end that one of them would have brought sees that it may not come.</summary>
    public int Failures { get; private set; }

    /// <summary>Makes each of these calls, whatever becomes of the others: somebody may be waiting for one of them.</summary>
    public static void CallEach(Action? calls)
    {
        foreach (var call in Delegate.EnumerateInvocationList(calls))
            Guard(call, static call => call());
    }

    /// <summary>One failing callback ends there: the others and the frame go on.</summary>
    public static void Guard<T>(T subject, Action<T> call)
    {
        try
        {
            call(subject);
        }
        catch (Exception failure)
        {
            Report(NameOf(subject), failure);
        }
    }

    /// <summary>For what is called in every frame: a component that goes on failing in the same place is logged once.</summary>
    public static void GuardOften<T>(T component, Action<T> call)
        where T : Component
    {
        try
        {
            call(component);
        }
        catch (Exception failure)
        {
            ReportOnce(component, failure);
        }
    }

    internal static void ReportOnce(Component component, Exception failure)
    {
        string place = failure.GetType() + failure.StackTrace;
        if (component.KnownFailure == place)
            return;
        component.KnownFailure = place;
        Report(component.ToString(), failure);
    }

    internal static void Report(string? place, Exception failure)
    {
        Log.Error(place, failure);
        current?.Failures += 1;
    }

    private static string? NameOf<T>(T subject) =>
        subject is Delegate { Method: var method, Target: var target } ? $"{target}.{method.Name}" : subject?.ToString();
}
