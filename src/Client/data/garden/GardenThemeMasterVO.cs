/*
 * Describes a garden theme and joins its image name to the thumbnail folder to get the icon's
 * path.
 */
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class GardenThemeMasterVO
{
    public string code;
    public string name;
    public string image_name;

    public string asset_bundle_icon_path => AssetBundlePaths.garden_thumbnail_path + image_name;
}
