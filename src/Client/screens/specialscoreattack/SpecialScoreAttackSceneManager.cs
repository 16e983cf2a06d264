using Orvane.Battle;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.EventPage;
using Scenes.SpecialScoreAttack;

namespace Scenes.ScoreAttack;

/// <summary>The page of the contest of few words: its board and its signs, and the file of a quest.</summary>
public sealed partial class SpecialScoreAttackSceneManager : EventPageBase
{
    public enum State
    {
        None = 0,
        LoadAddressableAssets = 1,
        Initialize = 2,
        Story = 3,
        Top = 4,
        QuestList = 5,
    }

    /// <summary>Shows the other page. None while the scene is not there.</summary>
    public static Action? _changePageAction { get; private set; }

    public State CurrentState => fsm.Current;

    /// <param name="resultVOs">Where the player stands under each limit of cost.</param>
    /// <param name="rewards">What a battle has brought, then what has been earned with all others.</param>
    public void Initialize(EventMasterVO masterVO, List<SpScoreAttackRankingResultVO> resultVOs, List<List<RewardItemVO>> rewards)
    {
        Begin(masterVO);
        spScoreAttackRankingResultVOs = resultVOs;
        if (masterVO.isClose)
            _battleButtonImage.Colour = grey;
        var won = App.core.currentBattleVO?.battleResultVO?.scoreAttackResultVO?.completed_quests;
        DrawRewardItemsDialog(rewards, won?.FirstOrDefault()?.quest_code);
        _changePageAction = ChangePage;
        ChangeState(State.LoadAddressableAssets);
    }

    public void ChangeState(State state) => fsm.Change(state);

    public override void ChangeTopState() => ChangeState(State.Top);

    public void ChangePage()
    {
        _specialScoreAttackTopMenu.Node.Active = !_specialScoreAttackTopMenu.Node.Active;
        _specialScoreAttackQuestInfo.Active = !_specialScoreAttackQuestInfo.Active;
        ChangeState(_specialScoreAttackTopMenu.Node.Active ? State.Top : State.QuestList);
    }

    /// <summary>Opens the file of a quest. The header's way back leads from there to the first page.</summary>
    public void ShowQuest(ScoreAttackBattleMasterVO battle)
    {
        SceneLoader.Instance.SetOnClickReturnButtonAction(ScoreQuestPage.BackToTop(static () => _changePageAction?.Invoke()));
        _specialScoreAttackQuestInfo.Get<SpecialScoreAttackQuestInfoScreen>()!.Initialize(battle);
        ChangePage();
    }

    public void OnClickBattleButton()
    {
        if (CurrentState != State.Top)
        {
            Log.Error($"Not State Top, NowState is {CurrentState}");
            return;
        }
        if (masterVO.isClose)
        {
            ShortMessage.MiddleShow("イベントは終了しました");
            return;
        }
        var dialog = Dialogs.New<SpecialScoreAttackQuestListDialog>();
        dialog.Initialize(
            MasterVO.Instance.score_attack_term_masters.Find(row => row.score_attack_code == masterVO.score_attack_code)!,
            ShowQuest
        );
        DialogManager.Open(dialog);
    }

    /// <summary>Shows first what a battle has brought, then what all players together have earned.</summary>
    /// <param name="rewards">In that order. Any may be missing.</param>
    /// <param name="questCode">What was won; none when no battle was.</param>
    /// <param name="forContribute">The battle's are told.</param>
    public void DrawRewardItemsDialog(List<List<RewardItemVO>>? rewards, string? questCode, bool forContribute = false)
    {
        if (rewards is not [var first, .. var others])
            return;
        // What was earned together is given only once, whatever became of a battle.
        if (first is not { Count: > 0 } || (questCode is null && !forContribute))
            DrawRewardItemsDialog(others, questCode, forContribute: true);
        else if (forContribute)
            GetItemDialog.Receive(first, "貢献度スコア報酬を獲得しました");
        else
        {
            var dialog = Dialogs.New<ScoreAttackSkipDialog>();
            dialog.InitializeSpecialScoreAttack(first, questCode!, () => DrawRewardItemsDialog(others, questCode, forContribute: true));
            DialogManager.Open(dialog);
        }
    }

    protected override PageAssets Assets => SpecialScoreAttackAssets.Instance;

    protected override void EnterPopupScreen() => OpenScreen();

    protected override void EnterPopupWindow() => OpenWindow();

    protected override void OnCreated()
    {
        fsm.On(State.LoadAddressableAssets, LoadAddressableAssets_Enter);
        fsm.On(State.Initialize, Initialize_Enter);
        fsm.On(State.Story, Story_Enter);
        fsm.On(State.Top, Top_Enter);
        fsm.On(State.QuestList, enter: null, QuestList_Exit);
    }

    protected override void OnDestroyed() => _changePageAction = null;

    private static readonly Colour grey = new(0.5f, 0.5f, 0.5f);

    private readonly PageStates<State> fsm = new();

    /// <summary>Somebody from home cheers.</summary>
    [Bound]
    private WinnerPortrait _cheer = null!;

    [Bound]
    private SpecialScoreAttackSceneTop _specialScoreAttackTopMenu = null!;

    [Bound]
    private SpecialScoreAttackRankingBoard _rankingBoard = null!;

    [Bound]
    private Node _specialScoreAttackQuestInfo = null!;

    [Bound]
    private Image _battleButtonImage = null!;

    private List<SpScoreAttackRankingResultVO> spScoreAttackRankingResultVOs = [];
    private string storyCode = "";
}
