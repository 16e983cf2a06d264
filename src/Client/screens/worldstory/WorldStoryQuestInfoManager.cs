using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.WorldStory;

/// <summary>
/// What a quest of the story costs and brings, and who waits there, in a panel beside its line. Nothing opens it; players see the quest's file.
/// </summary>
public sealed class WorldStoryQuestInfoManager : Component
{
    /// <param name="onClose">The quest is shown already: a second tap closes the panel.</param>
    public void Initialize(string questCode, Action onClose)
    {
        if (questCode == this.questCode)
        {
            onClose();
            return;
        }
        this.questCode = questCode;
        var quest = MasterVO.Instance.QuestMasterDic[questCode];
        ShowReward(quest.first_time_reward_masters?.FirstOrDefault());
        _requiredAPText.Text = $"{quest.required_item_num}";
        RecommendedRank.Show(_recommendedRankText, quest);
        ShowFinds(quest);
        _enemies.Show(quest.enemyUnitMasters ?? [], quest.GetEnemyNum);
    }

    public void OnClickDisableBattleButton() => StaminaShortage.Tell();

    public void OnClickRewardItemIcon()
    {
        if (rewardCode.Length > 0)
            DialogManager.OpenItemDetailDialog(rewardCode);
    }

    protected override void OnCreated() => _rewardItemIcon.ListenToTaps(OnClickRewardItemIcon);

    /// <summary>Whoever opens the panel again sees it filled again.</summary>
    protected override void OnDisabled() => questCode = "";

    private const float rewardIconSize = 128;
    private const int always = 1000;

    [Bound]
    private RewardItemIcon _rewardItemIcon = null!;

    [Bound]
    private Label _requiredAPText = null!,
        _recommendedRankText = null!;

    [Bound]
    private FindList _drops = null!;

    [Bound]
    private EnemyList _enemies = null!;

    private string questCode = "";
    private string rewardCode = "";

    private void ShowReward(FirstTimeReward? reward)
    {
        rewardCode = reward?.reward_code ?? "";
        _rewardItemIcon.Node.Active = reward is not null;
        if (reward is not null)
            _rewardItemIcon.Initialize(rewardCode, rewardIconSize, isCheck: false, reward.reward_amount);
    }

    /// <summary>Money is always found, where there is any.</summary>
    private void ShowFinds(QuestMasterVO quest)
    {
        _drops.Clear();
        if (
            quest.money != 0
            && MasterVO.Instance.item_masters.Find(static row => row.kind == (int)ItemMasterVO.ITEM_KIND.MONEY) is { } money
        )
            _drops.AddBest([
                new()
                {
                    item_code = money.code,
                    drop_num = 1,
                    drop_ratio = always,
                },
            ]);
        _drops.AddBest(quest.currentDropItemMasters);
    }
}
