/*
 * Loads the trade shop online, then clicks either the last fighter in its list or the trade
 * button, both of which are there only once the scene has loaded.
 */
using Scenes.TradeShop;

namespace Orvane.Tools;

/// <summary>The shop where fighters are traded for petals.</summary>
public sealed class TradeShopSample : ISample
{
    public bool IsOnline => true;

    public IReadOnlyList<string> States => ["another", "trade"];

    public void Show(Stage stage) => TradeShopScene.Load();

    public void Enter(Stage stage, string state)
    {
        // The index ^1 takes the last item, so the list may not be empty.
        if (state == "another")
            stage.Root.GetAllBelow<TradeShopListItem>()[^1].OnClick();
        else
            stage.Root.GetBelow<TradeShopButton>()!.OnClick();
    }
}
