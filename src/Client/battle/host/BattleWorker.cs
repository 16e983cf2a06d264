namespace Orvane.Battle;

/// <summary>
/// Runs the engine's work off the main thread, one piece after the other, in the order in which it was handed over. A piece that fails is told, and
/// the next ones follow.
/// </summary>
internal sealed class BattleWorker
{
    public void Run(Action work)
    {
        lock (gate)
            last = last.ContinueWith(
                _ => Stage.CallEach(work),
                CancellationToken.None,
                TaskContinuationOptions.None,
                TaskScheduler.Default
            );
    }

    /// <summary>Until everything that was handed over is done.</summary>
    public void Wait() => last.Wait();

    private readonly Lock gate = new();
    private Task last = Task.CompletedTask;
}
