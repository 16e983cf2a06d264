using Orvane.Core.AssetBundle;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A shop, its keeper and the currency that he takes.</summary>
public class ShopMasterVO : TerminableVO
{
    public string code;
    public string name;
    public string currency_item_code;
    public int kind;
    public string event_code = "";
    public string icon_name;

    /// <summary>The NPC who keeps the shop.</summary>
    public string owner_code;
    public string welcome_message;
    public string buy_message;
    public string description;
    public int position;

    /// <summary>The number of counters of an exchange that have room side by side.</summary>
    public const int MOST_EXCHANGE_TABS = 3;

    public enum SHOP_KIND
    {
        NORMAL = (int)ShopKind.Normal,
        EVENT = (int)ShopKind.Event,
        EXCHANGE = (int)ShopKind.Exchange,
        MEMORIAL = (int)ShopKind.Memorial,
        EXCHANGE_SUB = (int)ShopKind.ExchangeTab,
    }

    public string asset_bundle_icon_path => $"{AssetBundlePaths.shop_icon_path}btn_shop_{icon_name}";

    public string asset_bundle_face_path => MasterVO.Instance.NpcMasterDic[owner_code].FaceSceneIconPath;

    public ItemMasterVO currencyItemMaster => field ??= MasterVO.Instance.ItemMasterDic[currency_item_code];

    /// <summary>The same where the row may be missing: nobody can pay there.</summary>
    public ItemMasterVO? CurrencyItem => MasterVO.Instance.ItemMasterDic.Find(currency_item_code);

    public bool IsPowerShop => kind == (int)SHOP_KIND.NORMAL && currencyItemMaster.isPowerCoin;

    public static bool IsExchangeShop(int kind) => kind is (int)SHOP_KIND.EXCHANGE or (int)SHOP_KIND.EXCHANGE_SUB;

    /// <param name="now">Taken as it is: the zero time does not stand for the server's clock here.</param>
    public override bool IsAvailable(DateTime now = default) => beginningAt <= now && now <= endAt;
}
