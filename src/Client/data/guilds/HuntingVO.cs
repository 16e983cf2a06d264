namespace Orvane.VO;

public class HuntingVO
{
    public string hunting_code;
    public int status;
    public int item_num;
    public int enemy_hp;
    public int enemy_barrier_hp;
    public List<HuntingMessageVO> messages;
    public List<HuntingUnitVO> units;
    public DateTime next_huntable_at;
}
