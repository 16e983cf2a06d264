namespace LocalServer.Requests;

public static class Waiting
{
    /// <summary>Ends when the token is cancelled, without an exception.</summary>
    public static Task WhenCancelled(this CancellationToken token)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        token.Register(done.SetResult);
        return done.Task;
    }
}
