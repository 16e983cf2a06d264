namespace Orvane.VO;

public class MiniIconVO
{
    public string id;
    public string name;
    public string image_name;
    public string shop_code;
    public int position;
    public int function;
    public string payment_shop_code;
    public string item_code;
    public string gacha_code;
    public string beginning_at;
    public string end_at;
}
