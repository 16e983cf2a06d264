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

    public void OnSuspend() => RestInBackground();

    public void OnResume()
    {
        if (Stage.Clock.Scale == BattleSpeed.stop && App.core.currentBattle is { isBattleFinished: true })
            Stage.Clock.Scale = BattleSpeed.normal;
        ReturnFromBackground();
        if (Stage.Clock.Scale > 0 && App.core.playerVO.IsPersisted && App.loader.IsLoggedIn)
            App.proxy.userProxy.Resume();
    }

    /// <summary>Silence, and a note for the player when what he waits for is there.</summary>
    protected static void RestInBackground()
    {
        SoundManager.Instance.bgmPlayer.PauseAll();
        SoundManager.Instance.sePlayer.PauseAll();
        LocalNotificationManager.Plan();
    }

    protected static void ReturnFromBackground()
    {
        SoundManager.Instance.bgmPlayer.UnPauseAll();
        SoundManager.Instance.sePlayer.UnPauseAll();
        LocalNotificationManager.Withdraw();
    }
}
