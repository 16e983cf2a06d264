using Orvane.Core.AssetBundle;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>Something that is sold for money.</summary>
public class PaymentShopVO
{
    public const int PAYMENT_METHODS_MONEY = 1;
    public const int PAYMENT_METHODS_POINT = 3;
    public const int PAYMENT_METHODS_CURRENCY_POINT = 4;

    public int id;
    public string code;
    public string image_name;
    public string android_product_id;
    public string apple_product_id;
    public string name;
    public int price;

    /// <summary>What the price is paid in: something that is earned in the game.</summary>
    public string currency_item_code = ItemMasterVO.POWER_ITEM_CODE;
    public int add_charge_point;
    public int add_free_point;
    public int maximum_count;
    public int current_count;

    /// <summary>The zero time for no end.</summary>
    public DateTime end_at;
    public bool campaign;
    public int subscribable_days;
    public bool purchasable;

    /// <summary>What is left of the player's running subscription.</summary>
    public int remain_days;
    public int kind;
    public bool is_badge_display = true;

    /// <summary>Days already received of a pack that gives something each day.</summary>
    public int login_bonus_day;

    /// <summary>What can't be bought together with this.</summary>
    public List<string> restricted_payment_shop_codes = [];
    public List<PaymentShopItemVO> pack_items = [];

    public enum PAYMENT_ITEM_KIND
    {
        LIMITED = (int)PackKind.Limited,
        NORMAL = (int)PackKind.Normal,
        PAIDPOWER = (int)PackKind.PaidPower,
        LIMITEDWEAPON = (int)PackKind.LimitedWeapon,
        RANK_UP_PACK = (int)PackKind.RankUp,
    }

    public string icon_path => AssetBundlePaths.pack_icon_path + image_name;

    public bool IsLoginBonusPack => pack_items.Exists(item => item.IsLoginBonus);

    public bool IsBattlePassPack => pack_items.Exists(item => item.IsBattlePass);

    public bool hasBattlePassExp => pack_items.Exists(item => item.itemMaster?.kind == (int)ItemMasterVO.ITEM_KIND.BATTLE_PASS_EXP);

    public BattlePassMasterVO? BattlePassMaster => pack_items.Find(item => item.IsBattlePass)?.battlePassMaster;

    /// <summary>The player has had every day of the pack's login bonus.</summary>
    public bool IsFullReceived => pack_items.Find(item => item.IsLoginBonus)?.loginBonusMaster?.day_count < login_bonus_day;
}
