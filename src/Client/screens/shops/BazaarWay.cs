/*
 * Leads to the bazaar through ShopSceneController; the code is not used.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Shop;

public sealed class BazaarWay() : Way(Place.Bazaar)
{
    public override void Enter(string code) => ShopSceneController.LoadBazaar();
}
