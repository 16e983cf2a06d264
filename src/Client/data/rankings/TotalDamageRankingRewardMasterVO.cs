namespace Orvane.VO;

public class TotalDamageRankingRewardMasterVO
{
    public string code;
    public string quest_code;
    public long total_damage;
    public long repeat_total_damage;
}
