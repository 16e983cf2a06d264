using Orvane.SceneController;

namespace Scenes.Shared.UnitList;

/// <summary>A fighter with what a tower has left of him.</summary>
public sealed class TowerUnitItemData : UnitListItemData
{
    public Action? onClick;
    public bool IsSelected;
}

/// <summary>His cell, which counts without weapons. Nothing opens it; players see <see cref="IntegrationUnitListItem"/>.</summary>
public sealed class TowerUnitItem : UnitListItem<TowerUnitItemData>
{
    public override void UpdateContent(TowerUnitItemData itemData)
    {
        base.UpdateContent(itemData);
        unitIcon.Initialize(itemData.unitVO, itemData.status, itemData.hp, itemData.mp, noEquip: true);
        unitIcon.cursorObject.Show(itemData.IsSelected);
        var full = itemData.unitVO.GetStatusVO(noEquip: true);
        _hpGauge.FillTo((float)itemData.hp / full.hp);
        _mpGauge.FillTo((float)itemData.mp / full.mp);
    }

    public void OnClick()
    {
        if (!_data.enabled || _data.onClick is null)
            return;
        _data.onClick();
        UpdateContent(_data);
    }

    public override void OnLongClick() => UnitInfoDialog.Show(_data.unitVO, noEquip: true);

    [Bound]
    private Node _hpGauge = null!,
        _mpGauge = null!;
}
