namespace Orvane.VO;

public class MissionConditionMasterVO
{
    public string code;
    public int kind;
    public int unit_group;
    public int value;
}
