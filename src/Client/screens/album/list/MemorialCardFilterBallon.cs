using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.MemorialCard;

/// <summary>The conditions under which the album shows a card.</summary>
public sealed class MemorialCardFilterBallon : Balloon
{
    /// <param name="changed">Shows the cards anew.</param>
    public void Initialize(Action changed)
    {
        this.changed = changed;
        var status = FilterStatus.Instance;
        Wire(_rarityToggleParent, Enum.GetNames<MemoryMasterVO.RARITY>(), status.card_raritys);
        Wire(_limitBreakToggleParent, [.. Enumerable.Range(1, MemoryMasterVO.BURST_BREAK_COUNT)], status.card_lv);
        Wire(_multi, status.is_tag_card, on => Change(() => status.is_tag_card = on));
        Wire(_gradeLevel, status.is_grade_card, on => Change(() => status.is_grade_card = on));
        CreatPackToggle(status.packs);
        UpdateLabelText();
    }

    [Bound]
    private Node _rarityToggleParent = null!,
        _limitBreakToggleParent = null!,
        _packParent = null!;

    [Bound]
    private Toggle _multi = null!,
        _gradeLevel = null!;

    [Bound]
    private Label _filterLabelText = null!;

    private Action changed = null!;

    /// <summary>A pack is called by what its name has in brackets, where it has some.</summary>
    private static string NameOf(string pack)
    {
        string name = MasterVO.Instance.GachaMasterDic.Find(pack)?.name
            ?? MasterVO.Instance.ItemMasterDic.GetValueOrDefault(pack)?.name
            ?? "";
        return name[(name.IndexOf('【') + 1)..].Split('】')[0];
    }

    private void CreatPackToggle(List<string> chosen)
    {
        var packs = MemorialCardDrawShaping.Packs();
        MakeRoomFor(packs.Count);
        while (_packParent.ChildCount < packs.Count)
            _packParent[0].Copy(_packParent);
        for (int place = 0; place < packs.Count; place++)
            _packParent[place].Find("Word")!.Get<Label>()!.Text = NameOf(packs[place]);
        _packParent.Active = packs.Count > 0;
        Wire(_packParent, packs, chosen);
    }

    /// <summary>The window grows downwards with each further row of packs.</summary>
    private void MakeRoomFor(int packs)
    {
        var grid = _packParent.Get<Grid>()!;
        int moreRows = (packs - 1) / grid.Columns - (_packParent.ChildCount - 1) / grid.Columns;
        if (moreRows > 0)
            _packParent.Parent!.Height += moreRows * (grid.Cell.Y + grid.RowSpacing);
    }

    private void Wire<T>(Node row, IReadOnlyList<T> options, List<T> chosen) => Wire(row, options, chosen.Contains, (option, on) => Change(
                () =>
                {
                    chosen.Remove(option);
                    if (on)
                        chosen.Add(option);
                }
            ));

    private void Change(Action choose)
    {
        choose();
        UpdateLabelText();
        changed();
    }

    private void UpdateLabelText() => _filterLabelText.Text = MemorialCardDrawShaping.IsFiltered(FilterStatus.Instance) ? "ON" : "OFF";
}
