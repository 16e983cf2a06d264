namespace Orvane.VO;

/// <summary>A unit that stands behind another one.</summary>
public class SupportUnitVO
{
    public int supporter_id;
    public string unit_code;
    public int supporter_power;
    public int supporter_cost;

    public SupportUnitVO() { }

    public SupportUnitVO(int supporterId) => supporter_id = supporterId;

    /// <summary>Null when it is another player's.</summary>
    public UnitVO? UnitVO => VO.UnitVO.FindBy(supporter_id);
}
