using Orvane.Core;

namespace Scenes.Shared.Icon;

/// <summary>A garden room by its colour.</summary>
public sealed class RoomIcon : Component
{
    public void Set(string gardenCode)
    {
        var assets = App.uiAssets;
        _image.Picture = gardenCode switch
        {
            "red" => assets.redRoomIcon,
            "blue" => assets.blueRoomIcon,
            "green" => assets.greenRoomIcon,
            _ => assets.whiteRoomIcon,
        };
    }

    [Bound]
    private Image _image = null!;
}
