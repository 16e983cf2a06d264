using Orvane.Core;

namespace Scenes.Garden;

public sealed class GardenWay() : Way(Place.Garden)
{
    public override void Enter(string code) => NotYet.Tell("部屋");
}
