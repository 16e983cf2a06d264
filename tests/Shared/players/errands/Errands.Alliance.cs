/*
 * Lists the requests around guilds, clans, the world boss, guardians and votes as errands, each
 * with its place, the controls on the way and, where needed, a condition. The conditions are
 * passed as methods and run whenever Errand.IsPossible is asked, so they follow the player's
 * present state. The array itself is built anew at each reading, which Errands.All does once.
 */
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.ways.players;

internal static partial class Errands
{
    /// <summary>Alliances and who is in them, and what is won together.</summary>
    private static Errand[] Alliance =>
        [
            new(
                "POST guilds",
                Place.Guild,
                "",
                @"\.(SearchGuildButton|CreateGuildButton|ChooseIcon|GuildIconListItem|DecideButton|InputField)",
                IsAlone
            ),
            new("GET guilds/search", Place.Guild, "", @"\.(SearchGuildButton|OtherGuildButton|SearchButton)"),
            new("POST guilds/{}/join", Place.Guild, "", @"\.(SearchGuildButton|GuildListItem|DetailButton|JoinButton|YesButton)", IsAlone),
            new("POST guilds/{}/quit", Place.Guild, "", @"\.(QuitButton|YesButton)", IsMember),
            new("GET guilds/search_players", Place.Guild, "", @"\.Search(Player)?Button", IsMember),
            new("POST guilds/{}/invite", Place.Guild, "", @"\.(Search(Player)?|Invite|Yes)Button", IsMember),
            new("POST guilds/{}/message", Place.Guild, "", @"\.StartInputButton", IsMember),
            new("POST guilds/{}/policy", Place.Guild, "", @"Policy\.", IsMember),
            new("POST guilds/{}/icon", Place.Guild, "", @"\.(GuildIcon|DecideButton)", IsMember),
            new("POST guilds/{}/authorize", Place.Guild, "", @"\.(Authorize|Yes)Button", IsMember),
            new("POST guilds/{}/kick", Place.Guild, "", @"\.(Kick|Yes)Button", IsMember),
            new("POST guilds/{}/deactivate", Place.Guild, "", @"\.(Deactivate|Yes)Button", IsMember),
            new("POST clans/receive_reward", Place.Clan, "", "PtTreasure", HasEarned),
            new("POST world_boss/receive_reward", Place.WorldBoss, "", $@"GetRewardButton|\.WorldBossEnemyListItem|{sally}"),
            new("GET guardians/surrender", Place.MageWars, "", $"SurrenderButton|AttackButton|OpenButton|YesButton|{sally}"),
            new("POST guardians/set_units", Place.Garden, "", "GuardianButton|CompleteButton|YesButton"),
            new("POST vote_charas/vote", Place.Vote, "", "VoteButton|PlusButton", IsVoting),
        ];

    /// <summary>
    /// A guild_id of 0 stands for no guild. The errands that need a guild and those that need none
    /// hang on this one test, so founding or joining is never possible at the same time as quitting
    /// or inviting.
    /// </summary>
    private static bool IsMember() => App.core.playerVO.guild_id != 0;

    private static bool IsAlone() => !IsMember();

    /// <summary>In the war of the alliances.</summary>
    private static bool HasEarned() =>
        App.core.playerVO is { belongToClan: true } player && player.clan_point > player.clan_last_received_point;

    /// <summary>
    /// One event with at least one open vote section is enough; without event rows it is false.
    /// </summary>
    private static bool IsVoting() => MasterVO.Instance.event_masters.Exists(static row => row.available_vote_sections.Count > 0);
}
