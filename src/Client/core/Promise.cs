namespace Orvane.Core;

/// <summary>
/// Something that will have succeeded or failed: the steps of a chain that waits for the server. It belongs to the main thread, and only its
/// first end counts.
/// <code>LoadMasters().Then(LogIn).Then(Subscribe).Done(Begin, Explain);</code>
/// </summary>
public sealed class Promise
{
    public static Promise Resolved()
    {
        var promise = new Promise();
        promise.Resolve();
        return promise;
    }

    public static Promise Rejected(Exception reason)
    {
        var promise = new Promise();
        promise.Reject(reason);
        return promise;
    }

    public void Resolve() => Settle(null);

    public void Reject(Exception reason) => Settle(reason);

    /// <summary>Goes on with the next step when this one has succeeded. A failure skips all steps that follow.</summary>
    public Promise Then(Func<Promise> next)
    {
        var chain = new Promise();
        Done(() => Begin(next).Done(chain.Resolve, chain.Reject), chain.Reject);
        return chain;
    }

    public void Done(Action? succeeded, Action<Exception>? failed = null)
    {
        if (isSettled)
            Tell(succeeded, failed);
        else
            waiting += () => Tell(succeeded, failed);
    }

    private bool isSettled;
    private Exception? reason;
    private Action? waiting;

    private void Settle(Exception? reason)
    {
        if (isSettled)
            return;
        isSettled = true;
        this.reason = reason;
        var told = waiting;
        waiting = null;
        told?.Invoke();
    }

    private void Tell(Action? succeeded, Action<Exception>? failed)
    {
        if (reason is null)
            succeeded?.Invoke();
        else
            failed?.Invoke(reason);
    }

    /// <summary>A step that fails before it has begun ends the chain like any other.</summary>
    private static Promise Begin(Func<Promise> next)
    {
        try
        {
            return next();
        }
        catch (Exception failure)
        {
            return Rejected(failure);
        }
    }
}
