/*
 * Loads the trade shop's scene; the code is not used.
 */
using Orvane.Core;
using Scenes.TradeShop;

namespace Scenes.Shop;

public sealed class TradeShopWay() : Way(Place.TradeShop)
{
    public override void Enter(string code) => TradeShopScene.Load();
}
