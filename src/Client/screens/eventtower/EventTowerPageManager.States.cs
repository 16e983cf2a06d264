/*
 * Holds the actions that OnCreated ties to the page's states, from fetching the player's runs to
 * leaving a tower. FetchRuns leads to LoadPage, which hands Load the change to Initialize, a test
 * that the guide and the towers are loaded, and ShowFirstView, which picks Top or Quest. Entering
 * any state but Top hides the first view where it might be seen, and Quest and Story come back to
 * it through ChangeTopState.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using ENTER_STATE = Orvane.VO.EVENT_ENTER_STATE;

namespace Scenes.EventTower;

// What each state shows, and where it leads back to.
public sealed partial class EventTowerPageManager
{
    private void FetchRuns()
    {
        if (areRunsKnown)
            LoadPage();
        else
            App.proxy.towerProxy.GetOpenSpiralTowers(_ =>
            {
                // The reply may come after the page is destroyed or hidden, and then nothing is
                // loaded.
                if (this != null && Node.ActiveInTree)
                    LoadPage();
            });
    }

    private void LoadPage()
    {
        // GoOnAfterFailure calls LoadPage only while this is false, so setting it first keeps a
        // later failure from starting the routine a second time.
        areRunsKnown = true;
        StartRoutine(
            Load(
                () => ChangeState(State.Initialize),
                () => _pageTop.IsTowerNaviLoadEnd && _eventTowerPageTowerManager.IsLoadEnd,
                ShowFirstView
            )
        );
    }

    private void EnterInitialize()
    {
        CreateGround(masterVO.towerBackGroundPath);
        _pageTop.Initialize(this);
        _eventTowerPageTowerManager.Initialize(this);
    }

    /// <summary>A tower from which the player went into battle tells first what has come of it.</summary>
    private void ShowFirstView()
    {
        // Find gives a default pair when no tower has the stored code, so its Tower is null and
        // the page opens on the first view.
        var tower =
            state == ENTER_STATE.Quest ? Towers.Find(static entry => entry.Tower.code == App.core.selectedEventTowerCode).Tower : null;
        if (tower is null)
            ChangeTopState();
        else
            ChangeQuestState(tower, isBackbyBattle: true);
    }

    private void EnterTop()
    {
        HideBlackScreen();
        Ground.StartBGAnimation(masterVO, ShowTop);
        scrollPos = 0;
        App.core._beforeTowerPageKind = ENTER_STATE.Top;
        if (eventStatusData.tutorial_view_flg_num == (int)EventStatus.eViewFlgNum.NONE)
            ShowTutorialPopup();
    }

    private void ShowTop()
    {
        // StartBGAnimation gets this method as a callback, and by then the player may be in a
        // tower or a story, which the list must not cover.
        if (CurrentState is not (State.Top or State.PopupWindow))
            return;
        _pageTop.Show();
        _eventTowerPageTowerManager.Show();
    }

    private void HideTop()
    {
        Ground.StopBGAnimation();
        _pageTop.Hide();
        _eventTowerPageTowerManager.Hide();
    }

    private void EnterQuest()
    {
        // GoOnAfterFailure takes a black screen in this state as a sign that the steps never came,
        // and goes back to the first view.
        ShowBlackScreen();
        HideTop();
    }

    private void ShowSteps(TowerVO run, bool isBackbyBattle)
    {
        // ShowFirstView looks the tower up by this code when the page is opened with Quest.
        App.core._beforeTowerPageKind = ENTER_STATE.Quest;
        App.core.selectedEventTowerCode = run.tower_code;
        _eventStepScreen.Initialize(this, run, isBackbyBattle);
        ShowPrevButton();
        GlobalMenu.SetOpenRaidEarlierQuestListAction(() =>
        {
            if (this == null)
                return;
            // Forgotten before the change of state, which runs LeaveQuest and so removes this very
            // action.
            App.core.selectedEventTowerCode = null;
            ChangeTopState();
        });
    }

    /// <summary>The towers are shown as the player has left them.</summary>
    private void LeaveQuest()
    {
        buttonVO = null;
        GlobalMenu.SetOpenRaidEarlierQuestListAction(null);
        // ShowPrevButton set two return actions: this clears the one in ScreenManager, and
        // ChangeTopState clears the one in SceneLoader.
        ScreenManager.instance.SetCallBackReturnAction(null, forceChange: true);
        _eventStepScreen.Hide();
        _eventTowerPageTowerManager.CreateTowerList();
    }

    private void EnterStory()
    {
        HideTop();
        ShowBlackScreen();
        App.proxy.storyProxy.PlayEventStartStory(storyCode, ChangeTopState);
    }

    private void LeaveStory() => SceneLoader.Instance.PlayCurrentSceneBgm();

    private void EnterSceneJump()
    {
        // ChangeSceneJumpState stores buttonVO before it changes the state, and Jump relies on
        // that.
        HideTop();
        Jump(buttonVO!);
    }

    private void EnterScreen()
    {
        HideTop();
        OpenScreen();
    }
}
