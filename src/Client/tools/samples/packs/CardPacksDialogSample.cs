/*
 * Opens the dialog of card packs in three ways: the player's view, the shop with offers, and the
 * shop with none. Show takes its offers from the shop's proxy when the loader is logged in, and
 * the made-up ones otherwise; Enter does not ask the shop.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Orvane.Tools;

/// <summary>The player's packs of memory cards, what the shop has, and neither.</summary>
public sealed class CardPacksDialogSample : ISample
{
    public IReadOnlyList<string> States => ["buy", "sold-out"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // With a login the dialog opens only when the answer arrives, which may be after Show has
        // returned.
        if (App.loader.IsLoggedIn)
            App.proxy.shopProxy.LoadMemorial(static found => Open(found, isBuyMode: false));
        else
            Open(offers, isBuyMode: false);
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseAll();
        Open(state == "buy" ? offers : [], isBuyMode: true);
    }

    /// <summary>
    /// Show and Enter hand this same list to the dialog, not a copy.
    /// </summary>
    private static readonly List<ShopItemVO> offers =
    [
        Offer("code_item_1141_0001", 30, limit: 0, end: ""),
        Offer("code_item_1142_0001", 80, limit: 3, end: "2099/01/01 03:59:59"),
    ];

    private static void Open(List<ShopItemVO> offers, bool isBuyMode)
    {
        var dialog = Dialogs.New<CardPacksDialog>();
        dialog.Initialize(offers, isBuyMode, isPackOpenComeback: false, updateCardListAction: null);
        DialogManager.Open(dialog);
    }

    private static ShopItemVO Offer(string pack, int price, int limit, string end) =>
        new()
        {
            shop_code = "code_shop_0004",
            item_code = pack,
            price = price,
            limit_count = limit,
            end_at = end,
        };
}
