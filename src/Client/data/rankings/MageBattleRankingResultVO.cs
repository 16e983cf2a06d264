namespace Orvane.VO;

public class MageBattleRankingResultVO
{
    public RankingVO self_ranking;
    public int corvin;
    public int talvor;
    public int mireth;
    public int quillon;
    public string beginning_at;
}
