namespace Orvane.VO;

public class UnitGradeRewardItemMasterVO
{
    public string item_code;
    public int amount;
}
