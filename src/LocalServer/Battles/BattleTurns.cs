namespace LocalServer.Battles;

/// <summary>Whoever does something with a battle does it after those who came before him. No battle waits for another.</summary>
internal sealed class BattleTurns
{
    private readonly Dictionary<int, Queue> queues = [];

    public Task Take(int battleId, Func<Task> action) => Take(battleId, async () =>
        {
            await action();
            return true;
        });

    public async Task<T> Take<T>(int battleId, Func<Task<T>> action)
    {
        Queue? queue;
        lock (queues)
        {
            if (!queues.TryGetValue(battleId, out queue))
                queues[battleId] = queue = new Queue();
            queue.Length++;
        }
        await queue.Turn.WaitAsync();
        try
        {
            return await action();
        }
        finally
        {
            queue.Turn.Release();
            lock (queues)
                if (--queue.Length == 0)
                    queues.Remove(battleId);
        }
    }

    private sealed class Queue
    {
        public SemaphoreSlim Turn { get; } = new(1);

        /// <summary>With whoever has his turn.</summary>
        public int Length { get; set; }
    }
}
