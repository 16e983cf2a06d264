using Orvane.Core;

namespace Scenes.Shop;

public sealed class RankUpPacksWay() : Way(Place.RankUpPacks)
{
    public override void Enter(string code) => NotYet.Tell("ランクアップパック");
}
