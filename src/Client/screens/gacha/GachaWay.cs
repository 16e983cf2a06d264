using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Gacha;

public sealed class GachaWay() : Way(Place.Gacha)
{
    public override void Enter(string code) => GachaSceneController.Load(code.Length > 0 ? code : GachaSceneController.ANY);
}
