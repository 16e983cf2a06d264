/*
 * Ties points gained against a world boss to the items they earn. The next reward is chosen by
 * PointReward.Next, which gets the rows of one boss, their total and repeat points, and the points
 * up to which the player has already received.
 */
using Rules.Formulas;

namespace Orvane.VO;

public class WorldBossRewardMasterVO
{
    public string code;
    public string world_boss_code;
    public int total_point;

    /// <summary>Above 0 for the reward that repeats after the last.</summary>
    public int repeat_point;

    private List<WorldBossRewardItemMasterVO>? x_worldBossRewardItemMasterVOs;

    /// <summary>
    /// Gathered once, so rows that join the store later are not in it.
    /// </summary>
    public List<WorldBossRewardItemMasterVO> worldBossRewardItemMasterVOs =>
        x_worldBossRewardItemMasterVOs ??= MasterVO.Instance.world_boss_reward_item_masters.FindAll(row =>
            row.world_boss_reward_code == code
        );

    /// <summary>The reward that the player can earn next.</summary>
    public static WorldBossRewardMasterVO? GetNextWorldBossRewardMaster(string worldBossCode, int lastReceivePoint) =>
        PointReward.Next(
            MasterVO.Instance.world_boss_reward_masters.Where(row => row.world_boss_code == worldBossCode),
            row => row.total_point,
            row => row.repeat_point,
            lastReceivePoint
        );
}
