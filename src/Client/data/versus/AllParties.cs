namespace Orvane.VO;

/// <summary>A unit in one slot of one of a rival's parties.</summary>
public class AllParties
{
    public int unit_id;
    public int unit_index;
    public int party_index;
    public string unit_code = "";
}
