using LocalServer.Guilds;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Players;

/// <summary>A player as clients read him.</summary>
public static class Profile
{
    /// <summary>What anyone may know of him.</summary>
    public static object Public(Player player) =>
        new
        {
            player.Id,
            player.Name,
            player.DisplayId,
            player.Rank,
            player.FavoriteUnitCode,
            player.HomeUnitCode,
            player.Group,
            player.TitleCode,
            player.ScoreAttackCrownKind,
            GuildName = player.GuildName.Length > 0 ? player.GuildName : GuildBook.Nowhere,
            player.LastLoginAt,
            player.LastAccessedAt,
            player.CreatedAt,
        };

    /// <summary>All that his own client knows of him.</summary>
    public static Fields Own(Call call)
    {
        var own = Subject.Gather(call.Player, subject => subject.OfPlayer(call));
        own["badge"] = Subject.Gather(new { }, subject => subject.Badges(call));
        return own;
    }
}
