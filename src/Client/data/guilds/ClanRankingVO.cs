/*
 * Carries a code with its points and its place in a ranking.
 */
namespace Orvane.VO;

public class ClanRankingVO
{
    public string code;
    public int point;
    public int ranking;
}
