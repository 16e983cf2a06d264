using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.Home;

/// <summary>A fighter who can stand for the player.</summary>
public sealed class ProfileUnitItemData : UnitListItemData
{
    public Action? onClick;
    public Func<ProfileUnitItemData, bool> isSelected = static _ => false;
}

/// <summary>His cell. Nothing opens it; players see <see cref="IntegrationUnitListItem"/>.</summary>
public sealed class ProfileUnitItem : UnitListItem<ProfileUnitItemData>
{
    public override bool ableOnLongClick => false;

    public override void UpdateContent(ProfileUnitItemData itemData)
    {
        base.UpdateContent(itemData);
        unitIcon.cursorObject.Show(itemData.isSelected(itemData));
    }

    public void OnClick()
    {
        if (!_data.enabled || _data.onClick is null)
            return;
        _data.onClick();
        UpdateContent(_data);
    }
}
