namespace Orvane.VO;

public class EnhancementAttributeMasterVO : StatusVO
{
    public string group_code;
    public int level;
    public int power;
}
