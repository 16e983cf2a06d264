using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>The packs that are offered for some days after the player has reached a rank.</summary>
public class RankUpGroupVO
{
    public int id;
    public int player_id;
    public int achieved_rank;
    public string created_at;
    public List<RankUpPaymentVO> payments = [];

    /// <summary>How many days the offer lasts.</summary>
    public int payable_day;

    public bool IsAllPurchased => payments.TrueForAll(payment => payment.payment_log_id > 0);

    public DateTime createdAt => created_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);

    public DateTime endAt => createdAt.AddDays(payable_day);

    /// <summary>Under this name the settings keep what the player has seen of the offer.</summary>
    public string savingCode => "RankUpPack" + achieved_rank;
}
