namespace Orvane.VO;

public class BattlePassMasterVO : TerminableVO
{
    public string code;
    public int kind;
    public string payment_shop_code;
    public string exchange_code;
    public int required_exp;
    public string exp_item_code;
    public string name;
    public string premium_name;

    public static BattlePassMasterVO? CurrentBattlePassMaster(int kind) => throw new NotImplementedException();
}
