using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Home;

public sealed class HomeWayBack() : WayBack(SceneName.Home)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive) => HomeSceneController.Load(false, arrive);
}
