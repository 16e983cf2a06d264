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
        PauseSound(true);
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
        PauseSound(false);
        LocalNotificationManager.Withdraw();
        if (Stage.Clock.Scale > 0 && App.core.playerVO.IsPersisted && App.loader.IsLoggedIn)
            App.proxy.userProxy.Resume();
    }

    protected static void PauseSound(bool paused)
    {
        var (music, effects) = (SoundManager.Instance.bgmPlayer, SoundManager.Instance.sePlayer);
        if (paused)
        {
            music.PauseAll();
            effects.PauseAll();
        }
        else
        {
            music.UnPauseAll();
            effects.UnPauseAll();
        }
    }

    private float unSuspendedTime = BattleSpeed.normal;
    private bool isSuspended;
}
