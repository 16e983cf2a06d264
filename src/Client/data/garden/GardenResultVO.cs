namespace Orvane.VO;

public class GardenResultVO
{
    public int ap;
    public List<GardenVO> gardens;
    public AchievementVO next_challenge_achievement;
    public int hunting_status;
}
