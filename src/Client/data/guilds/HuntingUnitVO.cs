namespace Orvane.VO;

public class HuntingUnitVO
{
    public int id;
    public int unit_id;
    public int player_id;
}
