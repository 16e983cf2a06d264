namespace Orvane.VO;

/// <summary>How a player has fared in attack and in defence.</summary>
public class GuardianBattleResultsVO
{
    public GuardianBattleResultVO offense = new();
    public GuardianBattleResultVO defense = new();
}
