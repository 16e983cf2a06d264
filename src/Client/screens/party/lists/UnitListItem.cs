/*
 * Binds one row's data to a fighter's icon. UpdateContent keeps the row and then draws it on the
 * icon, which the first access to unitIcon creates under its parent node. OnLongClick opens the
 * details of whichever row was bound last, so UpdateContent has to run before it.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Scenes.Shared.Icon;

namespace Scenes.Shared.UnitList;

/// <summary>A fighter's icon in a list. A long press tells more about him.</summary>
public abstract class UnitListItem<T> : TableViewCell<T>
    where T : UnitListItemData
{
    /// <summary>Made when it is first needed, and kept.</summary>
    public UnitIcon unitIcon => icon == null ? icon = App.prefabs.unitIcon.Create<UnitIcon>(_unitIconParent) : icon;

    public virtual bool ableOnLongClick => true;

    public override void UpdateContent(T itemData)
    {
        _data = itemData;
        unitIcon.Initialize(itemData.unitVO, itemData.status, itemData.hp, itemData.mp);
        unitIcon.Node.Scale = new(iconScale);
        // Disabled rows are only tinted: OnLongClick doesn't look at enabled, so their details
        // still open.
        unitIcon.SetIconColor(itemData.enabled ? Colour.White : UnitIcon.Unavailable);
        itemData.uniticon = unitIcon;
    }

    public virtual void OnLongClick()
    {
        if (ableOnLongClick)
            OpenUnitInfo();
    }

    protected T _data = null!;

    protected void OpenUnitInfo(bool isBeginnerBonus = false) =>
        UnitInfoDialog.Show(_data.unitVO, noEquip: false, isBeginnerBonus: isBeginnerBonus);

    private const float iconScale = 0.9f;

    [Bound]
    private Node _unitIconParent = null!;

    private UnitIcon? icon;
}
