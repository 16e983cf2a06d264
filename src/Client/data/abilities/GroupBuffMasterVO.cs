namespace Orvane.VO;

public class GroupBuffMasterVO
{
    public string code;
    public int kind;
    public int required_group_kind;
    public string description;

    public enum KIND
    {
        NORMAL = 1,
        ULTRA = 2,
    }
}
