namespace Orvane.VO;

/// <summary>What a unit must be given to reach a grade.</summary>
public class UnitGradePresentMasterVO
{
    public int id;
    public string code;
    public string unit_code;
    public int level;
    public List<UnitGradePresentItemMasterVO> required_item_masters;
}
