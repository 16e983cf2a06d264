using Orvane.VO;

namespace Orvane.Battle;

/// <summary>The right page of the book: things appear one after another under a heading.</summary>
public sealed class RewardPage : Component
{
    /// <summary>Until the last thing on the open leaf is there.</summary>
    public float AppearSeconds => Shown * apart + appear;

    /// <summary>The things in rewards, a page at a time.</summary>
    public static IEnumerable<List<ItemVO>> PagesOf(List<RewardItemVO> rewards) =>
        rewards
            .Select(static reward => string.IsNullOrEmpty(reward.item?.item_code) ? new ItemVO(reward.item_code, reward.num) : reward.item)
            .Where(static item => !string.IsNullOrEmpty(item.item_code))
            .Chunk(perPage)
            .Select(static page => page.ToList());

    /// <summary>The player looks at something more closely: from now on the pages wait for him.</summary>
    public event Action? TurningStopped;

    internal void StopTurning() => TurningStopped?.Invoke();

    public void Clear() => Node.Active = false;

    public void Show(string heading, string note, IReadOnlyList<ItemVO> items, IReadOnlyList<UnitVO>? units = null)
    {
        (this.items, this.units) = (items, units ?? []);
        _heading.Text = heading;
        _note.Text = note;
        leaf = 0;
        Fill();
    }

    /// <summary>Without waiting for them.</summary>
    public void ShowAll()
    {
        foreach (var cell in Cells)
            cell.Finish();
    }

    /// <summary>True when there was more.</summary>
    public bool TurnLeaf()
    {
        if ((leaf + 1) * Cells.Length >= Count)
            return false;
        leaf++;
        Fill();
        return true;
    }

    [Bound]
    private Label _heading = null!;

    [Bound]
    private Label _note = null!;

    [Bound]
    private DropCell[] _cells = null!;

    /// <summary>For a few things.</summary>
    [Bound]
    private DropCell[] _lines = null!;

    private const int perPage = 8;
    private const float apart = 0.06f;
    private const float appear = 0.2f;

    private IReadOnlyList<ItemVO> items = [];
    private IReadOnlyList<UnitVO> units = [];
    private int leaf;

    private int Count => items.Count + units.Count;

    private DropCell[] Cells => Count <= _lines.Length ? _lines : _cells;

    private int Shown => Math.Min(Cells.Length, Count - leaf * Cells.Length);

    private void Fill()
    {
        Node.Active = true;
        var cells = Cells;
        foreach (var cell in _cells.Concat(_lines))
            cell.Node.Active = false;
        for (int i = 0; i < Shown; i++)
        {
            int place = leaf * cells.Length + i;
            cells[i].Node.Active = true;
            if (place < items.Count)
                cells[i].Set(items[place]);
            else
                cells[i].Set(units[place - items.Count]);
            cells[i].AppearAfter(i * apart);
        }
    }
}
