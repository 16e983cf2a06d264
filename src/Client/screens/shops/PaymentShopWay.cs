using Orvane.Core;
using Orvane.SceneController;
using Scenes.ChargeShop;

namespace Scenes.Shop;

public sealed class PaymentShopWay() : Way(Place.PaymentShop)
{
    public override string? WhyLocked(string code) => GlobalMenu.WhyStayInStory;

    /// <summary>Who comes from a pass looks for its second cover.</summary>
    public override void Enter(string code) =>
        ChargeShopDialog.Show(moveToBattlePass: SceneLoader.Instance.GetCurrentController() is BattlePassSceneController);
}
