/*
 * Answers entry with a NotYet notice that names the place, whatever the code.
 */
using Orvane.Core;

namespace Scenes.ScoreAttack;

public sealed class SpecialScoreAttackWay() : Way(Place.SpecialScoreAttack)
{
    public override void Enter(string code) => NotYet.Tell("特別ことば比べ");
}
