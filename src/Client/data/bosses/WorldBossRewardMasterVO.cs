namespace Orvane.VO;

public class WorldBossRewardMasterVO
{
    public string code;
    public string world_boss_code;
    public int total_point;
    public int repeat_point;
}
