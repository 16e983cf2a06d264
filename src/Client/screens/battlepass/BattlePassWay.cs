using Orvane.Core;

namespace Scenes.BattlePass;

public sealed class BattlePassWay() : Way(Place.BattlePass)
{
    public override void Enter(string code) => NotYet.Tell("バトルパス");
}
