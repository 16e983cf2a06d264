/*
 * Lists what the player can go to the guild, clan, world boss and mage war places for, each
 * request with the pattern of control names that leads to it. The guild's errands are split by
 * membership: founding and joining need a player without a guild, searching for guilds suits both,
 * and the rest need a member.
 */
using Orvane.Core;

namespace Client.Tests.ways.players;

internal static partial class Errands
{
    /// <summary>Alliances and who is in them, and what is won together.</summary>
    private static Errand[] Alliance =>
        [
            new("POST guilds", Place.Guild, "", "CreateGuild|GuildIcon|SearchGuildButton", IsAlone),
            new("GET guilds/search", Place.Guild, "", "SearchGuild|OtherGuild"),
            new("POST guilds/{}/join", Place.Guild, "", "SearchGuildButton|GuildListItem|Join|Yes", IsAlone),
            new("POST guilds/{}/quit", Place.Guild, "", "Quit|Yes", IsMember),
            new("GET guilds/search_players", Place.Guild, "", "SearchPlayer", IsMember),
            new("POST guilds/{}/invite", Place.Guild, "", "SearchPlayer|Yes", IsMember),
            new("POST guilds/{}/message", Place.Guild, "", "StartInput", IsMember),
            new("POST guilds/{}/policy", Place.Guild, "", "Policy", IsMember),
            new("POST guilds/{}/icon", Place.Guild, "", "GuildIcon", IsMember),
            new("POST guilds/{}/authorize", Place.Guild, "", "Authorize|Yes", IsMember),
            new("POST guilds/{}/kick", Place.Guild, "", "Kick|Yes", IsMember),
            new("POST guilds/{}/deactivate", Place.Guild, "", "Deactivate|Yes", IsMember),
            new("POST clans/receive_reward", Place.Clan, "", "PtTreasure"),
            new("POST world_boss/receive_reward", Place.WorldBoss, "", "GetReward|WorldBossEnemyListItem|Battle|Recommend|Start"),
            new("GET guardians/surrender", Place.MageWars, "", "Surrender|Attack|Open|Recommend|Start|Yes"),
        ];

    /// <summary>
    /// A guild_id of 0 means no guild; it is read anew at each call, so joining or quitting changes
    /// at once which errands suit.
    /// </summary>
    private static bool IsMember() => App.core.playerVO.guild_id != 0;

    private static bool IsAlone() => !IsMember();
}
