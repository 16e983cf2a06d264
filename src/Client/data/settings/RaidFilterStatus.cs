namespace Orvane.Core;

/// <summary>Which open rooms the player wants to hear of, by the enemy's name and by difficulty. Empty: all.</summary>
public partial class RaidFilterStatus : SavableSingleton<RaidFilterStatus>, IPlayersOwn
{
    public Dictionary<string, bool> raidBattleFilter = [];
    public Dictionary<string, bool> raidDifficultFilter = [];
}
