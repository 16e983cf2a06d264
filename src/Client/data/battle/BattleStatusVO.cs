namespace Orvane.VO;

/// <summary>Whether the server still runs the battle from which the player was away.</summary>
public class BattleStatusVO
{
    public int status;

    public const int NONE = 0;
    public const int BATTLING = 1;
    public const int FINISHED = 2;
}
