namespace Orvane.Core;

public partial class AppCore
{
    /// <summary>Finds out anew whether the list of open rooms holds one that the player may see.</summary>
    public void UpdateExistenceMatchingList() =>
        isExistenceMatchingList.Value = currentMatchingList.Any(room =>
            string.IsNullOrEmpty(room.clan_code) || room.clan_code == playerVO.clan_code
        );
}
