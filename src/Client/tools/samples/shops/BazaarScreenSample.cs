/*
 * Opens the bazaar against the server and leads it through buying, selling and the log of one
 * item. Show puts another item up for sale and initializes the screen only in the callback, so the
 * player's own offer exists by then. Enter presses the screen's buttons or asks the proxy, whose
 * dialogs open when the answer calls back.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The market with a real server behind it, where the residents sell and buy.</summary>
public sealed class BazaarScreenSample : ISample
{
    public bool IsOnline => true;

    public IReadOnlyList<string> States => ["offers", "buy", "log", "selling", "sell", "own", "cancel", "weapons", "sort", "filter"];

    public void Show(Stage stage)
    {
        screen = Dialogs.New<BazaarScreen>(SceneLoader.Instance.mainContentGO);
        SampleGame.OpenHeader().SetTitleText("バザー", "Bazaar");
        App.proxy.bazaarProxy.SellItem("code_item_1999_0001", 3, 240, () =>
            screen.Initialize(isBuy: true, static _ => { }, static () => { }, null)
        );
    }

    public void Enter(Stage stage, string state)
    {
        // Show opened the buying side, so both states change over first. "selling" ends here,
        // while "sell" goes on to its dialog below.
        if (state is "selling" or "sell")
            screen.ChangeBazaar();
        switch (state)
        {
            case "offers":
                screen.OnClickBazaarListItem(honey);
                break;
            case "buy":
                // Counts on somebody offering this item, as the null check on the answer is
                // waived.
                App.proxy.bazaarProxy.GetMinimumuPrice(honey, offer => screen.OpenBuyItemDialog(offer!));
                break;
            case "log":
                App.proxy.bazaarProxy.GetLog(honey, static trades =>
                {
                    var dialog = Dialogs.New<BazaarLogDialog>();
                    dialog.Initialize(trades);
                    DialogManager.Open(dialog);
                });
                break;
            case "sell":
                screen.OpenSellItemDialog(honey);
                break;
            case "own":
                screen.OnClickMyListButton();
                break;
            case "cancel":
                // The first entry exists because Show has put an item up for sale; an empty list
                // would throw here.
                App.proxy.bazaarProxy.GetSellList(own => screen.OpenCancelItemDialog(own[0]));
                break;
            // "filter" needs the same tab as "weapons" before its button is pressed below.
            case "weapons" or "filter":
                stage.Root.Find("Tab3")!.Get<Toggle>()!.IsOn = true;
                break;
        }
        // The delay lets a tab chosen above change first. The button is looked up inside the
        // delayed call, so it is the one on the stage at that time.
        if (state is "sort" or "filter")
            stage.Timers.Delay(1, () => stage.Root.Find(state == "sort" ? "SortButton" : "FilterButton")!.Get<Button>()!.Press());
    }

    private const string honey = "code_item_1999_0005";

    private BazaarScreen screen = null!;
}
