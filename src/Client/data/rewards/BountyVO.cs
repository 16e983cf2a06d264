using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A bounty that the player has taken on.</summary>
public class BountyVO
{
    public int id;
    public string bounty_code;
    public int status;
    public int first_count;
    public int second_count;
    public int third_count;

    public enum STATUS
    {
        ORDERED = (int)BountyStatus.Ordered,
        ACHIEVED = (int)BountyStatus.Achieved,
        COMPLETED = (int)BountyStatus.Completed,
        EXPIRED = (int)BountyStatus.Expired,
    }

    public BountyMasterVO master => field ??= MasterVO.Instance.BountyMasterDic[bounty_code];

    /// <summary>How far the player is with each of the three targets.</summary>
    public List<int> counts => field ??= [first_count, second_count, third_count];
}
