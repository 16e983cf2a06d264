using Orvane.Core;
using Orvane.Util;

namespace Orvane.SceneController;

// While the program is in the background, the stage stops the game's time and its sound. The scene that sees the player come back may be another
// than the one that he left: nothing is remembered here.
public abstract partial class SceneControllerBase
{
    protected override void OnPaused(bool paused)
    {
        Utils.Log("[SceneControllerBase.OnApplicationPause] called");
        if (paused)
            OnSuspend();
        else
            OnResume();
    }

    /// <summary>What the player waits for may be there before he comes back.</summary>
    public void OnSuspend()
    {
        Utils.Log("[SceneControllerBase.OnSuspend] called");
        LocalNotificationManager.Plan();
    }

    public void OnResume()
    {
        Utils.Log("[SceneControllerBase.OnResume] called");
        if (Stage.Clock.Scale == BattleSpeed.stop && App.core.isBattleFinished)
            Stage.Clock.Scale = BattleSpeed.normal;
        LocalNotificationManager.Withdraw();
        if (Stage.Clock.Scale > 0 && App.core.playerVO.IsPersisted && App.loader.IsLoggedIn)
            App.proxy.userProxy.Resume();
    }
}
