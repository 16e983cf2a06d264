/*
 * Counts the battles won out of a total, for one side.
 */
namespace Orvane.VO;

public class GuardianBattleResultVO
{
    public int won;
    public int total;
}
