using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Scenes.Shared;

namespace Orvane.LocalDebug;

/// <summary>The ways to the developers' scenes, and what they switch on for themselves. What players get has no such buttons.</summary>
public sealed class DeveloperMenu : Component
{
    public void OnClickEvalBattle() => EvalBattleSceneController.Load();

    public void OnClickTestAddressables() => TestAddressablesSceneController.Load(null);

    public void OnClickSoundTest() => SceneLoader.Instance.LoadSceneAsync("SoundTest");

    public void OnClickDebugEnablePartyEdit()
    {
        App.proxy.tutorialProxy.Show((int)TutorialDatas.KIND.EDIT_PARTY);
        ShortMessage.Show("使えるようになったぞ");
    }

    /// <summary>What players see when the day changes.</summary>
    public void OnDebugNextDay() => App.loader.DebugOnNextDay();

    /// <summary>As the player whom a developers' server let in last.</summary>
    public void OnClickRefreshButton() => App.proxy.userProxy.DebugLogin(0, static () => ShortMessage.Show("ログインし直したぞ"));

    /// <summary>The launcher for whoever writes stories; a second press takes it away.</summary>
    public void OnClickDebugStory()
    {
        if (stories != null)
            stories.Node.Destroy();
        else
            stories = Dialogs.New<DebugPlayStory>(SceneLoader.Instance.mainContentGO);
    }

    /// <summary>Three fighters introduce themselves as if they had just come.</summary>
    public void OnClickGetUnit()
    {
        var screen = Dialogs.New<UnitGetScreen>();
        screen.Initialize([.. App.core.unitVOs.Take(3)], null);
        ScreenManager.Open(screen, behindHeader: false, backModal: true);
    }

    private DebugPlayStory? stories;
}
