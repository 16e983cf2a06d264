namespace Orvane.VO;

public class AreaVO
{
    public string area_code;
    public int reward_received_count;

    public AreaMasterVO master => throw new NotImplementedException();

    public bool CanReceiveReward => throw new NotImplementedException();
}
