namespace Orvane.VO;

public class EnhancementGradeMasterVO
{
    public int level;
    public int max_weapon_count;
    public int grade;
}
