namespace Engine;

/// <summary>
/// Reads pictures beside the main thread while the game is played, with a few of the processors: drawing needs the others, above all without a graphics
/// card. With all of them at work, the first frame of a dialog that shows a place took twice as long.
/// </summary>
internal static class Readers
{
    public static void Run(Action read) =>
        Task.Factory.StartNew(read, CancellationToken.None, TaskCreationOptions.DenyChildAttach, scheduler);

    /// <summary>Comes back when all are read.</summary>
    public static void ForEach(IEnumerable<string> names, Action<string> read) =>
        Parallel.ForEach(names, new ParallelOptions { MaxDegreeOfParallelism = many }, read);

    private static readonly int many = Math.Max(1, Environment.ProcessorCount / 4);

    private static readonly TaskScheduler scheduler = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, many).ConcurrentScheduler;
}
