using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.Gacha;

public sealed class GachaSelectUnitListScrollView : TableViewController<IntegrationUnitListItemData>;

/// <summary>The fighters on offer, sorted and filtered as the player likes.</summary>
public sealed class GachaSelectUnitListWindow : Component
{
    /// <param name="selectedItems">Whom he has picked, in order; whoever changes it calls <see cref="UpdateDatas"/>.</param>
    public void Initialize(
        List<ItemMasterVO> offered,
        List<ItemMasterVO> selectedItems,
        Action<ItemMasterVO> onSelectedUnit,
        Action<ItemMasterVO> onLongClickUnit
    )
    {
        this.selectedItems = selectedItems;
        // The offered things themselves: others may lead to the same fighter.
        rows = offered.ConvertAll(item => new IntegrationUnitListItemData
        {
            situation = IntegrationUnitListItemData.eSITUATION.SelectGacha,
            _itemMasterVO = item,
            _unitMasterVO = MasterVO.Instance.UnitMasterDic[item.kind_code],
            _onClick_ivo = onSelectedUnit,
            _onLongClick_ivo = onLongClickUnit,
        });
        SortBalloon.Initialize(Refresh, BeforeOpenBalloon, isSelect: true);
        FilterBalloon.Initialize(
            Refresh,
            BeforeOpenBalloon,
            ableEditPosition: true,
            groups: null,
            questMasterVO: null,
            pvp_code: null,
            towerVO: null,
            isSelect: true,
            isSpecialScoreAttack: false
        );
    }

    /// <param name="keepsPlace">Stay where the player has scrolled to; otherwise go to the top.</param>
    public void UpdateDatas(bool keepsPlace)
    {
        var shown = FilterBalloon.GetFilteredSelectList(rows.ConvertAll(static row => row._unitMasterVO!)).ToHashSet();
        foreach (var row in rows)
        {
            row.count = selectedItems.IndexOf(row._itemMasterVO!) + 1;
            row.IsSelected = row.count > 0;
        }
        var sorted = UnitSortBalloon.GetSortedSelectList(rows.FindAll(row => shown.Contains(row._unitMasterVO!)));
        _noUnitList.Active = sorted.Count == 0;
        _scrollView.Initialize(sorted, fixedPosition: !keepsPlace);
    }

    [Bound]
    private GachaSelectUnitListScrollView _scrollView = null!;

    [Bound]
    private UnitSortBalloonCreator _sortBalloonCreator = null!;

    [Bound]
    private Node _noUnitList = null!;

    private List<IntegrationUnitListItemData> rows = [];
    private List<ItemMasterVO> selectedItems = [];

    private UnitSortBalloon SortBalloon => _sortBalloonCreator.sortBalloon;

    private UnitFilterBalloon FilterBalloon => SortBalloon.unitFilterBalloon;

    private void Refresh() => UpdateDatas(keepsPlace: false);

    /// <summary>Only one balloon is open at a time.</summary>
    private void BeforeOpenBalloon()
    {
        SortBalloon.Hide();
        FilterBalloon.Hide();
    }
}
