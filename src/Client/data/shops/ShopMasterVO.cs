namespace Orvane.VO;

public class ShopMasterVO : TerminableVO
{
    public string code;
    public string name;
    public string currency_item_code;
    public int kind;
    public string event_code;
    public string icon_name;
    public string owner_code;
    public string welcome_message;
    public string buy_message;
    public string description;
    public int position;
}
