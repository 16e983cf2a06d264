using System.Text.Json.Nodes;
using LocalServer.Requests;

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
            player.GuildName,
            player.LastLoginAt,
            player.LastAccessedAt,
            player.CreatedAt,
        };

    /// <summary>All that his own client knows of him.</summary>
    public static JsonObject Own(Call call)
    {
        var own = Subject.Gather(call.Player, subject => subject.OfPlayer(call));
        own["badge"] = Subject.Gather(new { GuildInvitation = 0 }, subject => subject.Badges(call));
        return own;
    }
}
