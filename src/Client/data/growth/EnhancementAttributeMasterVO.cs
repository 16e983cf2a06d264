namespace Orvane.VO;

/// <summary>What a soul rank gives a unit: all of it, not the step from the rank before.</summary>
public class EnhancementAttributeMasterVO : StatusVO
{
    public string group_code;
    public int level;
    public int power;
}
