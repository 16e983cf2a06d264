namespace Orvane.VO;

public class BoxItemMasterVO
{
    public string box_pack_item_code;
    public string item_code;
    public int num;
}
