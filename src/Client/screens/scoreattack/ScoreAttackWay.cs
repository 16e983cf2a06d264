using Orvane.Core;

namespace Scenes.ScoreAttack;

public sealed class ScoreAttackWay() : Way(Place.ScoreAttack)
{
    public override void Enter(string code) => NotYet.Tell("ことば比べ");
}
