namespace Orvane.VO;

public class SupportUnitVO
{
    public int supporter_id;
    public string unit_code;
    public int supporter_power;
    public int supporter_cost;
}
