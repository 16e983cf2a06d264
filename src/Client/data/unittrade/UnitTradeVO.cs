namespace Orvane.VO;

/// <summary>How often the player has taken one offer.</summary>
public class UnitTradeVO
{
    public string unit_trade_code;
    public int trade_count;

    public UnitTradeMasterVO? master => MasterVO.Instance.UnitTradeMasterDic.Find(unit_trade_code);
}
