using Orvane.Core;
using Orvane.Util;

namespace Orvane.SceneController;

// While the program is in the background, the game's time and its sound stand still.
public abstract partial class SceneControllerBase
{
    protected override void OnPaused(bool paused)
    {
        if (paused)
            OnSuspend();
        else
            OnResume();
    }

    public void OnSuspend()
    {
        // A second departure must not take the stopped time for the player's.
        if (isSuspended)
            return;
        isSuspended = true;
        unSuspendedTime = Stage.Clock.Scale;
        Stage.Clock.Scale = BattleSpeed.stop;
        SoundManager.Instance.bgmPlayer.PauseAll();
        SoundManager.Instance.sePlayer.PauseAll();
        LocalNotificationManager.Plan();
    }

    public void OnResume()
    {
        if (!isSuspended)
            return;
        isSuspended = false;
        Stage.Clock.Scale = unSuspendedTime;
        if (unSuspendedTime == 0 && App.core.currentBattle is { isBattleFinished: true })
            Stage.Clock.Scale = BattleSpeed.normal;
        SoundManager.Instance.bgmPlayer.UnPauseAll();
        SoundManager.Instance.sePlayer.UnPauseAll();
        LocalNotificationManager.Withdraw();
        if (Stage.Clock.Scale > 0 && App.core.playerVO.IsPersisted && App.loader.IsLoggedIn)
            App.proxy.userProxy.Resume();
    }

    private float unSuspendedTime = BattleSpeed.normal;
    private bool isSuspended;
}
