namespace Orvane.VO;

public class UnitLevelAttributeMasterVO : StatusVO
{
    public int id;
    public string group_code;
    public int level;
    public int power;
}
