using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventPage;
using ENTER_STATE = Orvane.VO.EVENT_ENTER_STATE;

namespace Scenes.EventTower;

/// <summary>The page of an event's towers: its first view with the list of them, and the steps of the one that the player has chosen.</summary>
public sealed partial class EventTowerPageManager : EventPageBase<EventTowerPageManager.State>
{
    public enum State
    {
        None = 0,
        LoadAddressableAssets = 1,
        Initialize = 2,
        Story = 3,
        Top = 4,
        Quest = 5,

        /// <summary>An event with a tower has neither raids nor a ranking of damage: nothing enters these two.</summary>
        Raid = 6,
        DamageRanking = 7,
        QuestInfo = 8,
        SceneJump = 9,
        PopupScreen = 10,
        PopupWindow = 11,
    }

    /// <summary>Where the page's list of quests was left.</summary>
    public static float scrollPos { get; set; }

    /// <summary>The towers of this event, with the button that says when each of them is open.</summary>
    public List<(EventSectionButtonMasterVO Button, TowerMasterVO Tower)> Towers =>
        [
            .. masterVO
                .section_masters.SelectMany(static section => section.button_masters)
                .Where(static button => button.isTowerButton)
                .Select(static button =>
                    (button, MasterVO.Instance.tower_masters.Find(tower => tower.IsEventTower && tower.code == button.kind_code)!)
                )
                .Where(static entry => entry.Item2 is not null),
        ];

    /// <param name="state">The steps of the tower that was entered last, or else the first view.</param>
    /// <param name="areRunsKnown">The player's runs are up to date: the server is not asked for them.</param>
    public void Initialize(EventMasterVO vo, ENTER_STATE state, bool areRunsKnown = false)
    {
        (this.state, this.areRunsKnown) = (state, areRunsKnown);
        Begin(vo);
        ChangeState(State.LoadAddressableAssets);
    }

    public override void ChangeTopState()
    {
        if (this == null)
            return;
        SceneLoader.Instance.SetOnClickReturnButtonAction(null);
        HideBlackScreen();
        ChangeState(State.Top);
    }

    /// <summary>Enters a tower.</summary>
    /// <param name="isBackbyBattle">The player has just fought there, and is told what has come of it.</param>
    public void ChangeQuestState(TowerMasterVO tower, bool isBackbyBattle = false)
    {
        ChangeState(State.Quest);
        App.proxy.towerProxy.EnterTower(
            tower.code,
            tower.required_item_num,
            run =>
            {
                if (this != null && CurrentState == State.Quest)
                    ShowSteps(run, isBackbyBattle);
            },
            () =>
            {
                Log.Error($"TowerMasCode is not Exist!  questCode = {tower.code}");
                ChangeTopState();
            }
        );
    }

    /// <summary>Shows a run that has begun.</summary>
    public void ChangeQuestState(TowerVO run, bool isBackbyBattle)
    {
        ChangeState(State.Quest);
        ShowSteps(run, isBackbyBattle);
    }

    public void ChangeStoryState(string storyCode)
    {
        this.storyCode = storyCode;
        ChangeState(State.Story);
    }

    /// <summary>Leaves for where the button leads.</summary>
    public void ChangeSceneJumpState(EventSectionButtonMasterVO buttonVO)
    {
        this.buttonVO = buttonVO;
        ChangeState(State.SceneJump);
    }

    /// <summary>Tells of another step of the tower that is shown.</summary>
    public void ChangeQuestInfoScreen(TowerStepMasterVO step) => _eventStepScreen.ChangeQuestInfoScreen(step);

    /// <summary>Breaks the lock of what the button opens, before the player's eyes; without one there is the first view.</summary>
    public void LockBreak()
    {
        if (buttonVO is null)
            ChangeTopState();
        else
            LockBreak(buttonVO.kind_section_number);
    }

    public void Show()
    {
        Node.Active = true;
        if (CurrentState == State.Top)
            Ground.StartBGAnimation(masterVO);
        else
            ChangeTopState();
    }

    public void Hide() => Node.Active = false;

    /// <summary>The header's return button leads to the first view.</summary>
    public void ShowPrevButton()
    {
        SceneLoader.Instance.SetOnClickReturnButtonAction(ChangeTopState);
        ScreenManager.instance.SetCallBackReturnAction(ChangeTopState, forceChange: true);
    }

    /// <summary>It leads out of the page again.</summary>
    public void HidePrevButton()
    {
        SceneLoader.Instance.SetOnClickReturnButtonAction(null);
        ScreenManager.instance.SetCallBackReturnAction(null, forceChange: true);
    }

    /// <summary>While nothing else wants the header's return button, it leads to the first view.</summary>
    public void ResetReturnAction()
    {
        if (SceneLoader.Instance.CurrentAction is null && !SceneLoader.Instance.IsSwitching)
            ShowPrevButton();
    }

    /// <summary>The player's records tell how far he was in his towers. Whatever else has been refused leads back to their list.</summary>
    public override void GoOnAfterFailure()
    {
        if (CurrentState == State.LoadAddressableAssets && !areRunsKnown)
            LoadPage();
        else if (CurrentState is State.Story or State.Quest && blackScreen.Active && !StoryManager.Instance.IsStoryPlaying)
            ChangeTopState();
    }

    public override void Dispose()
    {
        base.Dispose();
        GlobalMenu.SetOpenRaidEarlierQuestListAction(null);
    }

    protected override PageAssets Assets => EventTowerPageAssets.Instance;

    protected override void OnCreated()
    {
        states.On(State.LoadAddressableAssets, FetchRuns);
        states.On(State.Initialize, EnterInitialize);
        states.On(State.Story, EnterStory, LeaveStory);
        states.On(State.Top, EnterTop);
        states.On(State.Quest, EnterQuest, LeaveQuest);
        states.On(State.QuestInfo, null, () => states.Before = State.None);
        states.On(State.SceneJump, EnterSceneJump);
        states.On(State.PopupScreen, EnterScreen, ForgetScreen);
        states.On(State.PopupWindow, OpenWindow, ForgetWindow);
    }

    /// <summary>A full screen has hidden the scene, and its animations with it.</summary>
    protected override void OnEnabled()
    {
        if (CurrentState is State.Top or State.PopupWindow)
            Ground.StartBGAnimation(masterVO, ShowTop);
    }

    protected override void EnterPopupScreen() => ChangeState(State.PopupScreen);

    protected override void EnterPopupWindow() => ChangeState(State.PopupWindow);

    [Bound]
    private EventTowerPageTop _pageTop = null!;

    [Bound]
    private EventTowerPageTowerManager _eventTowerPageTowerManager = null!;

    [Bound]
    private EventTowerStepScreen _eventStepScreen = null!;

    private ENTER_STATE state;
    private bool areRunsKnown;
    private string storyCode = "";

    /// <summary>The button whose way the page is on.</summary>
    private EventSectionButtonMasterVO? buttonVO;
}
