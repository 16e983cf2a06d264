/*
 * Opens the online shop and brings it into one of several named states. Show marks two tutorials
 * as unlocked and loads the scene; Enter then finds live nodes below the stage's root, so it needs
 * the scene loaded. Most shop changes go through Open, which initializes the present ShopManager
 * again with another shop code, while the purchase states open dialogs or click a listed item. The
 * names in States must match the cases of Enter letter for letter, as a name without a case does
 * nothing.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shop;

namespace Orvane.Tools;

/// <summary>The shop, with what the server has on sale.</summary>
public sealed class ShopSample : ISample
{
    public bool IsOnline => true;

    public IReadOnlyList<string> States =>
        ["buy", "box", "event", "exchange", "exchange buy", "several prices", "market", "help", "lesson", "oil", "detail"];

    public void Show(Stage stage)
    {
        // Marked before the scene loads; the lesson state takes the SHOP mark away again.
        App.core.playerVO.UnlockTutorial((int)TutorialDatas.KIND.SHOP);
        App.core.playerVO.UnlockTutorial((int)TutorialDatas.KIND.BAZAAR);
        ShopSceneController.Load();
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "buy":
                // Needs at least one item in the list, as the click goes to an item found there.
                stage.Root.GetBelow<ShopListItem>()!.OnClick();
                break;
            case "box":
                Buy(
                    stage,
                    new ShopItemVO
                    {
                        shop_code = "code_shop_0001",
                        item_code = "code_item_1070_0002",
                        quantity = 1,
                        price = 3500,
                    }
                );
                break;
            case "event":
                Open(stage, "code_shop_event_0001");
                break;
            case "exchange":
                Open(stage, "code_shop_0005_02");
                break;
            case "exchange buy":
                // These goods cost three kinds of things, so they go through the exchange dialog
                // and not through Buy, which names a single currency.
                stage.Root.GetBelow<ShopManager>()!.OpenBuyItemExchangeDialog(SeveralPrices, static _ => { });
                break;
            case "several prices":
                Open(stage, "code_shop_0005_01");
                break;
            case "market":
                Press(stage, "BazaarTab");
                break;
            case "oil":
                Open(stage, "code_shop_0008");
                break;
            case "detail":
                stage.Root.GetBelow<ShopListItem>()!.OnClickDetailButton();
                break;
            case "lesson":
                // Show has marked this tutorial as unlocked, so the mark must go before
                // CheckTutorial is called.
                App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.SHOP);
                stage.Root.GetBelow<ShopManager>()!.CheckTutorial();
                break;
            case "help":
                Press(stage, "ButtonExplain");
                break;
        }
    }

    /// <summary>
    /// Made anew at each read, so nothing a dialog writes into the goods reaches the next one.
    /// Three of the price pairs are filled, with 8, 10 and 10, and a unit code stands in place of
    /// an item code.
    /// </summary>
    private static ShopItemVO SeveralPrices =>
        new()
        {
            shop_code = "code_shop_0005_01",
            unit_code = "code_unit_3404_01",
            quantity = 1,
            sub_currency_item_code_1 = "code_item_1999_0004",
            sub_currency_price_1 = 8,
            sub_currency_item_code_2 = "code_item_1999_0003",
            sub_currency_price_2 = 10,
            sub_currency_item_code_3 = "code_item_0010_0007",
            sub_currency_price_3 = 10,
            limit_count = 4,
        };

    /// <summary>
    /// Changes the shop inside the loaded scene, without loading it again.
    /// </summary>
    private static void Open(Stage stage, string code) => stage.Root.GetBelow<ShopManager>()!.Initialize(code);

    /// <summary>
    /// Pays in money; the callback is empty, so the sample itself does nothing when the dialog
    /// answers.
    /// </summary>
    private static void Buy(Stage stage, ShopItemVO goods) =>
        stage.Root.GetBelow<ShopManager>()!.OpenBuyItemDialog(goods, ItemMasterVO.MONEY_ITEM_CODE, static _ => { });

    /// <summary>
    /// The button is found by the name of its node, so renaming that node in the layout breaks the
    /// states that press it.
    /// </summary>
    private static void Press(Stage stage, string button) => stage.Root.Find(button)!.Get<Button>()!.Press();
}
