namespace BattleServer;

/// <summary>Picks one of several values by their weights; values without a positive weight never come up.</summary>
public sealed class RandomPicker<T>(Random random, IEnumerable<(T value, int weight)> candidates)
    where T : class
{
    readonly List<(T value, int weight)> picks = [.. candidates.Where(candidate => candidate.weight > 0)];

    public T? pick() => picks.Count == 0 ? null : picks[determin_index()].value;

    int determin_index()
    {
        var rest = random.Range(0, picks.Sum(candidate => candidate.weight));
        for (var i = 0; i < picks.Count; i++)
        {
            rest -= picks[i].weight;
            if (rest < 0)
                return i;
        }
        return 0;
    }
}
