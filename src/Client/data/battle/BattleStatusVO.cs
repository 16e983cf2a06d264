namespace Orvane.VO;

public class BattleStatusVO
{
    public int status;
}
