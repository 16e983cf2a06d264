namespace Orvane.VO;

public class BattleRewardItemVO
{
    public int kind;
    public RewardItemVO reward_item;
}
