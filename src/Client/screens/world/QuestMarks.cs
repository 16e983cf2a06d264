/*
 * Fills the end of a quest's row from the quest and the player's record of it. Show sets the plain
 * marks itself, then hands missions to ShowMissions and the first reward to ShowReward. ShowReward
 * keeps the reward's code, which the tap handlers hooked up in OnCreated read when the player taps
 * an icon.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;
using Scenes.WorldStory;

namespace Scenes.World;

/// <summary>The right end of a quest's row: what is still open there, and what the first victory brings.</summary>
public sealed class QuestMarks : Component
{
    /// <param name="played">The player's record of the quest; null before he first played it.</param>
    /// <param name="isNext">Asks for a tap.</param>
    public void Show(QuestMasterVO quest, QuestVO? played, bool isNext)
    {
        // Nothing is fought in a memory: it is only told.
        bool isFought = quest.kind != (int)QuestMasterVO.KIND.STORY_LOOKING_BACK;
        _storyMark.Active = quest.HasStory();
        _beginnerBonus.Active = quest.isBeginnerBonus;
        _onceMark.Active = isFought && quest is { only_once: true, isCleared: false };
        _dailyBox.Active = isFought && quest.daily_count_limit > 0;
        _dailyText.Text = quest.RestDailyCountText;
        // Deliveries and raids have none, whatever their rows say.
        bool hasMissions = quest.isChallenge && quest.target_kind == (int)QuestMasterVO.TARGET_KIND.SOLO;
        // A row with missions never asks for a tap, even when it is next.
        _nextMark.Active = isNext && !hasMissions;
        _nextText.Text = quest.target_codes is { Count: > 0 } ? "挑む" : "読む";
        ShowMissions(hasMissions, played);
        // Only the first of the rewards is shown, and a quest without a record counts as not yet
        // received.
        ShowReward(quest.first_time_reward_masters?.FirstOrDefault(), played is { is_received_reward: true });
    }

    public void OnClickItemIcon() => DialogManager.OpenItemDetailDialog(rewardCode);

    public void OnClickUnitIcon() => UnitInfoDialog.Show(MasterVO.Instance.UnitMasterDic[rewardCode], notLearnInitSkill: true);

    protected override void OnCreated()
    {
        _rewardItem.ListenToTaps(OnClickItemIcon);
        _rewardUnit.ListenToTaps(OnClickUnitIcon);
    }

    private const float rewardIconSize = 42;

    private static readonly Colour received = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private Node _storyMark = null!,
        _beginnerBonus = null!,
        _onceMark = null!,
        _dailyBox = null!,
        _nextMark = null!,
        _missions = null!,
        _completeMark = null!,
        _reward = null!,
        _rewardUnitCheck = null!;

    [Bound]
    private Label _dailyText = null!,
        _nextText = null!;

    [Bound]
    private RewardItemIcon _rewardItem = null!;

    [Bound]
    private SimpleUnitIcon _rewardUnit = null!;

    /// <summary>
    /// Holds an item's code or a unit's, by the kind of the last reward shown; only the icon of
    /// that kind is active, so each tap handler finds a code it can use.
    /// </summary>
    private string rewardCode = "";

    private void ShowMissions(bool hasMissions, QuestVO? played)
    {
        _completeMark.Active = hasMissions && played is { IsFinishedAllMission: true };
        // The missions give way to the complete mark once all are done, so the two are never
        // active together.
        _missions.Active = hasMissions && !_completeMark.Active;
        // Children count from 0 and missions from 1: the third child, i = 2, shows mission 3.
        // Every child needs a node named Tick.
        for (int i = 0; i < _missions.ChildCount; i++)
            _missions[i].Find("Tick")!.Active = played is not null && played.IsFinishedMission(i + 1);
    }

    private void ShowReward(FirstTimeReward? reward, bool isReceived)
    {
        _reward.Active = reward is not null;
        if (reward is null)
            return;
        rewardCode = reward.reward_code;
        bool isItem = reward.reward_kind == (int)QuestMasterVO.REWARD_KIND.ITEM;
        _rewardItem.Node.Active = isItem;
        _rewardUnit.Node.Active = !isItem;
        // Only units use this separate check; the item icon is given isReceived in its own
        // Initialize.
        _rewardUnitCheck.Active = !isItem && isReceived;
        if (isItem)
        {
            _rewardItem.Initialize(reward.reward_code, rewardIconSize, isReceived, reward.reward_amount);
            return;
        }
        _rewardUnit.Set(reward.reward_code);
        // White is set explicitly, so a row that is shown again loses the grey of an earlier
        // reward.
        _rewardUnit.SetImageColor(isReceived ? received : Colour.White);
    }
}
