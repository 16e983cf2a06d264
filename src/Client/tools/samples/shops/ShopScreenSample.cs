/*
 * Builds the shop's screen and two of its dialogs from handmade goods, so that rare cases can be
 * seen side by side. Show and the exchange state both go through Open, which empties the content
 * node and puts a new ShopScreen there. Goods makes a single ware, and Exchange adds prices in
 * other items to it. The other two states open a dialog and leave the screen as it is.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shop;

namespace Orvane.Tools;

/// <summary>Goods as they can be: sold out, of no use to the player, too dear, a fighter, and an exchange for several things.</summary>
public sealed class ShopScreenSample : ISample
{
    public IReadOnlyList<string> States => ["exchange", "purchased", "souls"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        // The ware code_item_0001_3410_01 below belongs to this unit. The unit is taken from the
        // player before the screen is built, so the ware is of no use to them.
        App.core.unitVOs.RemoveAll(static unit => unit.unit_code == weaponOwner);
        // The second ware is the dear one at 900,000, the third is sold out with 5 bought of 5,
        // and the last has no item code, which makes Goods offer a unit instead.
        Open(
            "code_shop_0001",
            Goods("code_item_1999_0001", 1200, limit: 5),
            Goods("code_item_1040_0001", 900_000, limit: 3, reset: 2),
            Goods("code_item_1020_0001", 500, limit: 5, bought: 5),
            Goods("code_item_0001_3410_01", 3000, limit: 1, reset: 3),
            Goods("code_item_0000_0001", 10),
            Goods("", 500, limit: 1, reset: 3)
        );
    }

    public void Enter(Stage stage, string state)
    {
        // The wares here have a price of 0, since what they cost stands in the pairs that Exchange
        // writes. The three show one, five and two prices, the last of them sold out with 2 of 2
        // bought.
        if (state == "exchange")
            Open(
                "code_shop_0005_01",
                Exchange(Goods("code_item_1999_0002", 0, limit: 10, reset: 2), ("code_item_1999_0004", 3)),
                Exchange(
                    Goods("", 0, limit: 1, reset: 3),
                    ("code_item_1999_0004", 80),
                    ("code_item_1999_0003", 10),
                    ("code_item_0010_0007", 10),
                    ("code_item_0000_0001", 50_000),
                    ("code_item_1999_0001", 20)
                ),
                Exchange(Goods("code_item_1040_0001", 0, limit: 2, bought: 2), ("code_item_1999_0003", 4), ("code_item_0000_0001", 10_000))
            );
        else if (state == "purchased")
        {
            var dialog = Dialogs.New<PurchasedDialog>();
            dialog.Initialize(Goods("code_item_1999_0001", 1200), null);
            DialogManager.Open(dialog);
        }
        else
        {
            var dialog = Dialogs.New<ExchangeSoulsDialog>();
            // The player gets the 12 coins before the dialog is told of 12, so what it shows is
            // covered by what they hold.
            App.core.AddItem(ItemMasterVO.SOUL_COIN_ITEM_CODE, 12);
            dialog.Initialize(12);
            DialogManager.Open(dialog);
        }
    }

    /// <summary>
    /// The unit that Show removes from the player's own.
    /// </summary>
    private const string weaponOwner = "code_unit_3410_01";

    /// <summary>
    /// The content node is emptied first, so a second call replaces the screen instead of laying
    /// another over it. The shop code must be among shop_masters, because First throws when nothing
    /// matches. Both callbacks are empty, so a tap on the goods leads nowhere.
    /// </summary>
    private static void Open(string shopCode, params List<ShopItemVO> goods)
    {
        var place = SceneLoader.Instance.mainContentGO;
        place.ClearChildren();
        Dialogs
            .New<ShopScreen>(place)
            .Initialize(MasterVO.Instance.shop_masters.First(shop => shop.code == shopCode), goods, static (_, _) => { }, static _ => { });
    }

    /// <param name="itemCode">Empty for a fighter.</param>
    private static ShopItemVO Goods(string itemCode, int price, int limit = 0, int bought = 0, int reset = 1) =>
        new()
        {
            item_code = itemCode,
            unit_code = itemCode.Length == 0 ? "code_unit_3415_01" : "",
            quantity = 1,
            price = price,
            limit_count = limit,
            buy_count = bought,
            reset_kind = reset,
        };

    /// <summary>
    /// Writes the prices into the goods it is given and returns that same object. At answers with
    /// an empty code and 0 for a place past the end, so two prices fill pairs 1 and 2 and blank
    /// pairs 3 to 5. There are five pairs, so prices after the fifth are not read.
    /// </summary>
    private static ShopItemVO Exchange(ShopItemVO goods, params (string Code, int Price)[] prices)
    {
        (string Code, int Price) At(int place) => place < prices.Length ? prices[place] : ("", 0);
        (goods.sub_currency_item_code_1, goods.sub_currency_price_1) = At(0);
        (goods.sub_currency_item_code_2, goods.sub_currency_price_2) = At(1);
        (goods.sub_currency_item_code_3, goods.sub_currency_price_3) = At(2);
        (goods.sub_currency_item_code_4, goods.sub_currency_price_4) = At(3);
        (goods.sub_currency_item_code_5, goods.sub_currency_price_5) = At(4);
        return goods;
    }
}
