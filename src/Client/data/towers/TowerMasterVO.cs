namespace Orvane.VO;

public class TowerMasterVO : TerminableVO
{
    public int kind;
    public string code;
    public string area_code;
    public string npc_code;
    public string name;
    public string message;
    public List<TowerFloorMasterVO> floors;
    public List<TowerGroupMasterVO> groups;
    public List<DropItem> drop_items;
    public bool reset_flg;
    public string required_item_code;
    public int required_item_num;
    public string heal_required_item_code;
    public int heal_required_item_num;

    public bool IsYomotu => throw new NotImplementedException();
}
