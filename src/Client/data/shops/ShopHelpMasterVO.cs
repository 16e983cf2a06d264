/*
 * Pairs the texts, icon and button of one hint with two values worked out on each read. The icon's
 * folder follows from the "weapon_" prefix of icon_name, compared by exact case. The count owned
 * comes from the item master data, so that must be loaded first.
 */
using Orvane.Core.AssetBundle;
using Orvane.Util;

namespace Orvane.VO;

/// <summary>Tells the player where he can get an item, and leads there.</summary>
public class ShopHelpMasterVO
{
    public string code;
    public int sort;
    public string item_name;
    public string icon_name;
    public string button_name;
    public int button_function;
    public string description;
    public List<string> item_codes;

    public enum FUNCITON
    {
        TO_WORLD_MAP = 1,
        TO_PAYMENT_SHOP = 2,
        TO_GACHA = 3,
        TO_TOWER = 4,
        TO_BAZAAR = 5,
        TO_UNIT = 6,
        TO_RAID = 7,
        TO_MAGE_WARS = 8,
        TO_BLACKSMITH = 9,
        TO_EVENT = 10,
        TO_PVP = 11,
        TO_SCORE_ATTACK = 12,
        TO_WEEKLY_MISSION = 21,
    }

    /// <summary>Weapons are sold too.</summary>
    public string full_icon_path =>
        (icon_name.StartsWith("weapon_", StringComparison.Ordinal) ? AssetBundlePaths.weapon_icon_path : AssetBundlePaths.item_icon_path)
        + icon_name;

    /// <summary>How many the player has of the last item.</summary>
    public int have_num
    {
        get
        {
            // The list must hold at least one code, since [^1] throws on an empty one. A code
            // without a master row counts as 0 owned.
            if (MasterVO.Instance.ItemMasterDic.TryGetValue(item_codes[^1], out var item))
                return item.have_num;
            Utils.Log("MasterVO.Instance.ItemMasterDicに次のcodeがありません:" + code);
            return 0;
        }
    }
}
