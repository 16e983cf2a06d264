using Orvane.Core;
using Orvane.SceneController;
using Scenes.ChargeShop;

namespace Scenes.Shop;

/// <summary>To the counter; with the code of a pack to the question whether to buy it.</summary>
public sealed class PaymentShopWay() : Way(Place.PaymentShop)
{
    public override string? WhyLocked(string code) => GlobalMenu.WhyStayInStory;

    public override void Enter(string code)
    {
        // Who comes from a pass looks for its second cover.
        ChargeShopDialog.Show(moveToBattlePass: SceneLoader.Instance.GetCurrentController() is BattlePassSceneController, wanted: code);
    }
}
