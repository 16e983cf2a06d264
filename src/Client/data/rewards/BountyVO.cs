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

    private BountyMasterVO? _master;
    private List<int>? _counts;

    public enum STATUS
    {
        ORDERED = (int)BountyStatus.Ordered,
        ACHIEVED = (int)BountyStatus.Achieved,
        COMPLETED = (int)BountyStatus.Completed,
        EXPIRED = (int)BountyStatus.Expired,
    }

    public BountyMasterVO master => _master ??= MasterVO.Instance.BountyMasterDic[bounty_code];

    /// <summary>How far the player is with each of the three targets.</summary>
    public List<int> counts => _counts ??= [first_count, second_count, third_count];
}
