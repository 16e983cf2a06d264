namespace Orvane.VO;

public class TowerChestVO
{
    public int id;
    public string code;
    public string tower_chest_group_code;
    public string dropped_at;
    public int sealed_seconds;
    public List<TowerChestItemVo> items;
    public List<TowerChestItemVo> sorted_items;

    public bool CanReceive => throw new NotImplementedException();
}
