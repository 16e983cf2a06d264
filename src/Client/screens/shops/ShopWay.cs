using Orvane.Core;

namespace Scenes.Shop;

public sealed class ShopWay() : Way(Place.Shop)
{
    public override void Enter(string code) => NotYet.Tell("商店");
}
