namespace Orvane.VO;

/// <summary>How far a special score attack raises the copies of units that stand lower.</summary>
public class RaisingStatusMasterVO
{
    public string code;
    public int level;
    public int enhancement_level;
    public int grade;
    public int ability_level;
}
