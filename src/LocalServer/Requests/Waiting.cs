namespace LocalServer.Requests;

public static class Waiting
{
    /// <returns>False when whoever waits has gone meanwhile, or the server ends.</returns>
    public static async Task<bool> Wait(this TimeProvider time, TimeSpan span, CancellationToken gone, CancellationToken end)
    {
        using var either = CancellationTokenSource.CreateLinkedTokenSource(gone, end);
        await Task.WhenAny(Task.Delay(span, time, either.Token), either.Token.WhenCancelled());
        return !either.IsCancellationRequested;
    }

    /// <summary>Ends when the token is cancelled, without an exception.</summary>
    public static Task WhenCancelled(this CancellationToken token)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        token.Register(done.SetResult);
        return done.Task;
    }
}
