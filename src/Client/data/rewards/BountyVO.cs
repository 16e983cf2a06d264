namespace Orvane.VO;

public class BountyVO
{
    public int id;
    public string bounty_code;
    public int status;
    public int first_count;
    public int second_count;
    public int third_count;

    public BountyMasterVO master => throw new NotImplementedException();
}
