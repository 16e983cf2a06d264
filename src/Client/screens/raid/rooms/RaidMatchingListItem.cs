/*
 * Fills one row of a list of raid rooms and passes on its taps. UpdateContent lets the base class
 * take the data first, then sets the bounty mark, barrier, owner's force and clan badge, and
 * leaves the counts of fighters to ShowKinds and the first victory's prize to ShowReward. A tap on
 * the row runs the action that came with the data, but only while MayEnter holds.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Raid;

/// <summary>An open room for those who look closely: who fights there already, and what the first victory brings.</summary>
public sealed class RaidMatchingListItem : RoomListItem
{
    public override void UpdateContent(RaidMatchingListItemData itemData)
    {
        base.UpdateContent(itemData);
        var room = itemData.matchingVO;
        // A missing list of enemies makes the whole expression null, and comparing with true turns
        // that into a hidden mark.
        _bountyMark.Active =
            _questMasterVO.enemyUnitMasters?.Exists(static enemy =>
                App.core.playerVO.IsBountyTargetEnemy(enemy, (int)BountyMasterVO.CATEGORY.RAID)
            ) == true;
        // Kind 0 stands for no barrier: the node is hidden and the icon is not set at all.
        int barrier = room.enemyUnitMasterVO.attribute_barrier_kind;
        _barrier.Active = barrier != 0;
        if (barrier != 0)
            _barrierIcon.Set(barrier);
        _ownerForce.Node.Active = room.owner_group != 0;
        if (room.owner_group != 0)
            _ownerForce.SetIcon(room.owner_group);
        _clanBadge.Node.Active = !string.IsNullOrEmpty(room.clan_code);
        if (_clanBadge.Node.Active)
            _clanBadge.Set(room.clan_code);
        ShowKinds(room.unit_kind_counts);
        ShowReward();
    }

    public override void OnClick()
    {
        if (MayEnter)
            _data!.onClick();
    }

    public void OnClickItemIcon()
    {
        // The pattern matches only a list with at least one entry, so with a null or empty one the
        // tap does nothing.
        if (_questMasterVO.first_time_reward_masters is [var first, ..])
            DialogManager.OpenItemDetailDialog(first.reward_code);
    }

    private const float nonRoleAlpha = 0.3f;
    private const float rewardIconSize = 50;

    [Bound]
    private Node _bountyMark = null!,
        _barrier = null!,
        _reward = null!;

    [Bound]
    private AttrIcon _barrierIcon = null!;

    [Bound]
    private ForceIcon _ownerForce = null!;

    [Bound]
    private ClanInfo _clanBadge = null!;

    [Bound]
    private RewardItemIcon _rewardIcon = null!;

    /// <summary>One for each kind of fighter, with its number.</summary>
    [Bound]
    private Label[] _kindCounts = null!;

    private void ShowKinds(UnitKindCounts counts)
    {
        // The order here must match that of _kindCounts, as the two are paired by index alone:
        // sword is 0, shield is 12. A new kind needs a label at the same place, or the indexing
        // below fails.
        int[] numbers =
        [
            counts.sword,
            counts.dagger,
            counts.great_sword,
            counts.spear,
            counts.hammer,
            counts.sickle,
            counts.bow,
            counts.knuckle,
            counts.book,
            counts.orb,
            counts.stick,
            counts.spirit,
            counts.shield,
        ];
        foreach (var (kind, number) in numbers.Index())
        {
            _kindCounts[kind].Write(number);
            // The parent is dimmed, so what stands around the number fades with it: a count of 0
            // gives 0.3, a count of 2 gives 1.
            _kindCounts[kind].Node.Parent!.Opacity = number == 0 ? nonRoleAlpha : 1;
        }
    }

    private void ShowReward()
    {
        var first = _questMasterVO.first_time_reward_masters?.FirstOrDefault();
        // The pattern fails on null too, so a quest without rewards hides the node, and first is
        // not null wherever the icon is filled.
        _reward.Active = first is { reward_kind: (int)QuestMasterVO.REWARD_KIND.ITEM };
        if (_reward.Active)
            _rewardIcon.Initialize(first!.reward_code, rewardIconSize, _questMasterVO.isCleared, first.reward_amount);
    }
}

/// <summary>The open rooms, in the order in which they were announced.</summary>
public sealed class RaidMatchingListScrollView : TableViewController<RaidMatchingListItemData>;
