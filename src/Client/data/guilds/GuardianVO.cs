namespace Orvane.VO;

public class GuardianVO
{
    public PlayerVO owner_info;
    public int max_hp;
    public int real_hp;
    public string expired_at;
    public List<int> battled_unit_ids;
    public DateTime expireAtAsDate;
}
