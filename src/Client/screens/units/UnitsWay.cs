using Orvane.Core;

namespace Scenes.Unit;

public sealed class UnitsWay() : Way(Place.Units)
{
    public override void Enter(string code) => NotYet.Tell("闘士の部屋");
}
