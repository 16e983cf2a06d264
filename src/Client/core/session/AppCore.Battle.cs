using Orvane.Battle;
using Orvane.VO;

namespace Orvane.Core;

// The battle that is being fought.
public partial class AppCore
{
    public SoloBattle? currentSoloBattle;
    public RaidBattle? currentRaidBattle;

    /// <summary>The quest of the raid that goes on without the player since his game has ended in the middle of it; empty without one.</summary>
    public string leftRaid = "";

    /// <summary>The others have fought it to its end: its result waits.</summary>
    public bool leftRaidHasEnded;

    /// <summary>The kind of item that the battle has cost which ended with the player's game; 0 when there is none.</summary>
    public int leftBattleCost;

    /// <summary>Its fighters have had their turn by it.</summary>
    public bool leftBattleRests;

    /// <summary>Where the next scene goes back to, when the battle began at a fighter's or an enemy's page.</summary>
    public string returnUnitCodeFromBattle = "";

    public string returnEnemyCodeFromBattle = "";

    /// <summary>The fighter's page that asked: the one of levels, or the one of souls; without either that of presents.</summary>
    public bool isFromLevelUp,
        isFromEnhance;

    /// <summary>Whoever takes the engine's messages.</summary>
    public BaseBattle? currentBattle => currentBattleVO?.battleType == BattleVO.BattleType.RAID ? currentRaidBattle : currentSoloBattle;
}
