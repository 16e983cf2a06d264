namespace Orvane.VO;

/// <summary>What one level gives on one track.</summary>
public class BattlePassRewardMasterVO
{
    public string battle_pass_code;
    public int level;

    /// <summary>On the track that is sold.</summary>
    public bool is_payment;
    public bool is_recommend;
    public List<BattlePassRewardItemMasterVO> items;
}
