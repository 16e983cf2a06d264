using Orvane.Extensions;
using Rules.Formulas;

namespace Orvane.VO;

/// <summary>How far the player has come with a pass.</summary>
public class BattlePassVO
{
    public string player_id;
    public string battle_pass_code;
    public int level;
    public int exp;

    /// <summary>Above 0 once the second track is bought.</summary>
    public int payment_log_id;
    public string created_at;
    public string updated_at;
    public List<BattlePassReceivedRewardVO> received_rewards;

    public DateTime createdAt => created_at.ToDateTime(default);

    public DateTime updatedAt => updated_at.ToDateTime(default);

    public BattlePassMasterVO master => MasterVO.Instance.battle_pass_masters.First(row => row.code == battle_pass_code);

    public bool havePremiumPass => payment_log_id > 0;

    /// <summary>Assigning it moves the level along.</summary>
    public int EditableExp
    {
        get => exp;
        set
        {
            exp = value;
            UpdateLv();
        }
    }

    /// <summary>How many items of the levels reached wait for the player.</summary>
    public int unrecivedRewardsNum => UnreceivedOn(payment: false) + (havePremiumPass ? UnreceivedOn(payment: true) : 0);

    public void UpdateLv() => level = BattlePassLevel.Of(exp, master.required_exp);

    private int UnreceivedOn(bool payment)
    {
        var received = (received_rewards ?? []).Where(row => row.is_payment == payment).Select(row => row.level).ToHashSet();
        var rewards = MasterVO.Instance.battle_pass_reward_masters.FindAll(row =>
            row.battle_pass_code == battle_pass_code && row.is_payment == payment
        );
        return Enumerable
            .Range(1, Math.Max(0, level))
            .Where(reached => !received.Contains(reached))
            // Experience goes on counting above the last level that gives something.
            .Sum(reached => rewards.Find(row => row.level == reached)?.items.Count ?? 0);
    }
}
