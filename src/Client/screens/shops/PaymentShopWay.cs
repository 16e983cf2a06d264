using Orvane.Core;
using Orvane.SceneController;
using Scenes.BattlePass;
using Scenes.ChargeShop;

namespace Scenes.Shop;

public sealed class PaymentShopWay() : Way(Place.PaymentShop)
{
    public override string? WhyLocked(string code) => GlobalMenu.WhyStayInStory;

    public override void Enter(string code)
    {
        // Who comes from a pass looks for its second cover, and has it at once when he returns.
        var pass = SceneLoader.Instance.mainContentGO.GetBelow<BattlePassTopPageManager>();
        ChargeShopDialog.Show(pass != null ? pass.Refresh : null, moveToBattlePass: pass != null);
    }
}
