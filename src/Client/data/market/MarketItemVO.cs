using Orvane.Core;
using Rules.Formulas;

namespace Orvane.VO;

/// <summary>Something that another player sells on the market.</summary>
public class MarketItemVO
{
    public static readonly string BAZAAR_MANA_CODE = ItemMasterVO.MONEY_ITEM_CODE;
    public static readonly string BAZAAR_COIN_CODE = "code_item_0010_0003";

    public int id;
    public string item_code;
    public int count;

    /// <summary>For one piece, before tax.</summary>
    public int price;
    public string seller_name;
    public DateTime display_at;

    public long totalPrice => (long)count * price;

    public long priceWithMargin => GetPriceWithMargin(count);

    public ItemMasterVO currencyMaster => field ??= GetCurrencyMaster(item_code);

    /// <summary>Weapons are paid in coins, all else in mana.</summary>
    public static ItemMasterVO GetCurrencyMaster(string itemCode)
    {
        var items = MasterVO.Instance.ItemMasterDic;
        return items[items[itemCode].kind == (int)ItemMasterVO.ITEM_KIND.WEAPON ? BAZAAR_COIN_CODE : BAZAAR_MANA_CODE];
    }

    /// <summary>What a buyer pays for so many pieces, with the market's tax.</summary>
    public long GetPriceWithMargin(int quantity) => MarketPrice.WithTax(quantity, price, App.core.gameInfoVO.market_tax);
}
