namespace Orvane.VO;

public class UnitSpecialLevelMasterVO
{
    public string code;
    public string unit_code;
    public List<UnitSpecialLevelItemMasterVO> required_item_masters;
}
