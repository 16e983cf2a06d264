/*
 * Fills the lists of the quest page: first reward, drops, enemies and the groups that may go. All
 * of them read _questMasterVO, which must be set before. First-time rewards and drops are two ways
 * to fill the same scroll view and share its notice for an empty list. The gathered drops also
 * stay in _dropItems, from where the battle button passes them to the party screen.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.World;

// What a quest brings, who waits there, and who may go.
public partial class QuestInfoScreen
{
    private const float FIRST_REWARD_ITEM_ICON_SIZE = 50;
    private const float DROP_ITEM_ICON_SIZE = 74;

    [Bound]
    private Node _firstReward = null!;

    [Bound]
    private Node _firstRewardPlace = null!;

    [Bound]
    private Label _firstRewardState = null!;

    [Bound]
    private Label _dropTitle = null!;

    [Bound]
    private ScrollView _drops = null!;

    [Bound]
    private Label _noDropText = null!;

    [Bound]
    private ScrollView _enemies = null!;

    [Bound]
    private Node _sally = null!;

    [Bound]
    private Node _forces = null!;

    /// <summary>
    /// Keeps doubled entries: they are thinned out for the icons alone, while the party screen gets
    /// the whole list.
    /// </summary>
    private readonly List<DropItem> _dropItems = [];

    /// <summary>The first of what is won once, and whether the player has it.</summary>
    private void ShowFirstReward()
    {
        // Only items count here. A quest that brings just a unit, or has no reward list at all,
        // gives null and hides the whole part.
        var reward = _questMasterVO.first_time_reward_masters?.FirstOrDefault(static row =>
            row.reward_kind == (int)QuestMasterVO.REWARD_KIND.ITEM
        );
        _firstReward.Active = reward is not null;
        if (reward is null)
            return;
        var icon = Dialogs.New<RewardItemIcon>(_firstRewardPlace);
        icon.Initialize(reward.reward_code, FIRST_REWARD_ITEM_ICON_SIZE, _questMasterVO.isCleared, reward.reward_amount);
        icon.AddOpenItemDialogEvent(reward.reward_code);
        _firstRewardState.Text = _questMasterVO.isCleared ? "受け取り済み" : "まだ受け取っていません";
    }

    /// <summary>Stories are not searched for finds: they tell what they bring once.</summary>
    private void CreateFirstTimeRewardList()
    {
        _dropTitle.Text = "初回報酬";
        // Rewards of other kinds than item and unit are passed over without an icon.
        foreach (var reward in _questMasterVO.first_time_reward_masters ?? [])
            if (reward.reward_kind == (int)QuestMasterVO.REWARD_KIND.ITEM)
                AddItem(reward.reward_code, reward.reward_amount);
            else if (reward.reward_kind == (int)QuestMasterVO.REWARD_KIND.UNIT)
                AddUnit(reward.reward_code);
        // Counts the icons, not the rewards, because a reward of another kind or an unknown unit
        // code adds none.
        _noDropText.Node.Active = _drops.Content.ChildCount == 0;
    }

    private void AddItem(string code, int amount)
    {
        var icon = App.prefabs.itemIcon.Create<ItemIcon>(_drops.Content);
        icon.Initialize(code, DROP_ITEM_ICON_SIZE, amount);
        icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(code));
    }

    private void AddUnit(string code)
    {
        // Some fighters come as a thing that bears their name.
        if (!MasterVO.Instance.UnitMasterDic.ContainsKey(code))
            code = MasterVO.Instance.ItemMasterDic.GetValueOrDefault(code)?.kind_code ?? "";
        // Reached with the code as given if it is a unit's, otherwise with the kind_code of the
        // item of that code. If neither names a unit, nothing is shown.
        if (MasterVO.Instance.UnitMasterDic.ContainsKey(code))
            Stage.Assets.Template("templates/parts/FaceIcon").Create<SimpleUnitIcon>(_drops.Content).Set(code);
    }

    /// <summary>Each item once, at its best chance; what only a special fighter or weapon brings comes first.</summary>
    private void CreateDropItemList()
    {
        // An open event's drops go in first, so their icons stand before all of the quest's own.
        if (OpenEventCode is not null && MasterVO.Instance.event_masters.Find(static row => row.isOpen) is { } open)
            _dropItems.AddRange(open.dropItems);
        // Types 2 and 3 come before the rest; within a type the sort keeps the order of the master
        // data.
        _dropItems.AddRange(
            _questMasterVO.currentDropItemMasters.OrderBy(static drop =>
                drop.drop_type switch
                {
                    2 => 0,
                    3 => 1,
                    _ => 2,
                }
            )
        );
        // One icon for each pair of item and type: the same item at ratios 10 and 30 shows once
        // with 30, but again if it also drops under another type. Groups keep the order of their
        // first entry, so the sorting above survives.
        foreach (
            var drop in _dropItems
                .GroupBy(static drop => (drop.item_code, drop.drop_type))
                .Select(static same => same.MaxBy(static drop => drop.drop_ratio)!)
        )
        {
            var icon = Dialogs.New<DropItemIcon>(_drops.Content);
            icon.Initialize(drop, isDispItemNum: false, DROP_ITEM_ICON_SIZE);
            icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(drop.item_code));
        }
        _noDropText.Node.Active = _dropItems.Count == 0;
    }

    private void CreateEnemyList()
    {
        // A quest without enemy data leaves the list empty.
        foreach (var enemy in _questMasterVO.enemyUnitMasters ?? [])
        {
            var icon = Dialogs.New<EnemyIcon>(_enemies.Content);
            icon.Set(enemy, _questMasterVO.GetEnemyNum(enemy.code));
            // Every icon opens the same enemy information, whichever enemy was tapped.
            icon.ListenToTaps(OnClickEnemyInfoButton);
        }
    }

    private void SetSallyBallon(List<int>? groups)
    {
        // Null and an empty list both mean no restriction to show, so the balloon is hidden and no
        // icons are made.
        _sally.Active = groups is { Count: > 0 };
        foreach (int group in groups ?? [])
            Dialogs.New<ForceIcon>(_forces).SetIcon(group);
    }
}
