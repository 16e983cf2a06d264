using Orvane.Core;

namespace Scenes.Gacha;

public sealed class GachaWay() : Way(Place.Gacha)
{
    public override void Enter(string code) => NotYet.Tell("ガチャ");
}
