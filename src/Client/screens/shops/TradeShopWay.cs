using Orvane.Core;

namespace Scenes.Shop;

public sealed class TradeShopWay() : Way(Place.TradeShop)
{
    public override void Enter(string code) => NotYet.Tell("交換所");
}
