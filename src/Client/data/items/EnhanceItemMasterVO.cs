namespace Orvane.VO;

public class EnhanceItemMasterVO
{
    public string item_code;
    public int quantity;
    public List<string> area_codes;
    public List<string> raid_codes;
}
