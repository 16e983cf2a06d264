namespace Orvane.VO;

public class RankUpPaymentVO
{
    public string image_name;
    public string name;
    public string price;
    public int rank_up_group_id;
    public string payment_shop_code;
    public int payment_log_id;
    public string created_at;

    public bool IsPurchased => throw new NotImplementedException();
}
