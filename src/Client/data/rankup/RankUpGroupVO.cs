namespace Orvane.VO;

public class RankUpGroupVO
{
    public int id;
    public int player_id;
    public int achieved_rank;
    public string created_at;
    public List<RankUpPaymentVO> payments;
    public int payable_day;

    public bool IsAllPurchased => throw new NotImplementedException();

    public DateTime createdAt => throw new NotImplementedException();

    public DateTime endAt => throw new NotImplementedException();
}
