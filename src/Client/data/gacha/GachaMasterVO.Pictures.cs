/*
 * Builds the gacha's picture locations: web addresses from its code through WebImage, asset bundle
 * paths from image_name or a name the caller gives.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public partial class GachaMasterVO
{
    public string title_label_path => AssetBundlePaths.gacha_title_label + image_name;

    public string bannerURL => WebImage("banner");

    public string stampCardLogoURL => WebImage("stamp_card_logo");

    public string textItemGachaURL => WebImage("title");

    public string backgroundURL => WebImage("bg");

    public string ItemGachaImageURL => WebImage("item");

    public string textURL(string unitCode) => WebImage(unitCode + "_title");

    /// <param name="number">Of the featured item.</param>
    public string picupURL(int number) => WebImage($"pickup_{number:d3}");

    public string ItemGachaFrontImagePath(string name) => AssetBundlePaths.Gacha + name;

    public string ItemGachaBackImagePath(string name) => AssetBundlePaths.home_bg + name;

    /// <summary>
    /// The code is both folder and file prefix: code "g1" with "banner" ends in "g1/g1_banner.png".
    /// </summary>
    private string WebImage(string name) => $"{ServerConfig.Instance.GACHA_IMAGE_URL}/{code}/{code}_{name}.png";
}
