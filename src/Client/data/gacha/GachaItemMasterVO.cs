namespace Orvane.VO;

public class GachaItemMasterVO
{
    public string gacha_code;
    public string item_code;
    public int quantity;
    public int special_up;
    public int weight;
    public bool pickup;
    public int avatar_code;
}
