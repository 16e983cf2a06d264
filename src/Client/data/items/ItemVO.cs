namespace Orvane.VO;

public class ItemVO
{
    public int id;
    public string item_code;
    public int num;
    public bool isBonusDrop;
    public int dropKind;
    public string created_at;
    public string updated_at;
}
