using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Home;

public sealed class HomeWayBack() : WayBack(SceneName.Home)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive) => HomeSceneController.Load(false, arrive);
}

/// <summary>Whoever went into his battle before he was greeted gets the stamps of the day now, unless his comrades wait.</summary>
public sealed class LoginWayBack() : WayBack(WayBack.FromLogin)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive)
    {
        if (SceneLoader.Instance._reMatching)
            HomeSceneController.Load(login: false, arrive);
        else
            HomeSceneController.LoadFor(static () => HomeSceneController.CheckAndGoLoginBonus(null), arrive);
    }
}
