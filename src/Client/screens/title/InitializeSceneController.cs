using Orvane.Core;
using Orvane.Util;

namespace Orvane.SceneController;

/// <summary>The first scene of a run: it puts things in order and opens the title.</summary>
public sealed class InitializeSceneController : SceneControllerBase
{
    public override string sceneName => SceneName.Initialize;

    public override string bgmName => bgmContinued;

    public override void Enter() { }

    /// <summary>At once: there is nothing to fade.</summary>
    public override void Quit()
    {
        CallOnBeforeQuit();
        CallOnQuitComplete();
    }

    protected override void OnStarted()
    {
        LocalNotificationManager.Withdraw();
        Settings.Instance.UpdateFPS();
        SceneLoader.Instance.QuitGlobalMenu();
        TapStartSceneController.Load(null);
    }
}
