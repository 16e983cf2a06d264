using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>One thing for sale in the offer that a new rank brings.</summary>
public class RankUpPaymentVO
{
    public string image_name;
    public string name;
    public string price;

    /// <summary>What the price is paid in.</summary>
    public string currency_item_code = ItemMasterVO.POWER_ITEM_CODE;
    public int rank_up_group_id;
    public string payment_shop_code;
    public int payment_log_id;
    public string created_at;

    public DateTime createdAt => created_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);

    public bool IsPurchased => payment_log_id > 0;
}
