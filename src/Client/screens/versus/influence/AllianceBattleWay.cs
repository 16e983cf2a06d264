using Orvane.Core;

namespace Scenes.InfluenceBattle;

public sealed class AllianceBattleWay() : Way(Place.AllianceBattle)
{
    public override void Enter(string code) => NotYet.Tell("同盟戦");
}
