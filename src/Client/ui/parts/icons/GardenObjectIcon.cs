using Orvane.VO;
using Scenes.Shared.BuildingList;

namespace Scenes.Shared;

/// <summary>A piece of the garden, fitted into a square. Nothing opens it; players see <see cref="BuildingIcon"/>.</summary>
public sealed class GardenObjectIcon : Icon.LoadingIcon
{
    public void SetGardenObjectIcon(ItemMasterVO itemMasterVO)
    {
        bool isSmaller = GardenObjectVO.GetParameterCode(itemMasterVO.image_name) % 1_000_000 == smallerPiece;
        var (edge, height) = isSmaller ? (edgeOfSmaller, heightOfSmaller) : (0, 0);
        _gardenObjectImage.Node.SetEdges(edge, edge, edge - height, edge + height);
        SetGardenObjectIcon(BuildingIcon.ThumbnailPath(itemMasterVO));
    }

    public void SetGardenObjectIcon(string asset_bundle_icon_path) => Load(_gardenObjectImage, asset_bundle_icon_path);

    /// <summary>Its picture would look too large beside the others, and stand too low.</summary>
    private const int smallerPiece = 111_111;

    private const float edgeOfSmaller = 6.4f;
    private const float heightOfSmaller = 15;

    [Bound]
    private Image _gardenObjectImage = null!;
}
