namespace Orvane.VO;

/// <summary>A goal that the player's alliance reached with this battle.</summary>
public class ClanAchievement
{
    public int clan_buff_ratio;
    public AchievementVO achievement;
    public List<RewardItemVO> reward_items;
}
