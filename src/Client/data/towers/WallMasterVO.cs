namespace Orvane.VO;

public class WallMasterVO
{
    public int hp;
    public int kind;
    public int required_power;
}
