namespace Orvane.VO;

public class DropItem
{
    public string item_code;
    public int drop_type;
    public int drop_num;
    public int drop_ratio;
}
