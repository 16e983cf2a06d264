namespace LocalServer.Requests;

/// <summary>
/// What follows changes once they are kept: news above all. It begins in the order of the changes, or whoever hears of two totals would be left with
/// the older one.
/// </summary>
public sealed class FollowUps
{
    private Task begun = Task.CompletedTask;

    /// <summary>For the disk's thread alone, which goes on at once.</summary>
    /// <param name="action">The next one begins as soon as this one has to wait for something.</param>
    /// <returns>Ends when all of it is done.</returns>
    public Task Add(Func<Task> action)
    {
        var own = begun.ContinueWith(_ => action(), TaskScheduler.Default);
        begun = own;
        return own.Unwrap();
    }
}
