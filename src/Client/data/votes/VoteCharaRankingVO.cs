/*
 * Plain data: the rank and total that one vote_code has within an event.
 */
namespace Orvane.VO;

public class VoteCharaRankingVO
{
    public string vote_code;
    public int total_amount;
    public string event_code;
    public int vote_rank;
}
