namespace Orvane.VO;

public class PlayerRankMasterVO
{
    public int rank;

    /// <summary>Counted from the first rank on.</summary>
    public int total_required_exp;

    public int max_ap;
    public int max_unit_cost;

    public static int MaximumRank => MasterVO.Instance.player_rank_masters.Max(row => row.rank);

    public static int RequiredRankExpFor(int rank) =>
        MasterVO.Instance.PlayerRankMasterDic.GetValueOrDefault(rank)?.total_required_exp ?? 0;

    /// <summary>What it takes to rise from this rank; 0 where there is no higher one.</summary>
    public static int NextRankExp(int rank)
    {
        var ranks = MasterVO.Instance.PlayerRankMasterDic;
        return rank < MaximumRank && ranks.TryGetValue(rank, out var row) && ranks.TryGetValue(rank + 1, out var next)
            ? next.total_required_exp - row.total_required_exp
            : 0;
    }
}
