namespace Orvane.VO;

public class RewardMasterVO
{
    public int id;
    public string code;
    public string item1_code;
    public int item1_amount;
    public string item2_code;
    public int item2_amount;
    public string item3_code;
    public int item3_amount;
    public string item4_code;
    public int item4_amount;
    public string item5_code;
    public int item5_amount;

    public List<DropItem> dropItems => throw new NotImplementedException();
}
