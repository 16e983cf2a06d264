using Orvane.Core;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>The album's pages: all cards, or those of one fighter.</summary>
public sealed class MemorialCardList : Component
{
    /// <param name="select">Shows a card in full.</param>
    public void Initialize(Action<MemorialCardListItemData> select)
    {
        this.select = select;
        MemorialCardDrawShaping.DropUnknownPacks(FilterStatus.Instance);
        _sort.Initialize(UpdateCardListAction);
        _filter.Initialize(UpdateCardListAction);
        Wire(_havingToggle, FilterStatus.Instance.having_card, static on => FilterStatus.Instance.having_card = on);
        Wire(_favoriteToggle, FilterStatus.Instance.favorite_card, static on => FilterStatus.Instance.favorite_card = on);
        UpdateUnitNameTab();
        (FilterStatus.Instance.all_card ? _btnAll : _btnUnit).IsOn = true;
        _btnAll.Change.Add(ShowTab);
        ShowTab(FilterStatus.Instance.all_card);
    }

    /// <summary>Shows the cards as the player has them now, and as he wants to see them.</summary>
    public void UpdateCardListAction()
    {
        var owned = App.core.playerVO.memorial_cards.ToDictionary(static card => card.memorial_card_code);
        var rows = MemorialCardDrawShaping.GetShapingDatas(
            MasterVO
                .Instance.memory_masters.Where(static card => card.isOpen)
                .Select(card => new MemorialCardListItemData(owned.GetValueOrDefault(card.code), card, Select, IsSelected)),
            FilterStatus.Instance
        );
        FilterStatus.Instance.Save();
        _emptyText.Active = rows.Count == 0;
        if (selected is null && rows.Count > 0)
        {
            selected = rows[0].memoryMasterVO.code;
            select(rows[0]);
        }
        _scrollView.Initialize(rows, fixedPosition: true);
    }

    /// <summary>As <see cref="UpdateCardListAction"/>; the card that is shown in full may have come, or have got another copy.</summary>
    public void ShowNewCards()
    {
        UpdateCardListAction();
        if (_scrollView.tableData.Find(IsSelected) is { } shown)
            select(shown);
    }

    /// <summary>Below the fighters' names there is less room.</summary>
    private const float namesHeight = 42;

    [Bound]
    private MemorialCardShapinTab _sort = null!;

    [Bound]
    private MemorialCardFilterBallon _filter = null!;

    [Bound]
    private Toggle _havingToggle = null!,
        _favoriteToggle = null!,
        _btnAll = null!,
        _btnUnit = null!;

    [Bound]
    private MemorialCardScrollView _scrollView = null!;

    [Bound]
    private UnitNametTabScrollView _unitNameTabs = null!;

    [Bound]
    private Node _emptyText = null!;

    private Action<MemorialCardListItemData> select = null!;

    /// <summary>The code of the card that is shown in full.</summary>
    private string? selected;

    private bool IsSelected(MemorialCardListItemData row) => row.memoryMasterVO.code == selected;

    private void Select(MemorialCardListItemData row)
    {
        selected = row.memoryMasterVO.code;
        _scrollView.UpdateCells();
        select(row);
    }

    private void Wire(Toggle toggle, bool isOn, Action<bool> changed)
    {
        toggle.IsOn = isOn;
        toggle.Change.Add(on =>
        {
            changed(on);
            UpdateCardListAction();
        });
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
        FilterStatus.Instance.memorial_group = group;
        _unitNameTabs.UpdateCells();
        UpdateCardListAction();
    }
}
