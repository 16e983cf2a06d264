/*
 * Sends the leaders' actions on a guild and, where a GuildVO is passed in, brings that object up
 * to date by hand once the server has answered. Those actions go through Change, whose closure
 * alters the record first and then calls back with the same object. The settings go through Set,
 * which knows only the guild's id, so the caller has to update its own copy.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// What the owner and his deputies do.
public sealed partial class GuildProxy
{
    public void InvitePlayer(GuildVO guildVO, int player_id, Action<GuildVO>? callback) =>
        Change(guildVO, "invite", new JObject { ["recipient_id"] = player_id }, () =>
        {
            // The reply isn't read: the invitation is put together from the ids at hand, with the
            // player as sender.
            guildVO.guild_invitation_vos.Add(
                new GuildInitationVO
                {
                    guild_id = guildVO.id,
                    recipient_id = player_id,
                    sender_id = App.core.playerVO.id,
                }
            );
            callback?.Invoke(guildVO);
        });

    /// <summary>Makes a member a deputy.</summary>
    public void Authorize(GuildVO guildVO, int player_id, Action<GuildVO>? callback) =>
        Change(guildVO, "authorize", Member(player_id), () =>
        {
            // A member who isn't in the list is skipped, and the callback runs all the same.
            if (guildVO.guild_member_vos.Find(member => member.player_vo.id == player_id) is { } member)
                member.role = GuildMemberVO.ADMIN;
            callback?.Invoke(guildVO);
        });

    public void Kick(GuildVO guildVO, int player_id, Action<GuildVO>? callback) => Change(guildVO, "kick", Member(player_id), () =>
        {
            int place = guildVO.guild_member_vos.FindIndex(member => member.player_vo.id == player_id);
            if (place >= 0)
                guildVO.guild_member_vos.RemoveAt(place);
            // The server has dismissed him, also when the list here doesn't know him.
            guildVO.member_count--;
            callback?.Invoke(guildVO);
        });

    public void UpdateMessage(int guild_id, string message, Action? callback) => Set(guild_id, "message", message, callback);

    public void UpdatePolicy(int guild_id, int policy, Action? callback) => Set(guild_id, "policy", policy, callback);

    public void UpdateIconImage(int guild_id, string icon_name, Action? callback) =>
        Set(guild_id, "icon", icon_name, callback, key: "icon_name");

    private static JObject Member(int id) => new() { ["player_id"] = id };

    /// <summary>
    /// Without a key the action also names the field: "policy" with 2 for guild 5 posts {"policy":
    /// 2} to /api/guilds/5/policy.json. The icon needs its own key because its path says "icon" and
    /// its field "icon_name".
    /// </summary>
    private static void Set(int guildId, string what, JToken value, Action? callback, string? key = null) =>
        loader.PostJSON($"/api/guilds/{guildId}/{what}.json", new JObject { [key ?? what] = value }, _ => callback?.Invoke());
}
