namespace Orvane.VO;

public class FirstTimeReward
{
    /// <summary>An item or a fighter, by <see cref="reward_kind"/>.</summary>
    public string reward_code;

    /// <summary>A <see cref="QuestMasterVO.REWARD_KIND"/>.</summary>
    public int reward_kind;
    public int reward_amount;
}
