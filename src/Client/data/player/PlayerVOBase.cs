namespace Orvane.VO;

public class PlayerVOBase : BaseVO
{
    public string name;
    public string display_id;
    public int rank;
    public string last_accessed_at;
    public string last_login_at;
    public int guild_id;
    public string guild_name;
    public string favorite_unit_code;
    public string home_unit_code;
    public int group;
    public string clan_code;
    public int clan_point;
    public int clan_contribution_point;
    public int world_boss_reward_point;
    public bool inspected;
    public bool ready;
    public bool ghost;
    public string title_code;
    public int age_yaer;
    public int age_months;
    public bool chat_ban_flg;
    public string created_at;
    public int score_attack_crown_kind;
    public string team_code;
    public DateTime lastLoginAtAsDate;

    public PlayerRankMasterVO? master => throw new NotImplementedException();

    public DateTime last_login_at_date_time => throw new NotImplementedException();

    public bool belongToClan => throw new NotImplementedException();

    public virtual int max_unit_cost => throw new NotImplementedException();
}
