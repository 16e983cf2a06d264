namespace Orvane.VO;

public class PvpMasterVO : TerminableVO
{
    public string code;
    public string event_section_code;
    public string image_name;
    public int limit_cost;
    public string hight_win_reward_code;
    public string hight_lose_reward_code;
    public string middle_win_reward_code;
    public string middle_lose_reward_code;
    public string low_win_reward_code;
    public string low_lose_reward_code;
    public string defense_reward_code;
}
