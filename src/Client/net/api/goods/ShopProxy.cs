using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The shops where things are had for things.</summary>
public sealed class ShopProxy : BaseProxy
{
    /// <summary>The veil stays up for the shop that follows.</summary>
    public void Load(string shopCode, Action<List<ShopItemVO>> callback) =>
        loader.GetJSON(
            "/api/shops.json",
            new Param { ["shop_code"] = shopCode },
            reply => callback(BuildShopItemVOs(reply)),
            nonModalHide: true
        );

    public void LoadMemorial(Action<List<ShopItemVO>> callback) =>
        loader.GetJSON("/api/shops/memorial_shop_item.json", callback: reply => callback(BuildShopItemVOs(reply)));

    /// <param name="currencyCode">What is paid, unless it is exchanged for several things.</param>
    public void Buy(ShopItemVO shopItemVO, int buyNum, string currencyCode, Action callback, bool exchange = false) =>
        loader.PostJSON(
            "/api/shops.json",
            new JObject
            {
                ["shop_item_id"] = shopItemVO.id,
                ["buy_num"] = buyNum,
                ["exchange"] = exchange,
            },
            reply =>
            {
                // Whoever is bought introduces himself and shows what he teaches; at an exchange nobody does.
                if (exchange && shopItemVO.isUnit && UnitVO.FindByCode(shopItemVO.unit_code) is { } known)
                    SkillLevels.Raise(known, buyNum);
                var rewards = BuildRewardItemVOs(reply);
                addRewardItemsForPlayer(rewards);
                App.proxy.achievementProxy.UpdateByList(reply);
                var prices = exchange ? ExchangePrices(shopItemVO) : [(currencyCode, shopItemVO.price)];
                foreach (var (code, price) in prices)
                    if (!string.IsNullOrEmpty(code))
                        App.proxy.inventoryProxy.ReduceItem(code, buyNum * price);
                callback();
                // Only the newest message is seen, and that of the purchase would hide where the things are.
                if (rewards.Exists(static reward => reward.IsSent))
                    InventoryProxy.TellOfSent();
            }
        );

    /// <summary>Turns souls that nobody needs into what their counter takes.</summary>
    public void ExchangeSouls(Action callback) => loader.PostJson<Nothing>("/api/shops/exchange_souls.json", null, _ =>
        {
            var souls = App.core.SpareSouls;
            App.core.AddItem(ItemMasterVO.SOUL_COIN_ITEM_CODE, souls.Sum(static soul => soul.num));
            souls.ForEach(static soul => soul.num = 0);
            callback();
        });

    public void ExchangeGoldCoins(Action callback) => loader.PostJSON("/api/shops/exchange_gold_coins.json", callback: _ => callback());

    public List<ShopItemVO> BuildShopItemVOs(JToken json) => json is JArray items ? BuildVOs<ShopItemVO>(items) : [];

    public List<RewardItemVO> BuildRewardItemVOs(JToken json) => DecodeAll<RewardItemVO>(json);

    /// <summary>Weapons for which there is no room are not taken over.</summary>
    public void addRewardItemsForPlayer(List<RewardItemVO> vos) => vos.ForEach(static reward => reward.AddWhatFits());

    private static IEnumerable<(string Code, int Price)> ExchangePrices(ShopItemVO item) =>
        [
            (item.sub_currency_item_code_1, item.sub_currency_price_1),
            (item.sub_currency_item_code_2, item.sub_currency_price_2),
            (item.sub_currency_item_code_3, item.sub_currency_price_3),
            (item.sub_currency_item_code_4, item.sub_currency_price_4),
            (item.sub_currency_item_code_5, item.sub_currency_price_5),
        ];
}
