using Orvane.Core;
using Orvane.VO;

namespace Scenes.ScoreAttack;

/// <summary>The contest's two pages: where the player stands, with the quests of the term, and the file of one of them.</summary>
public sealed class ScoreAttackSceneManager : Component
{
    /// <summary>Shows the other page. None while the scene is not there.</summary>
    public static Action? _changePageAction { get; private set; }

    /// <param name="rewardItemVOs">What a battle has just brought.</param>
    public void Initialize(ScoreAttackTermMasterVO scoreAttackTermMasterVO, List<RewardItemVO>? rewardItemVOs)
    {
        _scoreAttackGradeInfo.Initialize(scoreAttackTermMasterVO);
        _scoreAttackTopMenu.Initialize(scoreAttackTermMasterVO);
        _scoreAttackQuestDataArea.Initialize(scoreAttackTermMasterVO);
        if (rewardItemVOs is { Count: > 0 })
            _scoreAttackTopMenu.DrawSkipDialog(rewardItemVOs, isSkip: false);
        _changePageAction = ChangePage;
    }

    public void ChangePage()
    {
        _scoreAttackTop.Active = !_scoreAttackTop.Active;
        _scoreAttackQuestInfo.Active = !_scoreAttackQuestInfo.Active;
    }

    /// <summary>Opens the file of a quest. The header's way back leads from there to the first page.</summary>
    public void ShowQuest(ScoreAttackBattleMasterVO battle)
    {
        SceneLoader.Instance.SetOnClickReturnButtonAction(ScoreQuestPage.BackToTop(static () => _changePageAction?.Invoke()));
        _scoreAttackQuestInfo.Get<ScoreAttackQuestInfoScreen>()!.Initialize(battle);
        ChangePage();
    }

    /// <summary>Explains the contest to whoever comes for the first time.</summary>
    public void TutorialView()
    {
        var state = ScoreAttackTutorialState.Instance;
        if (state.tutorial_view_flg)
            return;
        _scoreAttackGradeInfo.OnClickTutorialButton();
        state.tutorial_view_flg = true;
        state.Save();
    }

    protected override void OnDestroyed() => _changePageAction = null;

    [Bound]
    private ScoreAttackGradeInfo _scoreAttackGradeInfo = null!;

    [Bound]
    private ScoreAttackTopMenu _scoreAttackTopMenu = null!;

    [Bound]
    private ScoreAttackQuestDataArea _scoreAttackQuestDataArea = null!;

    [Bound]
    private Node _scoreAttackTop = null!,
        _scoreAttackQuestInfo = null!;
}
