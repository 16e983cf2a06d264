using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Shop;

public sealed class PaymentShopWay() : Way(Place.PaymentShop)
{
    public override void Enter(string code) => SceneLoader.Instance.globalMenu.OnClickPaymentShopButton();
}
