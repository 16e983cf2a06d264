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
        foreach (var cell in _cells)
            cell.Finish();
    }

    /// <summary>True when there was more.</summary>
    public bool TurnLeaf()
    {
        if ((leaf + 1) * _cells.Length >= items.Count + units.Count)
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

    private const int perPage = 8;
    private const float apart = 0.06f;
    private const float appear = 0.2f;

    private IReadOnlyList<ItemVO> items = [];
    private IReadOnlyList<UnitVO> units = [];
    private int leaf;

    private int Shown => Math.Min(_cells.Length, items.Count + units.Count - leaf * _cells.Length);

    private void Fill()
    {
        Node.Active = true;
        for (int i = 0; i < _cells.Length; i++)
        {
            int place = leaf * _cells.Length + i;
            _cells[i].Node.Active = place < items.Count + units.Count;
            if (place < items.Count)
                _cells[i].Set(items[place]);
            else if (place < items.Count + units.Count)
                _cells[i].Set(units[place - items.Count]);
            _cells[i].AppearAfter(i * apart);
        }
    }
}
