/*
 * Entering only passes a fixed name to NotYet.Tell; the code is ignored.
 */
using Orvane.Core;

namespace Scenes.Versus;

public sealed class MageWarsWay() : Way(Place.MageWars)
{
    public override void Enter(string code) => NotYet.Tell("同盟戦");
}
