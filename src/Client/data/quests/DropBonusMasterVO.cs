namespace Orvane.VO;

public class DropBonusMasterVO : TerminableVO
{
    public string code;
}
