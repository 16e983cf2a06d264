/*
 * Ties the player's progress in an area to its master row, and tells whether an area reward is due
 * by comparing the rewards received with those that the cleared quests have earned.
 */
using Orvane.Core;
using Rules.Formulas;

namespace Orvane.VO;

/// <summary>An area that the player has reached.</summary>
public class AreaVO
{
    public string area_code;
    public int reward_received_count;

    public AreaMasterVO master => field ??= MasterVO.Instance.AreaMasterDic[area_code];

    /// <summary>
    /// Counted afresh at each reading; a quest whose master is null is left out.
    /// </summary>
    public int clearedSoloQuestNum =>
        App.core.playerVO.quests.Count(quest =>
            quest.is_received_reward
            && quest.master is { } questMaster
            && questMaster.area_code == area_code
            && AreaMasterVO.CountsForRewards(questMaster)
        );

    public bool CanReceiveReward =>
        master.kind != (int)AreaMasterVO.Kinds.Quest
        && reward_received_count < AreaReward.Earned(clearedSoloQuestNum, App.core.gameInfoVO.receive_area_reward_per_quests);
}
