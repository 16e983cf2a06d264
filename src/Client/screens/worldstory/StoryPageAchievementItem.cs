using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>What a chapter's end brings, and how far it is there.</summary>
public sealed class StoryPageAchievementItem : Component
{
    /// <param name="questMasterVOs">The chapter's, in order: its mission is done with the last one.</param>
    public void Initialize(List<QuestMasterVO> questMasterVOs)
    {
        this.questMasterVOs = questMasterVOs;
        achievementMasterVO = questMasterVOs is [.., var last]
            ? AchievementMasterVO.notBookAchievements.Find(row => row.kind_code == last.code)
            : null;
        Draw();
    }

    /// <summary>To the missions, where the reward is fetched.</summary>
    public void OnClick() => MainAchievementWindow.LoadAndOpen(MainAchievementWindow.MENU.ACHIEVE_TOTAL, () =>
        {
            if (this != null)
                Draw();
        });

    protected override void OnCreated() => _rewardItemImage.ListenToTaps(() => DialogManager.OpenItemDetailDialog(Reward.item_code));

    [Bound]
    private Label _title = null!;

    [Bound]
    private Label _progressText = null!;

    [Bound]
    private Image _progressBar = null!;

    [Bound]
    private ItemIcon _rewardItemImage = null!;

    /// <summary>The reward can be fetched.</summary>
    [Bound]
    private Node _completedMark = null!;

    /// <summary>Nothing of it is done yet.</summary>
    [Bound]
    private Node _nextImageParent = null!;

    [Bound]
    private float _iconSize = 58;

    private AchievementMasterVO? achievementMasterVO;
    private List<QuestMasterVO> questMasterVOs = [];

    private AchievementRewardItemMasterVO Reward => achievementMasterVO!.reward_item_masters[0];

    private void Draw()
    {
        Node.Active = achievementMasterVO is { status: not (int)AchievementVO.STATUS.COMPLETED };
        if (!Node.Active)
            return;
        int cleared = questMasterVOs.Count(static quest => quest.isCleared);
        // What is to be done stands below the name: a long line would break in the middle of a word.
        _title.Text = achievementMasterVO!.name.Replace("（", "\n（");
        _progressText.Text = $"{cleared}/{questMasterVOs.Count}";
        _progressBar.Fill = (float)cleared / questMasterVOs.Count;
        _rewardItemImage.Initialize(Reward.item_code, _iconSize, Reward.amount);
        _completedMark.Active = achievementMasterVO.status == (int)AchievementVO.STATUS.ACHIEVED;
        _nextImageParent.Active = achievementMasterVO.achievement is null;
    }
}
