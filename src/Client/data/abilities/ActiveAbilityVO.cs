namespace Orvane.VO;

public class ActiveAbilityVO
{
    public string active_ability_code;
    public string special_ability_code;
    public int exp;
    public bool active;
    public int position;
    public int left_msec;
    public int real_time_max_recast;
}
