using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <summary>The running statuses of one stacking family, oldest first: one for each ability code, or for each code and element.</summary>
public sealed class StackedStatuses(BUFF_KINDS kind, bool buff, bool highest_first, string cancel_id_suffix = "")
{
    public readonly BUFF_KINDS kind = kind;

    /// <summary>How clients show them.</summary>
    public readonly bool buff = buff;

    /// <summary>After the ability code, this names a status among those that hits can end early.</summary>
    public readonly string cancel_id_suffix = cancel_id_suffix;

    readonly List<StackedStatus> statuses = [];

    public int Count => statuses.Count;

    public StackedStatus this[int index] => statuses[index];

    public bool Has(string code) => Find(code) != null;

    public bool HasAttr(int attr) => statuses.Exists(status => status.attr == attr);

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

    /// <summary>The strongest first; equal ones stay oldest first. A copy, safe to walk while statuses come and go.</summary>
    public List<StackedStatus> Ordered()
    {
        var ordered = new List<StackedStatus>(statuses.Count);
        foreach (var status in statuses)
        {
            var place = ordered.Count;
            while (place > 0 && is_stronger(status, ordered[place - 1]))
                place--;
            ordered.Insert(place, status);
        }
        return ordered;
    }

    bool is_stronger(StackedStatus status, StackedStatus other) => highest_first ? status.value > other.value : status.value < other.value;

    /// <summary>The sum of the strongest <see cref="BUFF_PICK_COUNT"/> statuses; weaker ones do nothing.</summary>
    public int SumOfStrongest
    {
        get
        {
            var sum = 0;
            if (statuses.Count <= BUFF_PICK_COUNT)
            {
                foreach (var status in statuses)
                    sum += status.value;
                return sum;
            }
            Span<int> values = stackalloc int[statuses.Count];
            for (var i = 0; i < values.Length; i++)
                values[i] = statuses[i].value;
            values.Sort();
            foreach (var value in highest_first ? values[^BUFF_PICK_COUNT..] : values[..BUFF_PICK_COUNT])
                sum += value;
            return sum;
        }
    }
}
