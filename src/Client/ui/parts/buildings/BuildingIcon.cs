using System.Numerics;
using Orvane.Core.AssetBundle;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared.BuildingList;

/// <summary>A piece of the garden, as small as a thing in a bag.</summary>
public sealed class BuildingIcon : LoadingIcon
{
    public const float DEFAULT_SIZE = 128;

    public static readonly Vector2 DEFAULT_VECTOR2 = new(DEFAULT_SIZE);

    public List<Image> imageList => [_image];

    public void SetIcon(ItemMasterVO master) => Load(_image, ThumbnailPath(master));

    /// <summary>Every piece has a small picture beside the large one that stands in the room.</summary>
    public static string ThumbnailPath(ItemMasterVO master) => $"{AssetBundlePaths.garden_thumbnail_path}th_{master.image_name}";

    [Bound]
    private Image _image = null!;
}
