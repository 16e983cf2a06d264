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

    public ItemVO() { }

    public ItemVO(string itemCode, int num)
    {
        item_code = itemCode;
        this.num = num;
    }

    public ItemMasterVO master => throw new NotImplementedException();

    public DateTime createdAt => throw new NotImplementedException();
}
