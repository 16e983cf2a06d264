using Orvane.Core;
using Orvane.UI;
using Orvane.VO;
using eSITUATION = Scenes.Shared.UnitList.IntegrationUnitListItemData.eSITUATION;

namespace Scenes.Shared.UnitList;

/// <summary>The fighters of a run up a tower with what is left of them: to be revived, or sent against a wall.</summary>
public sealed class TowerUnitScrollView : UnitListWindow<IntegrationUnitListItemData>
{
    /// <summary>Towers count without weapons.</summary>
    public override bool isNoEquip => true;

    /// <param name="onClickUnitItem">The screen decides whether the tapped row is chosen, and marks it.</param>
    /// <param name="forRevive">Only those who have lost something, whatever their force.</param>
    public void Initialize(
        TowerMasterVO tower,
        List<TowerUnitVO> towerUnitVOs,
        Action<IntegrationUnitListItemData> onClickUnitItem,
        bool forRevive
    )
    {
        ableEditGroupList = forRevive ? null : tower.currentTowerGroupMaster?.groups;
        selectedUnit.Clear();
        this.towerUnitVOs = towerUnitVOs;
        this.onClickUnitItem = onClickUnitItem;
        this.forRevive = forRevive;
        Initialize([.. towerUnitVOs.Select(static entry => entry.unitVO).OfType<UnitVO>()], null, null, null, false, false);
    }

    public void OnClickUnitItem(IntegrationUnitListItemData row)
    {
        if (!row.enabled)
            return;
        onClickUnitItem?.Invoke(row);
        OnSelect(row);
        _scrollView.UpdateCells();
    }

    protected override List<IntegrationUnitListItemData> CreateUnitListItemData()
    {
        bool isEvent = App.core.IsEventTowerBattle;
        var rows = base.CreateUnitListItemData();
        rows.RemoveAll(row => forRevive && !EntryOf(row).CanRevive);
        foreach (var row in rows)
        {
            var entry = EntryOf(row);
            row.situation = eSITUATION.Tower_revive;
            (row.hp, row.mp) = isEvent ? entry.LeftNow : (entry.hp, entry.mp);
            row.onClick_data = OnClickUnitItem;
            row.IsSelected = selectedUnit.Contains(entry);
            row.enabled = forRevive || (!entry.IsDead && MayClimbToday(row.unitVO));
        }
        return rows;
    }

    protected override void UpdateScrollView(List<IntegrationUnitListItemData> rows, bool keepsPlace)
    {
        _whyNobody.Text =
            forRevive && !towerUnitVOs.Exists(static entry => entry.CanRevive)
                ? "だれも休む必要はありません。"
                : "今夜は、だれも当てはまりません。";
        _scrollView.Initialize(rows, fixedPosition: !keepsPlace);
    }

    [Bound]
    private TowerUnitTableViewController _scrollView = null!;

    /// <summary>Stands in place of the rows.</summary>
    [Bound]
    private Label _whyNobody = null!;

    /// <summary>Whose rows the player has chosen. It outlives sorting and filtering.</summary>
    private readonly List<TowerUnitVO> selectedUnit = [];

    private List<TowerUnitVO> towerUnitVOs = [];
    private Action<IntegrationUnitListItemData>? onClickUnitItem;
    private bool forRevive;

    private TowerUnitVO EntryOf(IntegrationUnitListItemData row) => towerUnitVOs.Find(entry => entry.unit_id == row.unitVO.id)!;

    private bool MayClimbToday(UnitVO unit) =>
        ableEditGroupList is not { Count: > 0 } || ableEditGroupList.Contains(unit.unitMaster.forceGroup);

    private void OnSelect(IntegrationUnitListItemData row)
    {
        var entry = EntryOf(row);
        selectedUnit.Remove(entry);
        if (row.IsSelected)
            selectedUnit.Add(entry);
    }
}

public sealed class TowerUnitTableViewController : TableViewController<IntegrationUnitListItemData>;
