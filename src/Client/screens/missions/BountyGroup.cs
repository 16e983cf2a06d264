/*
 * Draws one bounty and answers the taps on it. Initialize has to come first, since it stores the
 * callbacks that taps and replies run; Set may follow as often as the bounty changes, and
 * OnComplete works on the one it stored last. A tap on a target goes through OnClickBountyItem,
 * which chooses by category: enemies open a BountyInfoDialog, raids and skills are left to the
 * callbacks. When the quest screen reports back, the bounties are loaded again and handed on
 * through onUseSpeedTicket.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Rules.Formulas;
using Scenes.Shared.Icon;
using Scenes.World;
using CATEGORY = Orvane.VO.BountyMasterVO.CATEGORY;

namespace Scenes.Home.Achievement;

/// <summary>A bounty: who is wanted, how many of them are still missing, and the price.</summary>
public sealed class BountyGroup : Component
{
    /// <param name="onCompleteBounty">The price has been paid.</param>
    /// <param name="onClickRaidEnemyIcon">Leads to the raid against this enemy.</param>
    /// <param name="onClickLimitBreakIcon">Tells about the skill of that code.</param>
    /// <param name="onUseSpeedTicket">Battles were skipped: the bounties are other ones now.</param>
    public void Initialize(
        Action<BountyVO> onCompleteBounty,
        Action<EnemyUnitMasterVO> onClickRaidEnemyIcon,
        Action<string> onClickLimitBreakIcon,
        Action<List<BountyVO>> onUseSpeedTicket
    )
    {
        this.onCompleteBounty = onCompleteBounty;
        this.onClickRaidEnemyIcon = onClickRaidEnemyIcon;
        this.onClickLimitBreakIcon = onClickLimitBreakIcon;
        this.onUseSpeedTicket = onUseSpeedTicket;
    }

    /// <param name="bounty">None when the day has brought nothing for the player.</param>
    public void Set(BountyVO? bounty)
    {
        bountyVO = bounty;
        _content.Active = bounty is not null;
        _noBountyText.Active = bounty is null;
        if (bounty is null)
            return;
        // An item's place in the list is the index of its target, so the master row needs an entry
        // in bountyKindDatas for each item here, even where the code of that entry is empty.
        for (int i = 0; i < _bountyListItems.Count; i++)
            _bountyListItems[i].Set(i, bounty, OnClickBountyItem);
        var master = bounty.master;
        _titleText.Text = master.category == (int)CATEGORY.SHOW_SKILL ? "調査対象" : "討伐対象";
        // Worked out once for each call of Set; the label does not count down between them.
        _remainingTimeText.Text = Utils.GetRemainingText(NextReset(master.category));
        ShowReward(master, bounty.status == (int)BountyVO.STATUS.COMPLETED);
        _receiveButton.Interactable = bounty.status == (int)BountyVO.STATUS.ACHIEVED;
    }

    public void OnComplete()
    {
        // The pattern copies the field into a local, so the callback reports the bounty that was
        // paid even if Set has shown another one before the answer.
        if (bountyVO is { } bounty)
            App.proxy.bountyProxy.Complete(bounty, () => onCompleteBounty(bounty));
    }

    private const float itemIconSize = 78.27549f;
    private static readonly Colour taken = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private List<BountyListItem> _bountyListItems = null!;

    [Bound]
    private Node _content = null!,
        _noBountyText = null!,
        _itemIconParent = null!,
        _checkGO = null!;

    [Bound]
    private Label _titleText = null!,
        _rewardNumText = null!,
        _rewardNameText = null!,
        _remainingTimeText = null!;

    [Bound]
    private Button _receiveButton = null!;

    [Bound]
    private QuestInfoScreenContainer _questInfoScreenContainer = null!;

    private BountyVO? bountyVO;
    private ItemIcon? rewardItemIcon;
    private Action<BountyVO> onCompleteBounty = null!;
    private Action<EnemyUnitMasterVO> onClickRaidEnemyIcon = null!;
    private Action<string> onClickLimitBreakIcon = null!;
    private Action<List<BountyVO>> onUseSpeedTicket = null!;

    private void ShowReward(BountyMasterVO master, bool isTaken)
    {
        var item = MasterVO.Instance.ItemMasterDic[master.reward_item_code];
        _rewardNameText.Text = $"{item.name}×{master.reward_item_count}";
        _rewardNumText.Text = $"×{master.reward_item_count}";
        // Made for the first bounty and kept. Later calls fill the same icon, which is why colour
        // and tick below are set both ways.
        if (rewardItemIcon == null)
            rewardItemIcon = Dialogs.New<ItemIcon>(_itemIconParent);
        rewardItemIcon.Initialize(item.code, itemIconSize, itemNum: 0);
        rewardItemIcon.SetColor(isTaken ? taken : Colour.White);
        _checkGO.Active = isTaken;
    }

    /// <summary>Hunts last a day; skills are looked for all week.</summary>
    private static DateTime NextReset(int category)
    {
        var rules = App.core.gameInfoVO;
        var time = rules.date_time_string_to_reset_day.ToDateTime(default);
        // Only SHOW_SKILL looks at the day of the week; ENEMY and RAID share the daily reset.
        return category == (int)CATEGORY.SHOW_SKILL
            ? GameDay.NextWeeklyReset(App.Now, (DayOfWeek)rules.day_of_week_to_reset_week, time)
            : GameDay.NextReset(App.Now, time);
    }

    private void OnClickBountyItem(int index, BountyVO bounty)
    {
        // What this code refers to depends on the category: a name_group of enemies for ENEMY and
        // RAID, a group_code of skills for SHOW_SKILL.
        string target = bounty.master.bountyKindDatas[index].code;
        switch ((CATEGORY)bounty.master.category)
        {
            case CATEGORY.ENEMY:
                OpenTarget(index, bounty);
                break;
            case CATEGORY.RAID:
                // First throws when no enemy has this name_group, so a bounty's codes must match
                // the master data.
                onClickRaidEnemyIcon(MasterVO.Instance.enemy_unit_masters.First(enemy => enemy.name_group == target));
                break;
            case CATEGORY.SHOW_SKILL:
                // The callback takes the code of a single skill, not of its group, so the first
                // skill of the group stands for all.
                onClickLimitBreakIcon(MasterVO.Instance.active_ability_masters.First(skill => skill.group_code == target).code);
                break;
        }
    }

    private void OpenTarget(int index, BountyVO bounty)
    {
        var dialog = Dialogs.New<BountyInfoDialog>();
        dialog.Initialize(index, bounty, OpenQuest);
        DialogManager.Open(dialog);

        void OpenQuest(string quest)
        {
            _questInfoScreenContainer.OpenFromDialog(quest, Reload);
            SceneLoader.Instance.SetOnClickReturnButtonAction(QuestInfoScreenContainer.ReturnToDialogs);
        }

        // The quest's file lies open still.
        void Reload() =>
            App.proxy.achievementProxy.LoadAchievements(() =>
            {
                // Read only after the load. The window gets the list first and redraws this group;
                // the dialog shows a count of its own and must be updated separately.
                var bounties = App.core.playerVO.displayable_bounties;
                onUseSpeedTicket(bounties);
                // The captured bounty may date from before the load, so its present state is
                // looked up by bounty_code. If it is no longer listed, the dialog keeps the old
                // count.
                if (dialog != null && bounties.Find(row => row.bounty_code == bounty.bounty_code) is { } same)
                    dialog.UpdateKillCount(index, same);
                QuestInfoScreenContainer.ReturnToDialogs();
            });
    }
}
