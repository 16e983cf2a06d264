using Orvane.VO;

namespace Orvane.Core;

// The battle that is being fought.
public partial class AppCore
{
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

    /// <summary>With whom the player himself fights; nothing without a battle.</summary>
    public BattlePartyVO? playerBattlePartyVO => currentBattleVO?.GetBattlePartyVO(playerVO.id);

    /// <summary>The record of whichever battle is on the screen, or was last; null without one.</summary>
    public partial BattleVO? foughtBattleVO { get; }

    /// <summary>It has been fought to its end, and its scene is still there.</summary>
    public partial bool isBattleFinished { get; }

    /// <summary>A fighter's skills have changed: whoever shows them takes them anew.</summary>
    public partial void ReloadSkillIcons(int battleIndex);

    /// <summary>Nobody takes the engine's messages any more.</summary>
    public partial void LeaveBattle();
}
