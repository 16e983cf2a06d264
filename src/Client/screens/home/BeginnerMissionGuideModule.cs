using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;
using Scenes.Shared.Icon;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Home;

/// <summary>Shows somebody new what to do next, and leads there.</summary>
public sealed class BeginnerMissionGuideModule : Component
{
    /// <summary>Presents the first goal of beginners that is still open. The slip stays folded until it is asked for.</summary>
    public void Initialize()
    {
        mission = notBookAchievements
            .Where(static goal => goal.category == (int)CATEGORY.BEGINNER && goal.status != (int)AchievementVO.STATUS.COMPLETED)
            .MinBy(static goal => goal.position);
        _panel.Active = false;
        Node.Active = mission is not null;
        if (mission is null)
            return;
        _challengeButton.Active = mission.status == (int)AchievementVO.STATUS.UNACHIEVED && AchievementWays.LeadSomewhere(mission);
        _getRewardButton.Active = mission.status == (int)AchievementVO.STATUS.ACHIEVED;
        _titleText.Text = mission.name;
        _progressText.Text = $"{mission.current_kind_amount}/{mission.kind_amount}";
        if (mission.reward_item_masters is [var reward, ..])
            _rewardIcon.Initialize(reward.item_code, itemIconSize, reward.amount);
    }

    public void OnClickSign() => _panel.Active = !_panel.Active;

    /// <summary>Of some things that are done over home no reply tells that they count: the server is asked once their window has closed.</summary>
    public void OnClickChallengeButton()
    {
        AchievementWays.Go(mission!);
        StartRoutine(AskAfterwards());
    }

    /// <summary>Asks the server how far the player is, and shows that.</summary>
    public void Ask() =>
        App.proxy.achievementProxy.LoadAchievements(() =>
        {
            if (this != null)
                Refresh();
        });

    /// <summary>Shows how far the player is now. The slip stays as it lies.</summary>
    public void Refresh()
    {
        bool isOpen = _panel.Active;
        Initialize();
        _panel.Active = isOpen;
    }

    public void OnClickGetRewardButton()
    {
        if (mission?.achievement is not { } goal)
            return;
        var items = mission.reward_item_masters.ConvertAll(static reward => new ItemVO(reward.item_code, reward.amount));
        App.proxy.achievementProxy.Complete(goal, _ =>
        {
            DialogManager.Open(GetItemDialog.Build(items, "ミッション報酬", Initialize));
            App.core.badgeVO?.UpdateAchievement();
        });
    }

    public void OnClickCloseButton() => FoldUp();

    /// <returns>False when it was folded already.</returns>
    public bool FoldUp()
    {
        bool wasOpen = _panel.ActiveInTree;
        _panel.Active = false;
        return wasOpen;
    }

    private const float itemIconSize = 78.275f;

    [Bound]
    private Node _panel = null!;

    [Bound]
    private Node _challengeButton = null!;

    [Bound]
    private Node _getRewardButton = null!;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private Label _progressText = null!;

    [Bound]
    private ItemIcon _rewardIcon = null!;

    private AchievementMasterVO? mission;

    private static bool IsCovered => DialogManager.isOpenAnyDialog || ScreenManager.isOpenAnyScreen;

    private IEnumerator<Wait> AskAfterwards()
    {
        yield return Wait.Until(static () => IsCovered);
        yield return Wait.Until(static () => !IsCovered);
        Ask();
    }
}
