/*
 * Carries plain data with no logic: a cost and a description under a code and a term_code.
 */
namespace Orvane.VO;

public class ScoreAttackRecommendMasterVO
{
    public string code;
    public string term_code;
    public int cost;
    public string description;
}
