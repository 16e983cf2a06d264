namespace Orvane.VO;

public class AllParties
{
    public int unit_id;
    public int unit_index;
    public int party_index;
    public string unit_code;
}
