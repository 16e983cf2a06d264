using Rules.Formulas;

namespace Orvane.VO;

public class PvpRewardMasterVO
{
    public string code;
    public string pvp_code;
    public int total_point;

    /// <summary>Above 0 for the reward that repeats after the last.</summary>
    public int repeat_point;
    public List<PvpRewardItemMasterVO> items;

    public PvpMasterVO? pvp_master => MasterVO.Instance.PvpMasterDic.Find(pvp_code);

    /// <summary>The reward that the player can earn next.</summary>
    public static PvpRewardMasterVO? GetNextRewardMaster(string pvpCode, int lastReceivePoint) =>
        PointReward.Next(
            MasterVO.Instance.pvp_reward_masters.Where(row => row.pvp_code == pvpCode),
            row => row.total_point,
            row => row.repeat_point,
            lastReceivePoint
        );
}
