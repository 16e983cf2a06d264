/*
 * Records one sale on the market: what was sold, for how much, by whom, to whom and when.
 */
namespace Orvane.VO;

public class MarketLogVO
{
    public string item_code;
    public int count;
    public int price;
    public string seller_name;
    public string buyer_name;
    public string sold_at;
}
