namespace Orvane.VO;

public class QuestVO
{
    public string quest_code;
    public string reward_received_at;
    public string first_mission_completed_at;
    public string second_mission_completed_at;
    public string third_mission_completed_at;
    public int daily_count;
    public int beginner_bonus_count;

    public bool is_received_reward => throw new NotImplementedException();
}
