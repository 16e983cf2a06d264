namespace Orvane.VO;

public class PlayerRankMasterVO
{
    public int rank;
    public int total_required_exp;
    public int max_ap;
    public int max_unit_cost;
}
