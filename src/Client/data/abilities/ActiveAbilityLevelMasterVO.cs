/*
 * One row of the experience table for active abilities, looked up by level.
 */
namespace Orvane.VO;

public class ActiveAbilityLevelMasterVO
{
    public int level;
    public int required_exp;
}
