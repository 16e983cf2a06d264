namespace BattleServer;

/// <summary>The running statuses of one stacking family, oldest first: one for each ability code, or for each code and element.</summary>
public sealed class StackedStatuses
{
    readonly List<StackedStatus> statuses = [];

    public int Count => statuses.Count;

    public StackedStatus this[int index] => statuses[index];

    public bool Has(string code) => Find(code) != null;

    public StackedStatus? Find(string code)
    {
        foreach (var status in statuses)
        {
            if (status.code == code)
                return status;
        }
        return null;
    }

    public StackedStatus? Find(string code, int attr)
    {
        foreach (var status in statuses)
        {
            if (status.code == code && status.attr == attr)
                return status;
        }
        return null;
    }

    public void Add(StackedStatus status) => statuses.Add(status);

    public bool Remove(StackedStatus status) => statuses.Remove(status);

    public void Clear() => statuses.Clear();

    /// <summary>The statuses by value; equal ones stay oldest first. A copy, safe to walk while statuses come and go.</summary>
    public List<StackedStatus> Ordered(bool highest_first) =>
        highest_first ? [.. statuses.OrderByDescending(status => status.value)] : [.. statuses.OrderBy(status => status.value)];

    /// <summary>The sum of the strongest statuses: the highest values, or the lowest ones.</summary>
    public int SumOfStrongest(bool highest)
    {
        if (statuses.Count <= ActiveAbilityConst.BUFF_PICK_COUNT)
        {
            var sum = 0;
            foreach (var status in statuses)
                sum += status.value;
            return sum;
        }
        Span<int> values = stackalloc int[statuses.Count];
        for (var i = 0; i < values.Length; i++)
            values[i] = highest ? -statuses[i].value : statuses[i].value;
        values.Sort();
        var strongest = 0;
        foreach (var value in values[..ActiveAbilityConst.BUFF_PICK_COUNT])
            strongest += value;
        return highest ? -strongest : strongest;
    }
}
