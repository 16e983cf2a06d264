namespace Orvane.VO;

public class GuardianBattleLogVO
{
    public PlayerVO offense;
    public int offense_point;
    public PlayerVO defense;
    public int defense_point;
    public int winner;
    public string created_at;
}
