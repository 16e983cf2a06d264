namespace Orvane.VO;

/// <summary>What a level gives a unit: all of it, not the step from the level before.</summary>
public class UnitLevelAttributeMasterVO : StatusVO
{
    public int id;
    public string group_code;
    public int level;
    public int power;
}
