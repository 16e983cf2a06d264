namespace Orvane.VO;

public class ShopHelpMasterVO
{
    public string code;
    public int sort;
    public string item_name;
    public string icon_name;
    public string button_name;
    public int button_function;
    public string description;
    public List<string> item_codes;
}
