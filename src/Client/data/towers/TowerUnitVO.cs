namespace Orvane.VO;

public class TowerUnitVO
{
    public int id;
    public int unit_id;
    public int hp;
    public int mp;
    public int real_hp;
    public int real_mp;
}
