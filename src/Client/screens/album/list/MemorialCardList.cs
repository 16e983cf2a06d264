using Orvane.Core;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>The album's pages: all cards, or those of one fighter.</summary>
public sealed class MemorialCardList : Component
{
    public void Initialize(MemorialCardSceneManager manager)
    {
        this.manager = manager;
        MemorialCardDrawShaping.DropUnknownPacks();
        _sort.Initialize(shaping);
        _filter.Initialize(shaping);
        shaping.SetToggleAction(UpdateCardListAction);
        UpdateUnitNameTab();
        var tab = FilterStatus.Instance.all_card ? _btnAll : _btnUnit;
        tab.IsOn = true;
        _btnAll.Change.Add(AllToggleAction);
        _btnUnit.Change.Add(UnitToggleAction);
        ShowTab(FilterStatus.Instance.all_card);
    }

    public void AllToggleAction(bool on)
    {
        if (on)
            ShowTab(isAll: true);
    }

    /// <summary>The cards of one group of fighters.</summary>
    public void UnitToggleAction(bool on)
    {
        if (on)
            ShowTab(isAll: false);
    }

    /// <summary>Shows the cards as the player has them now, and as he wants to see them.</summary>
    public void UpdateCardListAction()
    {
        var owned = App.core.playerVO.memorial_cards.ToDictionary(static card => card.memorial_card_code);
        var rows = shaping.GetShapingDatas(
            MasterVO
                .Instance.memory_masters.Where(static card => card.isOpen)
                .Select(card => new MemorialCardListItemData(owned.GetValueOrDefault(card.code), card, Select, IsSelected))
        );
        _emptyText.Active = rows.Count == 0;
        if (selected is null && rows.Count > 0)
        {
            selected = rows[0].memoryMasterVO.code;
            manager.CardSelectAction(rows[0]);
        }
        _scrollView.Initialize(rows, fixedPosition: true);
    }

    /// <summary>As <see cref="UpdateCardListAction"/>; the card that is shown in full may have come, or have got another copy.</summary>
    public void ShowNewCards()
    {
        UpdateCardListAction();
        if (_scrollView.tableData.Find(IsSelected) is { } shown)
            manager.CardSelectAction(shown);
    }

    /// <summary>Below the fighters' names there is less room.</summary>
    private const float namesHeight = 42;

    [Bound]
    private MemorialCardShapinTab _sort = null!;

    [Bound]
    private MemorialCardFilterBallon _filter = null!;

    [Bound]
    private Toggle _btnAll = null!,
        _btnUnit = null!;

    [Bound]
    private MemorialCardScrollView _scrollView = null!;

    [Bound]
    private UnitNametTabScrollView _unitNameTabs = null!;

    [Bound]
    private Node _emptyText = null!;

    private MemorialCardDrawShaping shaping => Get<MemorialCardDrawShaping>()!;

    private MemorialCardSceneManager manager = null!;

    /// <summary>The code of the card that is shown in full.</summary>
    private string? selected;

    private bool IsSelected(MemorialCardListItemData row) => row.memoryMasterVO.code == selected;

    private void Select(MemorialCardListItemData row)
    {
        selected = row.memoryMasterVO.code;
        _scrollView.UpdateCells();
        manager.CardSelectAction(row);
    }

    private void ShowTab(bool isAll)
    {
        FilterStatus.Instance.all_card = isAll;
        _unitNameTabs.Node.Active = !isAll;
        _scrollView.Node.SetEdges(top: isAll ? 0 : namesHeight, bottom: 0);
        UpdateCardListAction();
    }

    /// <summary>A name for each group of fighters; without an earlier choice the first is shown.</summary>
    private void UpdateUnitNameTab()
    {
        var tabs = MasterVO
            .Instance.chara_masters.Where(static person => !string.IsNullOrEmpty(person.memorial_group_code))
            .DistinctBy(static person => person.memorial_group_code)
            .Select(person => new UnitNameTabListItemData(
                person.memorial_group_code == others ? "その他" : person.name,
                person.memorial_group_code,
                UnitNameTabButton
            ))
            .ToList();
        if (!tabs.Exists(static tab => tab.memorial_group_code == FilterStatus.Instance.memorial_group))
            FilterStatus.Instance.memorial_group = tabs.FirstOrDefault()?.memorial_group_code;
        _unitNameTabs.Initialize(tabs, fixedPosition: true);
    }

    private const string others = "999";

    private void UnitNameTabButton(string group)
    {
        shaping.UnitNameTabButton(group);
        _unitNameTabs.UpdateCells();
    }
}
