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

    public ActiveAbilityMasterVO? master => throw new NotImplementedException();

    public int level => throw new NotImplementedException();

    public int MaxLevel => throw new NotImplementedException();

    public bool GetIsMaxLevel => throw new NotImplementedException();

    public void UpdateCode(string code) => throw new NotImplementedException();

    public void UpdateLeftMSecToMax(int passive_recast_ratio) => throw new NotImplementedException();

    public bool IsMaxLevel(int addExp) => throw new NotImplementedException();
}
