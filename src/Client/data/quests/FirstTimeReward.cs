namespace Orvane.VO;

public class FirstTimeReward
{
    public string reward_code;
    public int reward_kind;
    public int reward_amount;
}
