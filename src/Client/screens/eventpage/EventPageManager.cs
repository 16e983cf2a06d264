using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;
using ENTER_STATE = Orvane.VO.EVENT_ENTER_STATE;

namespace Scenes.EventPage;

/// <summary>
/// The page of an event, built from its rows alone: its first view with all buttons, the lists behind them, its stories, films and explanations. One of
/// them is shown at a time; what its steps do stands in <c>.States</c>.
/// </summary>
public sealed partial class EventPageManager : EventPageBase<EventPageManager.State>
{
    public enum State
    {
        None = 0,
        LoadAddressableAssets = 1,
        Initialize = 2,
        Story = 3,
        Top = 4,
        Quest = 5,
        Raid = 6,
        DamageRanking = 7,
        QuestInfo = 8,
        StoryLookingBack = 9,
        SceneJump = 10,
        PopupScreen = 11,
        PopupWindow = 12,
    }

    /// <summary>Where the lists of quests and stories were left. The first view begins them anew.</summary>
    public static float scrollPos { get; set; }

    /// <summary>Where the quests' buttons stand, in the event's place.</summary>
    public Node? questButtonParent => Ground.questButtonParent;

    /// <summary>How the teams stand, where the event has any.</summary>
    public TeamBattleInfo? teamBattleInfo { get; private set; }

    /// <param name="state">What to show first, unless a story has still to be told.</param>
    public void Initialize(EventMasterVO vo, ENTER_STATE state)
    {
        this.state = state;
        Begin(vo);
        WithTeams(() => ChangeState(State.LoadAddressableAssets));
    }

    /// <summary>The teams may have moved on meanwhile.</summary>
    public override void ChangeTopState()
    {
        if (this == null)
            return;
        SceneLoader.Instance.SetOnClickReturnButtonAction(null);
        ScreenManager.instance.SetCallBackReturnAction(null, forceChange: true);
        WithTeams(() =>
        {
            _pageTop.UpdateTeamBattleInfo();
            ChangeState(State.Top);
        });
    }

    /// <summary>Coins, tickets and points may have come from elsewhere: the view that is open shows them.</summary>
    public void Refresh()
    {
        if (CurrentState == State.Top)
            _pageTop.Refresh();
        else if (CurrentState == State.Quest)
            _pageQuest.UpdateItemPoint();
        else if (CurrentState == State.Raid)
            _pageRaid.UpdateItemPoint();
    }

    public void ChangeQuestState(EventSectionButtonMasterVO buttonVO)
    {
        App.core.currentEventAreaCode = buttonVO.kind_code;
        eventStatusData.quest_new_flg = false;
        EventStatus.Instance.Save();
        ChangeState(State.Quest);
    }

    public void ChangeRaidState()
    {
        eventStatusData.raid_new_flg = false;
        EventStatus.Instance.Save();
        ChangeState(State.Raid);
    }

    public void ChangeDamageRankingState(EventSectionButtonMasterVO buttonVO)
    {
        this.buttonVO = buttonVO;
        eventStatusData.damage_ranking_new_flg = false;
        EventStatus.Instance.Save();
        ChangeState(State.DamageRanking);
    }

    public void ChangeQuestInfoState(string questCode)
    {
        this.questCode = questCode;
        ChangeState(State.QuestInfo);
    }

    /// <summary>Tells a story again, whether or not the player knows it.</summary>
    public void ChangeStoryState(string storyCode)
    {
        (this.storyCode, isShowForciblyStory) = (storyCode, true);
        ChangeState(State.Story);
    }

    public void ChangeStoryLookgingBack() => ChangeState(State.StoryLookingBack);

    /// <summary>Leaves for where the button leads.</summary>
    public void ChangeSceneJumpState(EventSectionButtonMasterVO buttonVO)
    {
        this.buttonVO = buttonVO;
        ChangeState(State.SceneJump);
    }

    public override void GoOnAfterFailure()
    {
        if (afterTeams is not null)
            GoOnWithTeams();
        else if (CurrentState == State.Story && !StoryManager.Instance.IsStoryPlaying)
            ChangeTopState();
    }

    protected override PageAssets Assets => EventPageAssets.Instance;

    protected override void OnCreated()
    {
        states.On(State.LoadAddressableAssets, () =>
            StartRoutine(Load(() => ChangeState(State.Initialize), static () => true, ChangeInitState))
        );
        states.On(State.Initialize, EnterInitialize);
        states.On(State.Story, EnterStory, LeaveStory);
        states.On(State.Top, EnterTop);
        states.On(State.Quest, EnterQuest, () => buttonVO = null);
        states.On(State.Raid, EnterRaid);
        states.On(State.DamageRanking, EnterDamageRanking, () => Ground.SetActive(ground: true, quests: true));
        states.On(State.QuestInfo, EnterQuestInfo, LeaveQuestInfo);
        states.On(State.StoryLookingBack, EnterStoryLookingBack);
        states.On(State.SceneJump, EnterSceneJump);
        states.On(State.PopupScreen, EnterScreen, LeaveScreen);
        states.On(State.PopupWindow, OpenWindow, ForgetWindow);
    }

    /// <summary>A full screen has hidden the scene, and its animations with it.</summary>
    protected override void OnEnabled()
    {
        if (CurrentState == State.Top)
            Ground.StartBGAnimation(masterVO, _pageTop.Show);
    }

    protected override void EnterPopupScreen() => ChangeState(State.PopupScreen);

    protected override void EnterPopupWindow() => ChangeState(State.PopupWindow);

    [Bound]
    private EventPageTop _pageTop = null!;

    [Bound]
    private EventPageQuest _pageQuest = null!;

    [Bound]
    private EventPageRaid _pageRaid = null!;

    [Bound]
    private DamageRankingQuestInfoScreen _pageDamageRanking = null!;

    [Bound]
    private EventPageStoryLookingBack _pageStoryLookBack = null!;

    [Bound]
    private QuestInfoScreenContainer _questInfoScreenContainer = null!;

    /// <summary>The crest of the player's alliance.</summary>
    [Bound]
    private Image _clanIcon = null!;

    private ENTER_STATE state;

    /// <summary>The button whose way the page is on.</summary>
    private EventSectionButtonMasterVO? buttonVO;

    private string? questCode;
    private string storyCode = "";
    private bool isShowForciblyStory;

    /// <summary>Waits for the teams.</summary>
    private Action? afterTeams;

    private void WithTeams(Action goOn)
    {
        if (masterVO.teamSection is not { } section)
        {
            goOn();
            return;
        }
        afterTeams = goOn;
        App.proxy.teamBattleProxy.GetTeamBattleInfo(section.code, info =>
        {
            teamBattleInfo = info;
            GoOnWithTeams();
        });
    }

    private void GoOnWithTeams()
    {
        var goOn = afterTeams;
        afterTeams = null;
        if (this != null)
            goOn?.Invoke();
    }
}
