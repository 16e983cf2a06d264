namespace Orvane.VO;

/// <summary>What a new rank brings the player.</summary>
public class RankUpVO
{
    public int before_rank;
    public int before_unit_cost;
    public int before_ap;
    public int before_max_ap;
    public int before_max_unit_level;
    public int after_rank;
    public int after_unit_cost;
    public int after_max_ap;
    public int after_max_unit_level;
}
