using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.Shared.UnitList;

namespace Scenes.Garden.UnitList;

/// <summary>A fighter who may live in a room.</summary>
public sealed class GardenUnitListItemData : UnitListItemData
{
    public Action<UnitVO>? onClick;
    public bool selected;

    /// <summary>The room in which he lives; empty for none.</summary>
    public string gardenCode = "";

    /// <summary>The room whose list it is.</summary>
    public string showGardenCode = "";
}

/// <summary>His cell. Nothing opens it; players see <see cref="IntegrationUnitListItem"/>.</summary>
public sealed class GardenUnitListItem : UnitListItem<GardenUnitListItemData>
{
    public override void UpdateContent(GardenUnitListItemData itemData)
    {
        base.UpdateContent(itemData);
        unitIcon.cursorObject.Show(itemData.selected);
        _roomSIcon.Node.Active = itemData.gardenCode.Length > 0;
        _roomSIcon.Set(itemData.gardenCode);
    }

    public void OnClick() => _data.onClick?.Invoke(_data.unitVO);

    [Bound]
    private RoomSIcon _roomSIcon = null!;
}
