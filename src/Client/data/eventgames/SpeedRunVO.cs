namespace Orvane.VO;

public class SpeedRunVO
{
    public string code;
    public string name;
    public int limit_time;
    public int party_num;
    public int best_time;
    public List<string> enemy_group_codes;
    public int requred_rank;
    public SpeedRunMissionMasterVO current_mission;
    public string beginning_at_str;
    public string end_at_str;
}
