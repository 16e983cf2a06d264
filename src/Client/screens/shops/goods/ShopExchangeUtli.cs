using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Shop;

/// <summary>What an exchange costs: up to five things at once.</summary>
public static class ShopExchangeUtli
{
    public static Colour TEXT_DEFAULT_COLOR => PriceTag.Payable;

    public static Colour TEXT_ERROR_COLOR => PriceTag.TooDear;

    /// <summary>The prices, without the places that are left empty.</summary>
    public static IEnumerable<(string Code, int Price)> PricesOf(ShopItemVO goods) =>
        Enumerable
            .Range(0, ShopItemVO.SUB_CURRENCY_MAX)
            .Select(place => (Code: goods.GetSubCode(place), Price: goods.GetSubPrice(place)))
            .Where(static price => !string.IsNullOrEmpty(price.Code));

    /// <summary>How often the player could have it.</summary>
    public static int GetMaxCount(ShopItemVO goods)
    {
        var items = MasterVO.Instance.ItemMasterDic;
        int payable = PricesOf(goods)
            .Where(price => items.ContainsKey(price.Code))
            .Select(price => PriceTag.Times(items[price.Code].have_num, price.Price))
            .DefaultIfEmpty(int.MaxValue)
            .Min();
        return goods.limit_count < 1 ? payable : Math.Min(goods.GetRemains, payable);
    }
}
