namespace BattleServer;

/// <summary>One that can be picked, the more often the more weight it has.</summary>
public sealed record RandomPickerObject<T>(T value, int weight);

/// <summary>Picks one of several values by their weights; values without a positive weight never come up.</summary>
public sealed class RandomPicker<T>(Random random, IEnumerable<RandomPickerObject<T>> candidates)
    where T : class
{
    readonly List<RandomPickerObject<T>> picks = [.. candidates.Where(candidate => candidate.weight > 0)];

    public T? pick() => picks.Count == 0 ? null : picks[determin_index()].value;

    /// <summary>The place of the one that chance has picked.</summary>
    public int determin_index()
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
