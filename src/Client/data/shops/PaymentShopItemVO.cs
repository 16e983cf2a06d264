namespace Orvane.VO;

public class PaymentShopItemVO
{
    public string item_code;
    public int num;
    public int kind;
}
