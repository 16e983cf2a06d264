/*
 * Adds the time attack ranking's id to the shared member fields.
 */
namespace Orvane.VO;

public class TimeAttackRankingMemberVO : RaidRankingMemberVO
{
    public int time_attack_ranking_id;
}
