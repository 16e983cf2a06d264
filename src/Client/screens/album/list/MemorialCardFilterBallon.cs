/*
 * Fills and wires the album's filter window, where the name of a switch's node is its key.
 * Initialize first makes a switch for each pack, then wires the four rows with starting states
 * read from FilterStatus. A flip goes through ToggleActions to the shared MemorialCardDrawShaping,
 * and the ON/OFF label is written again afterwards.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.MemorialCard;

/// <summary>The conditions under which the album shows a card.</summary>
public sealed class MemorialCardFilterBallon : Balloon
{
    public void Initialize(MemorialCardDrawShaping shaping)
    {
        this.shaping = shaping;
        // Has to come before the wiring below, which goes through the children that exist by then
        // and looks up their state by name.
        CreatPackToggle();
        foreach (var parent in (Node[])[_rarityToggleParent, _limitBreakToggleParent, _otherToggleParent])
            SetToggleAction(parent, isPack: false);
        SetToggleAction(_packParent, isPack: true);
        UpdateLabelText();
    }

    /// <summary>Wires the switches of one row, which go by their names.</summary>
    public void SetToggleAction(Node parent, bool isPack)
    {
        foreach (var option in parent.Children)
            Wire(option.Get<Toggle>()!, ToggleStatus(option.Name), on => ToggleActions(on, option.Name, isPack));
    }

    /// <summary>
    /// A pack's code is no fixed word, so isPack tells that row apart; the other rows are told by
    /// the name alone. "OneUp" stands at index 1 of copies and is passed on as 2.
    /// </summary>
    public void ToggleActions(bool on, string toggle, bool isPack)
    {
        if (isPack)
            shaping.PackToggleAction(toggle);
        else if (Enum.IsDefined(typeof(MemoryMasterVO.RARITY), toggle))
            shaping.RarityToggleAction(toggle);
        else if (copies.Contains(toggle))
            shaping.LimitBreakToggleAction(copies.IndexOf(toggle) + 1);
        else
            shaping.OtherTogglAction(on, toggle);
        UpdateLabelText();
    }

    /// <summary>For one copy of a card, for two, and so on.</summary>
    private static readonly List<string> copies = ["NoUp", "OneUp", "TwoUp", "ThreeUp", "FullUp"];

    [Bound]
    private Node _rarityToggleParent = null!,
        _limitBreakToggleParent = null!,
        _otherToggleParent = null!,
        _packParent = null!;

    [Bound]
    private Label _filterLabelText = null!;

    private MemorialCardDrawShaping shaping = null!;

    /// <summary>A pack is called by what its name has in brackets, where it has some.</summary>
    private static string NameOf(string pack)
    {
        string name = MasterVO.Instance.GachaMasterDic.Find(pack)?.name
            ?? MasterVO.Instance.ItemMasterDic.GetValueOrDefault(pack)?.name
            ?? "";
        // Without an opening bracket IndexOf gives -1, so the slice starts at 0 and the whole name
        // stays. "A【B】C" becomes "B".
        return name[(name.IndexOf('【') + 1)..].Split('】')[0];
    }

    private void CreatPackToggle()
    {
        var packs = MemorialCardDrawShaping.Packs();
        // Compares with the switches already there, so it must run before the copies are added.
        MakeRoomFor(packs.Count);
        while (_packParent.ChildCount < packs.Count)
            _packParent[0].Copy(_packParent);
        for (int place = 0; place < packs.Count; place++)
        {
            _packParent[place].Name = packs[place];
            _packParent[place].Find("Word")!.Get<Label>()!.Text = NameOf(packs[place]);
        }
        _packParent.Active = packs.Count > 0;
    }

    /// <summary>The window grows downwards with each further row of packs.</summary>
    private void MakeRoomFor(int packs)
    {
        var grid = _packParent.Get<Grid>()!;
        // Rows are counted from the last index: with 3 columns, 1 switch and 7 packs, 6 / 3 - 0 /
        // 3 gives 2 more rows.
        int moreRows = (packs - 1) / grid.Columns - (_packParent.ChildCount - 1) / grid.Columns;
        if (moreRows > 0)
            _packParent.Parent!.Height += moreRows * (grid.Cell.Y + grid.RowSpacing);
    }

    private static bool ToggleStatus(string toggle)
    {
        var status = FilterStatus.Instance;
        return toggle switch
        {
            "Multi" => status.is_tag_card,
            "GradeLevel" => status.is_grade_card,
            _ => status.card_raritys.Contains(toggle)
                || status.packs.Contains(toggle)
                || copies.Contains(toggle) && status.card_lv.Contains(copies.IndexOf(toggle) + 1),
        };
    }

    private void UpdateLabelText() => _filterLabelText.Text = MemorialCardDrawShaping.IsFiltered ? "ON" : "OFF";
}
