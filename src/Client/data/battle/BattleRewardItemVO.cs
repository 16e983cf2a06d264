namespace Orvane.VO;

public class BattleRewardItemVO
{
    public int kind;
    public RewardItemVO reward_item;

    public enum KIND
    {
        OWNER = 0,
        MEMBER = 1,
        UNIT_SPECIAL = 2,
        WEAPON_SPECIAL = 3,

        /// <summary>A weapon for which there was no room.</summary>
        OVER_WEAPON = 10,
    }
}
