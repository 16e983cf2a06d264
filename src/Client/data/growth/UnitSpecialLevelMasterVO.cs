namespace Orvane.VO;

/// <summary>What a unit needs to raise its special skill.</summary>
public class UnitSpecialLevelMasterVO
{
    public string code;
    public string unit_code;
    public List<UnitSpecialLevelItemMasterVO> required_item_masters;
}
