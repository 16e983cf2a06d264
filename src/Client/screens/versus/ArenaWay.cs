using Orvane.Core;

namespace Scenes.Versus;

public sealed class ArenaWay() : Way(Place.Arena)
{
    public override void Enter(string code) => NotYet.Tell("闘技場");
}
