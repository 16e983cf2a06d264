using Orvane.Core;

namespace Scenes.Shop;

public sealed class BazaarWay() : Way(Place.Bazaar)
{
    public override void Enter(string code) => NotYet.Tell("バザー");
}
