namespace Orvane.VO;

public class UnitTradeMasterVO : TerminableVO
{
    public string code;
    public string unit_code;
    public string first_trade_item_code;
    public int first_trade_item_num;
    public string default_trade_item_code;
    public int default_trade_item_num;
    public int max_trade_num;
    public string icon_name;
    public string banner_name;
    public string profile_name;

    public static List<UnitTradeMasterVO> Availables => throw new NotImplementedException();
}
