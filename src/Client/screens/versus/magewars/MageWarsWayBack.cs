using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.MageWars;

/// <summary>Whoever has struck at a guardian sees what is left of it.</summary>
public sealed class MageWarsWayBack() : WayBack(SceneName.MageWars)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive) => MageWarsSceneController.Load(arrive);
}
