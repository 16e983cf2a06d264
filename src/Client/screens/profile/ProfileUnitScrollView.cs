/*
 * Lists the fighters in App.core.unitVOs and keeps the selected one in a field that the rows are
 * marked from. A tap stores the new selection, tells the owner and then refreshes the list.
 */
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.Home;

/// <summary>All fighters of the player; the chosen one is marked.</summary>
public sealed class ProfileUnitScrollView : UnitListWindow<IntegrationUnitListItemData>
{
    public void Initialize(UnitVO? selectedUnitVO, Action<UnitVO> onClickUnitItem)
    {
        // Both fields are set before the base list is initialized, since the rows take their mark
        // and their click from them.
        this.selectedUnitVO = selectedUnitVO;
        this.onClickUnitItem = onClickUnitItem;
        Initialize(App.core.unitVOs, null, null, null, isSelect: false, isSpecialScoreAttack: false);
    }

    public void OnClickUnitItem(IntegrationUnitListItemData row)
    {
        // The selection has to change before UpdateDatas, or rows built from it would still mark
        // the previous fighter. The owner is told in between, while the list still shows the old
        // mark.
        selectedUnitVO = row.unitVO;
        onClickUnitItem(row.unitVO);
        UpdateDatas(keepsPlace: true);
    }

    /// <summary>
    /// Compares codes and not objects, so another instance of the same fighter still counts as
    /// selected. With nobody selected the right side is null.
    /// </summary>
    public bool IsSelectedUnit(IntegrationUnitListItemData row) => row.unitVO.unit_code == selectedUnitVO?.unit_code;

    protected override List<IntegrationUnitListItemData> CreateUnitListItemData()
    {
        var rows = base.CreateUnitListItemData();
        foreach (var row in rows)
        {
            row.situation = IntegrationUnitListItemData.eSITUATION.Profile;
            row.IsSelected = IsSelectedUnit(row);
            row.onClick = () => OnClickUnitItem(row);
        }
        return rows;
    }

    /// <summary>
    /// The two flags are opposites: keepsPlace true becomes fixedPosition false.
    /// </summary>
    protected override void UpdateScrollView(List<IntegrationUnitListItemData> rows, bool keepsPlace) =>
        _scrollView.Initialize(rows, fixedPosition: !keepsPlace);

    [Bound]
    private ProfileUnitTableViewController _scrollView = null!;

    private Action<UnitVO> onClickUnitItem = null!;
    private UnitVO? selectedUnitVO;
}

public sealed class ProfileUnitTableViewController : TableViewController<IntegrationUnitListItemData>;
