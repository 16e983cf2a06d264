namespace Orvane.VO;

public class RaisingStatusMasterVO
{
    public string code;
    public int level;
    public int enhancement_level;
    public int grade;
    public int ability_level;
}
