namespace Orvane.VO;

/// <summary>What experience for the pass costs.</summary>
public class BattlePassExchangeMasterVO
{
    public string code;
    public string currency_item_code;
    public int price;
    public string exp_item_code;
    public int exp_quantity;
}
