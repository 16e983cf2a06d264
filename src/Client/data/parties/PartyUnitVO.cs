namespace Orvane.VO;

public class PartyUnitVO
{
    public int unit_id;
    public string unit_code;
    public int unit_index;
    public List<SupportUnitVO> support_units;
    public UnitVO guestUnitVO;
}
