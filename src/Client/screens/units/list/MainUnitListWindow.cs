using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.Unit.UnitList;

/// <summary>All fighters whom the player has, side by side. Whoever is tapped is shown.</summary>
public sealed class MainUnitListWindow : UnitListWindow<IntegrationUnitListItemData>
{
    /// <param name="first">Is chosen as if he had been tapped.</param>
    public void Initialize(List<UnitVO> units, UnitVO first, Action<UnitVO> onSelectedUnit)
    {
        this.onSelectedUnit = onSelectedUnit;
        Initialize(units, questMasterVO: null, pvp_code: null, towerVO: null, isSelect: false, isSpecialScoreAttack: false);
        OnClickUnitListItem(first);
        BringIntoView();
    }

    public void OnClickUnitListItem(UnitVO unit)
    {
        selectedUnitVO = unit;
        UpdateDatas(keepsPlace: true);
        onSelectedUnit?.Invoke(unit);
    }

    /// <summary>The first whom the list shows as it is sorted and filtered now. Nothing happens when it shows nobody.</summary>
    public void SelectFirstUnit()
    {
        if (showUnitVOs is [var first, ..])
            OnClickUnitListItem(first);
    }

    /// <summary>Somebody has changed: the player stays where he is.</summary>
    public override void Show() => UpdateDatas(keepsPlace: true);

    protected override bool keepsPlaceWhenSorted => false;

    protected override List<IntegrationUnitListItemData> CreateUnitListItemData()
    {
        var rows = base.CreateUnitListItemData();
        foreach (var row in rows)
        {
            row.situation = IntegrationUnitListItemData.eSITUATION.UnitList;
            row.onClick_uvo = OnClickUnitListItem;
            row.IsSelected = row.unitVO.id == selectedUnitVO?.id;
        }
        return rows;
    }

    protected override void UpdateScrollView(List<IntegrationUnitListItemData> rows, bool keepsPlace) =>
        _scrollView.Initialize(rows, fixedPosition: !keepsPlace);

    [Bound]
    private MainUnitListScrollView _scrollView = null!;

    /// <summary>Whoever lies beyond the end of the view stands as far along it as he is along the list: so he is seen.</summary>
    private void BringIntoView()
    {
        var rows = _scrollView.tableData;
        int place = rows.FindIndex(static row => row.IsSelected);
        var view = _scrollView.CachedScrollRect;
        if ((place + 1) * (_scrollView.cellBase.Width + _scrollView.spacingWidth) > view.Node.Width)
            view.NormalizedPosition = new((float)place / (rows.Count - 1), 0);
    }

    private Action<UnitVO>? onSelectedUnit;
    private UnitVO? selectedUnitVO;
}

/// <summary>The window's list.</summary>
public sealed class MainUnitListScrollView : TableViewController<IntegrationUnitListItemData>;
