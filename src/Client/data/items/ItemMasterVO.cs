using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>Anything that can be owned or spent, whatever record really counts it.</summary>
public partial class ItemMasterVO
{
    public string code;
    public int sort_order;
    public string name;

    /// <summary>One of <see cref="ITEM_KIND"/>.</summary>
    public int kind;

    /// <summary>What the item stands for within its kind: the code of a weapon, a garden object, a skill, an avatar or a coin.</summary>
    public string kind_code;

    public string image_name;
    public bool marketable;
    public string description;
    public string expired_at;
    public List<int> rarity_ratios;
    public int kind_num;

    public DateTime expiredAt => expired_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MinValue);

    public bool isView => App.Now <= expiredAt;

    /// <summary>What a way costs. The server counts it, and it is spent before the first blow.</summary>
    public bool IsStamina => (ITEM_KIND)kind is ITEM_KIND.AP or ITEM_KIND.BP or ITEM_KIND.EBP;

    public WeaponMasterVO? weaponMaster => kind == (int)ITEM_KIND.WEAPON ? MasterVO.Instance.WeaponMasterDic.Find(kind_code) : null;

    public GardenObjectMasterVO? gardenObjectMaster =>
        kind == (int)ITEM_KIND.GARDEN_OBJECT ? field ??= MasterVO.Instance.GardenObjectMasterDic.Find(kind_code) : null;

    public ActiveAbilityMasterVO? activeAbilityMaster =>
        kind == (int)ITEM_KIND.SKILL_BOOK ? MasterVO.Instance.ActiveAbilityMasterDic.Find(kind_code) : null;

    public string asset_bundle_icon_path =>
        (ITEM_KIND)kind switch
        {
            ITEM_KIND.WEAPON => AssetBundlePaths.weapon_icon_path + image_name,
            ITEM_KIND.GARDEN_OBJECT => GardenObjectIconPath,
            _ => AssetBundlePaths.item_icon_path + image_name,
        };

    public string card_pack_image_path => AssetBundlePaths.card_pack_path + image_name.Replace("item", "card_pack");

    public string asset_bundle_floor_image_path => IsFloor ? AssetBundlePaths.garden_floor_path + image_name : "";

    public string asset_bundle_wall_image_path => IsWall ? AssetBundlePaths.garden_wall_path + image_name : "";

    private bool IsFloor => gardenObjectMaster?.category == (int)GardenObjectMasterVO.CATEGORY.FLOOR;

    private bool IsWall => gardenObjectMaster?.category == (int)GardenObjectMasterVO.CATEGORY.WALL_PAPER;

    private string GardenObjectIconPath =>
        gardenObjectMaster?.kind == (int)GardenObjectMasterVO.KIND.CRYSTAL ? AssetBundlePaths.garden_object_path + image_name + "_004"
        : IsFloor || IsWall ? AssetBundlePaths.garden_thumbnail_path + "th_" + image_name
        : AssetBundlePaths.garden_object_path + image_name;
}
