using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;
using Scenes.Shared;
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
        _challengeButton.Active = mission.status == (int)AchievementVO.STATUS.UNACHIEVED && WayTo(mission) is not null;
        _getRewardButton.Active = mission.status == (int)AchievementVO.STATUS.ACHIEVED;
        _titleText.Text = mission.name;
        _progressText.Text = $"{mission.current_kind_amount}/{mission.kind_amount}";
        if (mission.reward_item_masters is [var reward, ..])
            _rewardIcon.Initialize(reward.item_code, ITEM_ICON_SIZE, reward.amount);
    }

    public void OnClickSign() => _panel.Active = !_panel.Active;

    public void OnClickChallengeButton() => WayTo(mission!)?.Invoke();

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

    private const float ITEM_ICON_SIZE = 78.275f;

    [Bound]
    private Node _panel = null!;

    [Bound(Below = true)]
    private Node _challengeButton = null!;

    [Bound(Below = true)]
    private Node _getRewardButton = null!;

    [Bound(Below = true)]
    private Label _titleText = null!;

    [Bound(Below = true)]
    private Label _progressText = null!;

    [Bound(Below = true)]
    private ItemIcon _rewardIcon = null!;

    private AchievementMasterVO? mission;

    /// <summary>Where the mission is done; none for what happens by the way.</summary>
    private static Action? WayTo(AchievementMasterVO mission) =>
        mission.kind switch
        {
            KIND_UNIT_HAVE_NUM or KIND_GACHA_NUM => static () => Ways.Open(Place.Gacha),
            KIND_UNIT_SOUL_HAVE_NUM => static () => Ways.Open(Place.Units, nameof(TutorialDatas.KIND.UNIT_ENHANCEMENT)),
            KIND_UNIT_GRADE_HAVE_NUM => static () => Ways.Open(Place.Units, nameof(TutorialDatas.KIND.UNIT_GIFT)),
            KIND_UNIT_LEVEL => static () => Ways.Open(Place.Units, nameof(TutorialDatas.KIND.UNIT_POWER_UP)),
            KIND_BATTLE_WIN_NUM => static () => OpenMap(""),
            KIND_RAID_BATTLE_WIN_NUM => SceneLoader.Instance.globalMenu.OnClickRaidHelpButton,
            KIND_QUEST_CLEAR_NUM => () => OpenQuest(mission.kind_code),
            KIND_EQUIP_PRODUCE_NUM => static () => Ways.Open(Place.Weapons),
            _ when AchievementWays.LeadSomewhere(mission) => () => AchievementWays.Go(mission),
            _ => null,
        };

    private static void OpenQuest(string code)
    {
        if (MasterVO.Instance.QuestMasterDic.GetValueOrDefault(code) is { kind: (int)QuestMasterVO.KIND.MAIN })
            WorldStorySceneController.Load(0, null, 0, -1);
        else
            OpenMap(code);
    }

    private static void OpenMap(string quest) => WorldSceneController.LoadWithOpenQuest(null, quest, false, false, false, false, 1);
}
