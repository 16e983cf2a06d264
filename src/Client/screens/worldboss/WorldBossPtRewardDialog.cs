/*
 * Lists the point rewards of one boss. Initialize picks the rows by the boss's code and pairs each
 * with the points up to which the player has already received rewards; the shared generic bases do
 * the rest, and the small types below tie them to this data.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.WorldBoss;

/// <summary>What the points of a hunter bring. They are fetched on the boss's own screen.</summary>
public sealed class WorldBossPtRewardDialog : DialogBase
{
    public void Initialize(string worldBossCode) =>
        _scrollView.FillAsLadder(
            MasterVO
                .Instance.world_boss_reward_masters.Where(row => row.world_boss_code == worldBossCode)
                .Select(static row => new WorldBossPtRewardListItemData(row, App.core.playerVO.world_boss_last_received_point))
        );

    [Bound]
    private WorldBossPtRewardScrollView _scrollView = null!;
}

/// <summary>
/// Turns a boss's reward into the shared row form. The received points are fixed when the row is
/// made, so a later fetch shows only after the list is filled again.
/// </summary>
public sealed class WorldBossPtRewardListItemData(WorldBossRewardMasterVO reward, int received)
    : PointRewardListItemData(
        reward.total_point,
        reward.repeat_point,
        reward.worldBossRewardItemMasterVOs.Select(static item => (item.item_code, item.amount)),
        received
    );

public sealed class WorldBossPtRewardListItem : PointRewardListItem<WorldBossPtRewardListItemData>;

public sealed class WorldBossPtRewardScrollView : PointRewardScrollView<WorldBossPtRewardListItemData>;
