/*
 * Holds an avatar's master row and derives from it the image paths, which share one name built
 * from appearance_code, and the item that stands for the avatar.
 */
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class AvatarMasterVO
{
    public int code;
    public string name;
    public int appearance_code;
    public int zirozeviv_code;
    public int level;
    public int active_ability_code;
    public int passive_ability_code;
    public int drop_bonus_code;

    /// <summary>
    /// An appearance_code of 12 gives "c_0_12_0001".
    /// </summary>
    public string image_name => $"c_0_{appearance_code}_0001";

    public string face_scene_image_path => AssetBundlePaths.face_scene_path + image_name;

    public string face_icon_image_path => AssetBundlePaths.face_icon_path + image_name;

    public string chip_path => AssetBundlePaths.char_chip_path + image_name;

    /// <summary>
    /// The code is compared as text because kind_code is a string. A found item is kept; a miss is
    /// searched for again at the next reading.
    /// </summary>
    public ItemMasterVO? item_master
    {
        get
        {
            var number = code.ToString();
            return field ??= MasterVO.Instance.item_masters.Find(item =>
                item.kind == (int)ItemMasterVO.ITEM_KIND.AVATAR && item.kind_code == number
            );
        }
    }
}
