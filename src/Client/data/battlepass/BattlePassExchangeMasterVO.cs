namespace Orvane.VO;

public class BattlePassExchangeMasterVO
{
    public string code;
    public string currency_item_code;
    public int price;
    public string exp_item_code;
    public int exp_quantity;
}
