/*
 * Holds the values of one ranking result and computes nothing from them.
 */
namespace Orvane.VO;

public class SpScoreAttackRankingResultVO
{
    public int cost;
    public int score;
    public int rank;
    public bool is_total;
    public string display_unit_code;
    public int sp_crown_kind;
}
