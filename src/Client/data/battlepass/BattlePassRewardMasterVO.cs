namespace Orvane.VO;

public class BattlePassRewardMasterVO
{
    public string battle_pass_code;
    public int level;
    public bool is_payment;
    public bool is_recommend;
    public List<BattlePassRewardItemMasterVO> items;
}
