namespace Orvane.VO;

public class MarketItemVO
{
    public int id;
    public string item_code;
    public int count;
    public int price;
    public string seller_name;
    public DateTime display_at;
}
