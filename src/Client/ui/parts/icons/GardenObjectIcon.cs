using Orvane.VO;
using Scenes.Shared.BuildingList;

namespace Scenes.Shared;

/// <summary>A piece of the garden, fitted into a square. Nothing opens it yet; players see <see cref="BuildingIcon"/>.</summary>
public sealed class GardenObjectIcon : Icon.LoadingIcon
{
    public void SetGardenObjectIcon(ItemMasterVO itemMasterVO) => SetGardenObjectIcon(BuildingIcon.ThumbnailPath(itemMasterVO));

    public void SetGardenObjectIcon(string asset_bundle_icon_path) => Load(_gardenObjectImage, asset_bundle_icon_path);

    [Bound]
    private Image _gardenObjectImage = null!;
}
