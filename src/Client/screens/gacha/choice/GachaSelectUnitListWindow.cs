/*
 * Lists the offered fighters as rows that the player can sort, filter, tap and hold. Initialize
 * builds the rows and hooks Refresh to both balloons; UpdateDatas then derives what is visible
 * from the rows, the filter and the list of picks, and gives it to the scroll view. The picks
 * belong to the caller, whose list is only read here.
 */
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.Gacha;

public sealed class GachaSelectUnitListScrollView : TableViewController<IntegrationUnitListItemData>;

/// <summary>The fighters on offer, sorted and filtered as the player likes.</summary>
public sealed class GachaSelectUnitListWindow : Component
{
    public const float CLOSE_ANCHORED_Y = -300;
    public const float SHOW_ANCHORED_Y = 0;

    public bool isShowWindow => Node.Active;

    public UnitSortBalloon SortBalloon => _sortBalloonCreator.sortBalloon;

    public UnitFilterBalloon FilterBalloon => SortBalloon.unitFilterBalloon;

    /// <param name="selectedItems">Whom he has picked, in order; whoever changes it calls <see cref="UpdateDatas"/>.</param>
    public void Initialize(
        List<ItemMasterVO> offered,
        List<ItemMasterVO> selectedItems,
        Action<ItemMasterVO> onSelectedUnit,
        Action<ItemMasterVO> onLongClickUnit
    )
    {
        // Kept by reference, not copied, so that the next UpdateDatas sees later picks.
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
        // The filter works on fighters, not rows, so its answer becomes a set by which the rows
        // are chosen below; two items for the same fighter both pass or both drop out.
        var shown = FilterBalloon.GetFilteredSelectList(rows.ConvertAll(static row => row._unitMasterVO!)).ToHashSet();
        foreach (var row in rows)
        {
            // IndexOf gives -1 for an item not picked, so count is 0 there and 1 for the first
            // pick.
            row.count = selectedItems.IndexOf(row._itemMasterVO!) + 1;
            row.IsSelected = row.count > 0;
        }
        var sorted = UnitSortBalloon.GetSortedSelectList(rows.FindAll(row => shown.Contains(row._unitMasterVO!)));
        _noUnitList.Active = sorted.Count == 0;
        _scrollView.Initialize(sorted, fixedPosition: !keepsPlace);
    }

    public void Show()
    {
        Node.Active = true;
        UpdateDatas(keepsPlace: false);
        Slide(SHOW_ANCHORED_Y);
    }

    /// <summary>
    /// The node stays active until the slide has ended, so isShowWindow is still true for those 0.1
    /// seconds.
    /// </summary>
    public void Close()
    {
        BeforeOpenBalloon();
        Slide(CLOSE_ANCHORED_Y).Then(() => Node.Active = false);
    }

    /// <summary>Only one balloon is open at a time.</summary>
    public void BeforeOpenBalloon()
    {
        SortBalloon.Hide();
        FilterBalloon.Hide();
    }

    private const float slideSeconds = 0.1f;

    [Bound]
    private GachaSelectUnitListScrollView _scrollView = null!;

    [Bound]
    private UnitSortBalloonCreator _sortBalloonCreator = null!;

    [Bound]
    private Node _noUnitList = null!;

    private List<IntegrationUnitListItemData> rows = [];
    private List<ItemMasterVO> selectedItems = [];

    private Tween? slide;

    private Tween Slide(float place)
    {
        // A slide still under way is stopped first, so that two tweens do not pull the node to
        // different places.
        slide?.Stop();
        return slide = Tween.Place(Node, new(0, place), slideSeconds).Start();
    }

    /// <summary>
    /// A new order or filter makes the old scroll position meaningless, so the list starts at the
    /// top.
    /// </summary>
    private void Refresh() => UpdateDatas(keepsPlace: false);
}
