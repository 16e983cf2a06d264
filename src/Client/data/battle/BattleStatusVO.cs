using Rules.Protocol;

namespace Orvane.VO;

/// <summary>Whether the server still runs the battle from which the player was away.</summary>
public class BattleStatusVO
{
    public int status;

    public const int NONE = (int)BattleStatus.None;
    public const int BATTLING = (int)BattleStatus.Fought;
    public const int FINISHED = (int)BattleStatus.Finished;
}
