namespace Orvane.VO;

/// <summary>One target of a bounty, and how many of it.</summary>
public class BountyKindData(string kindCode, int kindCount)
{
    public string code = kindCode;
    public int count = kindCount;
}
