using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Players;

/// <summary>What experience makes of a player.</summary>
public static class Ranks
{
    public static JObject Row(int rank, MasterRows masters) => masters.All("player_rank_masters").Last(row => row.Number("rank") <= rank);

    /// <summary>The highest rank whose experience is reached.</summary>
    public static int Reached(int experience, MasterRows masters) =>
        masters.All("player_rank_masters").Last(row => row.Number("total_required_exp") <= experience).Number("rank");

    public static void Earn(Player player, int experience, MasterRows masters)
    {
        var highest = masters.All("player_rank_masters")[^1].Number("total_required_exp");
        player.RankExp = (int)Math.Min((long)player.RankExp + experience, highest);
        player.Rank = Math.Max(player.Rank, Reached(player.RankExp, masters));
    }
}
