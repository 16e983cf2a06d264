namespace Orvane.VO;

/// <summary>What a player gets for the damage that he has dealt in a quest.</summary>
public class TotalDamageRankingRewardMasterVO
{
    public string code;
    public string quest_code;
    public long total_damage;
    public long repeat_total_damage;

    private List<TotalDamageRankingRewardItemMasterVO>? totalDamageRankingRewardItemMasterVOs;

    public List<TotalDamageRankingRewardItemMasterVO> TotalDamageRankingRewardItemMasterVOs =>
        totalDamageRankingRewardItemMasterVOs is { Count: > 0 } known
            ? known
            : totalDamageRankingRewardItemMasterVOs = MasterVO.Instance.total_damage_ranking_reward_item_masters.FindAll(row =>
                row.total_damage_ranking_reward_code == code
            );
}
