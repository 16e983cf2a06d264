namespace Orvane.VO;

public class TowerGroupMasterVO
{
    public string tower_code;
    public List<int> groups;
    public int day;
}
