/*
 * Hands the code to the shop scene as the shop to open.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Shop;

public sealed class ShopWay() : Way(Place.Shop)
{
    public override void Enter(string code) => ShopSceneController.Load(null, code);
}
