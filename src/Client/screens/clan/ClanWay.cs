using Orvane.Core;

namespace Scenes.Clan;

public sealed class ClanWay() : Way(Place.Clan)
{
    public override void Enter(string code) => NotYet.Tell("同盟の部屋");
}
