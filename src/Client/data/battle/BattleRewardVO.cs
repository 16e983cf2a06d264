/*
 * Carries a battle's money, experience and item rewards; its lists are null until assigned.
 */
namespace Orvane.VO;

public class BattleRewardVO
{
    public int money;
    public int exp;
    public List<BattleRewardItemVO> battleRewardItemVOs;
    public List<BattleRewardItemVO> winRewardItemVOs;
    public List<BattleRewardItemVO> loseRewardItemVOs;
    public List<List<RewardItemVO>> eventrewardItemVOs;
}
