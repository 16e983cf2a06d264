namespace Orvane.VO;

public class MageBattleRankingsResultVO
{
    public MageBattleRankingResultVO weekly;
    public MageBattleRankingResultVO monthly;
}
