using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Units;

namespace LocalServer.Players;

/// <summary>What experience makes of a player.</summary>
public static class Ranks
{
    /// <summary>The row of a rank; that of the highest for whoever stands above it.</summary>
    public static Row Row(int rank, MasterRows masters) =>
        masters.With("player_rank_masters", "rank", rank).FirstOrDefault() ?? masters.All("player_rank_masters")[^1];

    /// <summary>The highest rank whose experience is reached.</summary>
    public static int Reached(int experience, MasterRows masters) =>
        masters.All("player_rank_masters").Last(row => row.Number("total_required_exp") <= experience).Number("rank");

    /// <summary>
    /// A newer game may ask for more or less experience: nobody loses the rank that he had, and whoever has enough for a higher one has that.
    /// </summary>
    public static void Keep(Call call) =>
        Earn(call, Math.Max(0, Row(call.Player.Rank, call.Masters).Number("total_required_exp") - call.Player.RankExp));

    /// <summary>With a higher rank all his fighters may rise, too, and others write to him.</summary>
    public static void Earn(Call call, int experience)
    {
        var (player, masters) = (call.Player, call.Masters);
        var before = player.Rank;
        var highest = masters.All("player_rank_masters")[^1].Number("total_required_exp");
        player.RankExp = (int)Math.Min((long)player.RankExp + experience, highest);
        player.Rank = Math.Max(player.Rank, Reached(player.RankExp, masters));
        if (player.Rank == before)
            return;
        foreach (var unit in call.Records.Of<Unit>(player.Id))
            Growth.FollowRank(unit, player.Rank, masters);
        PresentBox.Send(call, letter => letter.Number("rank") > before && letter.Number("rank") <= player.Rank);
        call.World.Life.Congratulate(call);
    }
}
