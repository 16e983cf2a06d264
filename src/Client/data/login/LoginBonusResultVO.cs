/*
 * Carries the same kinds of login bonus and score attack results as LoginResultVO, in a record of
 * their own.
 */
namespace Orvane.VO;

public class LoginBonusResultVO
{
    public List<LoginBonusVO> login_bonuses;
    public ScoreAttackLoginRsultVO score_attack_login_result;
}
