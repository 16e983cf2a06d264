namespace Orvane.VO;

public class UnitGradePresentItemMasterVO
{
    public string item_code;
    public int quantity;
}
