namespace Orvane.VO;

public class WorldBossMasterVO : TerminableVO
{
    public string code;
    public string required_item_code;
    public string area_code;
    public string total_ranking_category_code;
    public string highest_ranking_category_code;
    public string bonus_unit_code;
    public int bonus_point_rate;
    public int daily_attackable_count;
}
