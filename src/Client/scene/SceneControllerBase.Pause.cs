using Orvane.Core;
using Orvane.Util;

namespace Orvane.SceneController;

// While the program is in the background, its sound stands still; the stage stops the game's time. The scene that sees the player come back may be
// another than the one that he left: nothing is remembered here.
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
        PauseSound(true);
        LocalNotificationManager.Plan();
    }

    public void OnResume()
    {
        if (Stage.Clock.Scale == BattleSpeed.stop && App.core.currentBattle is { isBattleFinished: true })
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
}
