using Orvane.Core;

namespace Scenes.Gacha;

public sealed class GachaWay() : Way(Place.Gacha)
{
    /// <summary>Both doors and the lesson of the first draw wait until all that is drawn can be shown.</summary>
    public override bool IsBuilt => false;

    public override void Enter(string code) => NotYet.Tell("ガチャ");
}
