namespace Orvane.VO;

public class BattleReportVO
{
    public List<PlayerVOBase> players;
}
