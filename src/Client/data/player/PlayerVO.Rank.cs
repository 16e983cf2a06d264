using Orvane.Core;

namespace Orvane.VO;

public partial class PlayerVO
{
    /// <summary>Experience within the player's rank.</summary>
    public int current_rank_exp => ExpWithin(rank);

    /// <summary>Experience within the rank that the player is about to reach.</summary>
    public int will_rank_exp => ExpWithin(GetWillRank());

    /// <summary>After a battle its result knows more than the player's record.</summary>
    public int GetPlayerExp() => Math.Max(App.core.currentBattleVO?.battleResultVO?.rank_exp ?? 0, rank_exp);

    /// <summary>The rank that the experience reaches; above <see cref="PlayerVOBase.rank"/> until the rank-up has been shown.</summary>
    public int GetWillRank()
    {
        var exp = GetPlayerExp();
        return MasterVO.Instance.player_rank_masters.FindLast(row => row.total_required_exp <= exp)!.rank;
    }

    private int ExpWithin(int rank) =>
        rank > PlayerRankMasterVO.MaximumRank ? 0 : GetPlayerExp() - PlayerRankMasterVO.RequiredRankExpFor(rank);
}
