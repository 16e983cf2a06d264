using Orvane.VO;

namespace Orvane.Core;

public partial class AppCore
{
    /// <summary>Finds out anew whether the list of open rooms holds one that the player may see.</summary>
    public void UpdateExistenceMatchingList() => isExistenceMatchingList.Value = currentMatchingList.Any(IsVisible);

    private bool IsVisible(MatchingVO room) =>
        (string.IsNullOrEmpty(room.clan_code) || room.clan_code == playerVO.clan_code) && IsWanted(room);

    private static bool IsWanted(MatchingVO room)
    {
        var filter = RaidFilterStatus.Instance;
        return (filter.raidBattleFilter.Count == 0 && filter.raidDifficultFilter.Count == 0)
            || (
                filter.raidBattleFilter.GetValueOrDefault(room.enemyUnitMasterVO.name)
                && filter.raidDifficultFilter.GetValueOrDefault(room.difficulty.ToString())
            );
    }
}
