namespace Orvane.VO;

public class PvpRewardMasterVO
{
    public string code;
    public string pvp_code;
    public int total_point;
    public int repeat_point;
    public List<PvpRewardItemMasterVO> items;
}
