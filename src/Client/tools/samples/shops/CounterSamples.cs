/*
 * Opens the charge shop against the server and leads it through its pages, its packs and a
 * purchase. Show updates the age first and opens the shop in the callback, so
 * ChargeShopDialog.Instance can be used only after that answer, and Enter relies on it. Some
 * states go through the shop's own handlers; the bonus days, the odds and the history are opened
 * here apart from it.
 */
using Orvane.Core;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.ChargeShop;
using Scenes.Gacha.Probability;

namespace Orvane.Tools;

/// <summary>The counter with a real server behind it: what is seen can be bought.</summary>
public sealed class ChargeShopDialogSample : ISample
{
    public bool IsOnline => true;

    /// <summary>
    /// The first three names must stay in front and in the order of the toggles, as Enter derives a
    /// toggle's number from the place in this list.
    /// </summary>
    public IReadOnlyList<string> States =>
        ["packs", "currency", "weapons", "pack", "daily", "sheet", "bought", "history", "card", "days", "age", "odds"];

    public void Show(Stage stage)
    {
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO).Get<Scenery>()!.Place =
            stage.Assets.Scenery("places/study");
        SampleGame.OpenHeader();
        App.proxy.playerProxy.UpdateAge(1990, 1, static () => ChargeShopDialog.Show());
    }

    public void Enter(Stage stage, string state)
    {
        var shop = ChargeShopDialog.Instance!;
        switch (state)
        {
            case "packs" or "currency" or "weapons":
                // The place counts from zero and the toggles from one: "currency" at 1 gives
                // PackToggle2.
                stage.Root.Find("PackToggle" + (1 + States.ToList().IndexOf(state)))!.Get<Toggle>()!.IsOn = true;
                break;
            case "pack" or "daily" or "card":
                // "card" is the state left over by the two tests, and it leads to the pack named
                // "login".
                shop.OnClickPackItem(
                    Pack(
                        state == "pack" ? "newcomer"
                        : state == "daily" ? "daily"
                        : "login"
                    )
                );
                break;
            case "days":
                var days = Dialogs.New<LoginBonusInfoDialog>();
                var card = MasterVO.Instance.LoginBonusMasterDic["code_login_bonus_0005"];
                days.Initialize(
                    card,
                    new()
                    {
                        day = 3,
                        started_at = "2026/04/01 04:00:00",
                        expired_at = "2026/04/15 04:00:00",
                    },
                    14
                );
                DialogManager.Open(days);
                break;
            case "age":
                shop.OnClickAgeSelectButton();
                break;
            case "odds":
                ProbabilityDialog.Show(PackPart.GachasOf(new() { item_code = "code_item_1040_0002" }));
                break;
            case "history":
                ShowHistory();
                break;
            // "sheet" and "bought" arrive here, and both decide on the newcomer pack. "bought"
            // then pays after a delay, since the sheet must be on the stage before GetBelow can
            // find its button.
            default:
                shop.OnClickDecideButton(Pack("newcomer"));
                if (state == "bought")
                    stage.Timers.Delay(1, () => stage.Root.GetBelow<StoreSheet>()!.OnClickPayButton());
                break;
        }

        // Completes the code, so "daily" looks for code_payment_shop_daily.
        PaymentShopVO Pack(string name) => shop.PackOf("code_payment_shop_" + name);
    }

    /// <summary>
    /// Makes 26 entries, the newest first: number 1 falls on day 27 with order 1029, number 26 on
    /// day 02 with order 1004. The day is 28 - number, so a list of 28 would reach day 00. Every
    /// third entry costs 60 in the power item, the others 10,000 in money.
    /// </summary>
    private static void ShowHistory()
    {
        var dialog = Dialogs.New<PurchaseHistoryDialog>();
        dialog.Initialize(
            new()
            {
                payment_logs =
                [
                    .. Enumerable
                        .Range(1, 26)
                        .Select(static number => new PaymentShopProxy.PaymentLogDetail
                        {
                            name = number % 3 == 0 ? "のびざかりの包み" : "龍玉25個",
                            price = number % 3 == 0 ? 60 : 10_000,
                            currency_item_code = number % 3 == 0 ? ItemMasterVO.POWER_ITEM_CODE : ItemMasterVO.MONEY_ITEM_CODE,
                            created_at = $"2026/04/{28 - number:00} 21:40:00",
                            sbps_order_id = 1030 - number,
                        }),
                ],
            }
        );
        DialogManager.Open(dialog);
    }
}
