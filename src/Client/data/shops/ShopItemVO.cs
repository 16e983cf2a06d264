using Orvane.Core;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>Something on sale in a shop. It can cost up to five currencies besides the shop's own.</summary>
public class ShopItemVO : TerminableVO
{
    public const int SUB_CURRENCY_MAX = 5;

    public int id;
    public string shop_code;
    public string shop_item_code;
    public string item_code;
    public string unit_code;
    public int quantity;
    public int price;

    /// <summary>How often it can be bought; 0 for any number.</summary>
    public int limit_count;
    public int buy_count;
    public int sort_order;
    public string sub_currency_item_code_1;
    public int sub_currency_price_1;
    public string sub_currency_item_code_2;
    public int sub_currency_price_2;
    public string sub_currency_item_code_3;
    public int sub_currency_price_3;
    public string sub_currency_item_code_4;
    public int sub_currency_price_4;
    public string sub_currency_item_code_5;
    public int sub_currency_price_5;
    public int reset_kind;

    public enum ResetKind
    {
        NONE = (int)LimitReset.Never,
        DAILY = (int)LimitReset.Daily,
        WEEKLY = (int)LimitReset.Weekly,
        MONTHLY = (int)LimitReset.Monthly,
    }

    /// <summary>Below 1 for what can be bought any number of times.</summary>
    public int GetRemains => limit_count - buy_count;

    public ResetKind GetResetKind => (ResetKind)reset_kind;

    public bool isPuchaseAvailable => isUnlimitedCount || buy_count < limit_count;

    public bool isUnlimitedCount => limit_count == 0;

    /// <summary>A fighter is on sale, not a thing.</summary>
    public bool isUnit => string.IsNullOrEmpty(item_code);

    /// <summary>Null for a fighter, and for what the master data doesn't have.</summary>
    public ItemMasterVO? itemMaster => isUnit ? null : MasterVO.Instance.ItemMasterDic.Find(item_code);

    public UnitMasterVO? unitMaster => isUnit ? MasterVO.Instance.UnitMasterDic.Find(unit_code) : null;

    public string goodsName => itemMaster?.name ?? unitMaster?.name ?? "";

    public string goodsDescription => itemMaster?.description ?? unitMaster?.description ?? "";

    /// <summary>How many of it the player has.</summary>
    public int ownedCount =>
        itemMaster is not { } item
            ? UnitVO.FindByCode(unit_code) is null
                ? 0
                : 1
            : item.kind == (int)ItemMasterVO.ITEM_KIND.WEAPON
                ? App.core.playerVO.weapons.Count(weapon => weapon.weapon_code == item.kind_code)
                : item.have_num;

    public ShopMasterVO? GetShopMasterVO => MasterVO.Instance.ShopMasterDic.Find(shop_code);

    public string[] GetSubCodeArray =>
        [sub_currency_item_code_1, sub_currency_item_code_2, sub_currency_item_code_3, sub_currency_item_code_4, sub_currency_item_code_5];

    public int GetSubCount => GetSubCodeArray.Count(code => !string.IsNullOrEmpty(code));

    /// <param name="index">From 0.</param>
    public string GetSubCode(int index) => GetSubCodeArray[index];

    /// <param name="index">From 0.</param>
    public int GetSubPrice(int index) =>
        index switch
        {
            0 => sub_currency_price_1,
            1 => sub_currency_price_2,
            2 => sub_currency_price_3,
            3 => sub_currency_price_4,
            4 => sub_currency_price_5,
            _ => throw new ArgumentOutOfRangeException(nameof(index), index, $"An item has {SUB_CURRENCY_MAX} further currencies"),
        };
}
