namespace Orvane.VO;

public class EnhancementGradeMasterVO
{
    public int level;
    public int max_weapon_count;
    public int grade;

    public static int GetSoulGauge(int enhanceLevel) => throw new NotImplementedException();

    public static int GetMaxSoulGauge(int enhanceLevel) => throw new NotImplementedException();
}
