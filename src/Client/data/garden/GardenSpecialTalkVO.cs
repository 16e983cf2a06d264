namespace Orvane.VO;

public class GardenSpecialTalkVO
{
    public string garden_special_talk_code;
    public string garden_special_talk_reward_code;
    public DateTime play_at;
    public string garden_special_talk_title;
}
