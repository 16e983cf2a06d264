/*
 * Picks the small picture of a garden room by its colour code; any code but red, blue and green,
 * null included, gets the white one.
 */
using Orvane.Core;

namespace Scenes.Shared.Icon;

/// <summary>The same in small, with pictures of its own.</summary>
public sealed class RoomSIcon : Component
{
    public void Set(string gardenCode)
    {
        var assets = App.uiAssets;
        _image.Picture = gardenCode switch
        {
            "red" => assets.redRoomIconS,
            "blue" => assets.blueRoomIconS,
            "green" => assets.greenRoomIconS,
            _ => assets.whiteRoomIconS,
        };
    }

    [Bound]
    private Image _image = null!;
}
