using Orvane.Core;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.Garden.GardianDeploy.UnitList;

/// <summary>Everybody who could take a role of the guardian, the best for it first. Whoever has one wears its name.</summary>
public sealed class GuardianUnitWindow : UnitListWindow<IntegrationUnitListItemData>
{
    /// <param name="onClickUnit">Gets who is chosen; nobody after a second tap.</param>
    public void Initialize(List<UnitVO> unitVOs, Action<UnitVO?> onClickUnit)
    {
        Initialize(unitVOs, questMasterVO: null, pvp_code: null, towerVO: null, isSelect: false, isSpecialScoreAttack: false);
        this.onClickUnit = onClickUnit;
    }

    /// <param name="unitVO">Who has the role now.</param>
    /// <param name="sortType">What matters for it.</param>
    public void Show(UnitVO? unitVO, GuardianBaseVO guardianBaseVO, UnitSortBalloon.TYPE sortType)
    {
        ownOrder ??= (SortStatus.Instance.unit_sort_type, SortStatus.Instance.unit_sort_is_ascending);
        (SortStatus.Instance.unit_sort_type, SortStatus.Instance.unit_sort_is_ascending) = ((int)sortType, false);
        _sortBalloon.UpdateSortType();
        (this.unitVO, this.guardianBaseVO) = (unitVO, guardianBaseVO);
        base.Show();
    }

    public void OnClickUnitListItem(UnitVO unitVO) => Choose(this.unitVO?.id == unitVO.id ? null : unitVO);

    public void OnClickDetachButton() => Choose(null);

    /// <summary>Only the balloon: the screen leads out of the list.</summary>
    public override void HideOneStep()
    {
        if (_sortBalloon.isShowWindow)
            _sortBalloon.Hide();
    }

    public override void Close()
    {
        GiveOrderBack();
        base.Close();
    }

    /// <summary>The room may be left with the list open.</summary>
    protected override void OnDestroyed()
    {
        GiveOrderBack();
        base.OnDestroyed();
    }

    protected override bool keepsPlaceWhenSorted => false;

    protected override List<IntegrationUnitListItemData> CreateUnitListItemData()
    {
        var rows = base.CreateUnitListItemData();
        foreach (var row in rows)
        {
            row.situation = IntegrationUnitListItemData.eSITUATION.Guardian;
            row.onClick_uvo = OnClickUnitListItem;
            row.guardianBaseVO = guardianBaseVO;
            row.IsSelected = row.unitVO.id == unitVO?.id;
        }
        return rows;
    }

    protected override void UpdateScrollView(List<IntegrationUnitListItemData> rows, bool keepsPlace) => _scrollView.Init(rows, keepsPlace);

    [Bound]
    private GuardianUnitScrollView _scrollView = null!;

    private Action<UnitVO?>? onClickUnit;
    private GuardianBaseVO? guardianBaseVO;

    /// <summary>Who is chosen.</summary>
    private UnitVO? unitVO;

    /// <summary>The player's own order, which he finds again in his other lists; null while the list is closed.</summary>
    private (int Type, bool IsAscending)? ownOrder;

    private void GiveOrderBack()
    {
        if (ownOrder is not { } own)
            return;
        (SortStatus.Instance.unit_sort_type, SortStatus.Instance.unit_sort_is_ascending) = own;
        SortStatus.Instance.Save();
        ownOrder = null;
    }

    private void Choose(UnitVO? unit)
    {
        unitVO = unit;
        onClickUnit?.Invoke(unit);
        UpdateDatas(keepsPlace: true);
    }
}

/// <summary>The window's list.</summary>
public sealed class GuardianUnitScrollView : TableViewController<IntegrationUnitListItemData>
{
    public void Init(List<IntegrationUnitListItemData> rows, bool keepsPlace) => Initialize(rows, fixedPosition: !keepsPlace);
}
