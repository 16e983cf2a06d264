namespace Orvane.VO;

public class UnitTradeVO
{
    public string unit_trade_code;
    public int trade_count;
}
