using Orvane.Core;

namespace Orvane.VO;

public partial class PlayerVO
{
    public BattlePassVO? CurrentBattlePass(int kind) =>
        BattlePassMasterVO.CurrentBattlePassMaster(kind) is { } current
            ? battle_passes.Find(pass => pass.battle_pass_code == current.code)
            : null;

    /// <summary>Adds experience to all battle passes that run, up to their last levels.</summary>
    public void FillBattlePasses(int exp)
    {
        foreach (var pass in battle_passes.Where(static pass => pass.master.IsAvailable()))
            pass.EditableExp = Math.Min(pass.exp + exp, pass.master.MaxLv * pass.master.required_exp);
        // Home's badge counts what waits at the levels reached.
        UpdateBattlePassBadgeFlag = true;
    }

    public List<RankUpGroupVO> AvailableRankUpGroups
    {
        get
        {
            var now = App.Now;
            return rank_up_groups.FindAll(group => !group.IsAllPurchased && group.createdAt <= now && now <= group.endAt);
        }
    }

    public int totalPayablePayments => AvailableRankUpGroups.Sum(group => group.payments.Count(payment => !payment.IsPurchased));
}
