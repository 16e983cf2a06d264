using Orvane.Core;

namespace Scenes.Shop;

public sealed class PaymentShopWay() : Way(Place.PaymentShop)
{
    public override void Enter(string code) => NotYet.Tell("龍玉の購入");
}
