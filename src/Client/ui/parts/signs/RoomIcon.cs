using Orvane.Core;

namespace Scenes.Shared.Icon;

/// <summary>A garden room by its colour.</summary>
public class RoomIcon : Component
{
    public void Set(string gardenCode)
    {
        var (white, red, green, blue) = Pictures(App.uiAssets);
        _image.Picture = gardenCode switch
        {
            "red" => red,
            "green" => green,
            "blue" => blue,
            _ => white,
        };
    }

    protected virtual (Picture White, Picture Red, Picture Green, Picture Blue) Pictures(UITextureAssets assets) =>
        (assets.whiteRoomIcon, assets.redRoomIcon, assets.greenRoomIcon, assets.blueRoomIcon);

    [Bound]
    private Image _image = null!;
}

/// <summary>A room's sign in small, with pictures of its own. Nothing opens it.</summary>
public sealed class RoomSIcon : RoomIcon
{
    protected override (Picture White, Picture Red, Picture Green, Picture Blue) Pictures(UITextureAssets assets) =>
        (assets.whiteRoomIconS, assets.redRoomIconS, assets.greenRoomIconS, assets.blueRoomIconS);
}
