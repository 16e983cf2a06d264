/*
 * Lets the player browse the market, offer items and weapons, take offers back, buy, and enlarge
 * the number of offers allowed. Local data changes only in the reply handlers, so a request that
 * fails leaves the player's things as they were. Cancel and Buy share Receive, which tells weapons
 * from stackable items by the master row. What is paid or given up is worked out here, not read
 * from the reply.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The market, on which players sell things to each other.</summary>
public sealed class BazaarProxy : BaseProxy
{
    public void GetIndex(string itemCode, Action<List<MarketItemVO>> callback) =>
        loader.GetJSON("/api/markets.json", new Param { ["item_code"] = itemCode }, reply =>
            callback([.. reply.Select(BuildMarketItemVO)])
        );

    /// <param name="callback">Gets how much of everything is for sale.</param>
    public void GetBazaarList(Action<JToken> callback) => loader.GetJSON("/api/markets/count.json", callback: reply => callback(reply));

    /// <summary>
    /// The callback has to cope with null, which is passed on as it comes.
    /// </summary>
    public void GetMinimumuPrice(string itemCode, Action<MarketItemVO?> callback) =>
        loader.GetJson<MarketItemVO>("/api/markets/minimum.json", new Param { ["item_code"] = itemCode }, item => callback(item));

    /// <summary>What the player offers himself.</summary>
    public void GetSellList(Action<List<MarketItemVO>> callback) =>
        loader.GetJSON("/api/markets/sell_list.json", callback: reply => callback([.. reply.Select(BuildMarketItemVO)]));

    /// <param name="price">For one piece.</param>
    public void SellItem(string itemCode, int count, int price, Action callback) =>
        loader.PostJSON(
            "/api/markets/sell_item.json",
            new JObject
            {
                ["item_code"] = itemCode,
                ["count"] = count,
                ["price"] = price,
            },
            _ =>
            {
                // Offered pieces leave the inventory at once, not when they are sold. Cancel
                // brings back what is left.
                App.proxy.inventoryProxy.ReduceItem(itemCode, count);
                callback();
            }
        );

    public void SellWeapon(int weaponId, int price, Action callback) =>
        loader.PostJSON("/api/markets/sell_weapon.json", new JObject { ["weapon_id"] = weaponId, ["price"] = price }, _ =>
        {
            // The weapon leaves the player's list first, and only then is WeaponProxy told to
            // forget its id.
            App.core.playerVO.weapons.RemoveAll(weapon => weapon.id == weaponId);
            WeaponProxy.Forget([weaponId]);
            callback();
        });

    /// <summary>Takes an offer back. Some of it may have been sold since the list came: the server tells how much is left.</summary>
    public void Cancel(MarketItemVO marketItem, Action callback) =>
        loader.PostJSON($"/api/markets/{marketItem.id}/cancel.json", callback: reply =>
        {
            // An offer of 10 whose reply says 4 gives 4 back. Without a count in the reply, the 10
            // of the offer are given back. For a weapon the number plays no part.
            Receive(marketItem, (int?)Find(reply, "count") ?? marketItem.count, reply);
            callback();
        });

    /// <summary>
    /// Unlike the other requests here, this one handles failure itself: the player sees the reason,
    /// and errorCallback runs in place of callback.
    /// </summary>
    public void Buy(MarketItemVO marketItem, int count, Action callback, Action? errorCallback = null) =>
        loader.PostJSON(
            $"/api/markets/{marketItem.id}/buy.json",
            new JObject { ["count"] = count },
            reply =>
            {
                // The price includes the margin for all the pieces bought, and the cast drops any
                // fraction. It is paid in the offer's own currency item.
                App.proxy.inventoryProxy.ReduceItem(marketItem.currencyMaster.code, (int)marketItem.GetPriceWithMargin(count));
                Receive(marketItem, count, reply);
                callback();
            },
            request =>
            {
                // Shows the reason taken from the failed request, or the general text when there
                // is none.
                ShortMessage.Show(ReasonOf(request, otherwise: "購入に失敗しました"));
                errorCallback?.Invoke();
            }
        );

    /// <summary>Buys room for more offers.</summary>
    public void Expand(Action callback) => loader.PostJSON("/api/markets/expand.json", callback: _ =>
        {
            // Both the price and the number of added places come from the game's rules, and are
            // applied to the player's totals only after the server has agreed.
            var rules = App.core.gameInfoVO;
            App.core.playerVO.power -= rules.point_to_expand_market_item_count;
            App.core.playerVO.max_market_item_count += rules.market_item_count_to_be_expanded;
            callback();
        });

    public void GetLog(string itemCode, Action<List<MarketLogVO>> callback) =>
        loader.GetJSON("/api/markets/history.json", new Param { ["item_code"] = itemCode }, reply =>
            callback(DecodeAll<MarketLogVO>(reply))
        );

    /// <summary>A weapon comes as it is, with its level and effects.</summary>
    private static void Receive(MarketItemVO offer, int count, JToken reply)
    {
        // The item code must have a master row. For a weapon the whole reply is read as the
        // weapon's record, so the reply must carry its fields beside any count.
        if (MasterVO.Instance.ItemMasterDic[offer.item_code].kind == (int)ItemMasterVO.ITEM_KIND.WEAPON)
            App.core.playerVO.weapons.Add(Decode<WeaponVO>(reply));
        else
            App.proxy.inventoryProxy.AddItemVO(offer.item_code, count);
    }
}
