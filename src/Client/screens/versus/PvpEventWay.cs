using Orvane.Core;

namespace Scenes.Versus;

public sealed class PvpEventWay() : Way(Place.PvpEvent)
{
    public override void Enter(string code) => NotYet.Tell("闘技祭");
}
