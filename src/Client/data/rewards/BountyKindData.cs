namespace Orvane.VO;

public class BountyKindData
{
    public string code;
    public int count;
}
