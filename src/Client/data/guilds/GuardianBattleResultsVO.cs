namespace Orvane.VO;

public class GuardianBattleResultsVO
{
    public GuardianBattleResultVO offense;
    public GuardianBattleResultVO defense;
}
