namespace Orvane.VO;

public class BoxPackItemMasterVO
{
    public string code;
    public string box_code;
    public int weight;
}
