/*
 * Asks the server for guilds and players, and changes which guild the player belongs to. Replies
 * that describe guilds pass through BuildGuildVO, which attaches members, invitations and the time
 * of the message to the plain record. CreateGuild, Join and Leave also write the new membership to
 * App.core.playerVO before they call back, so the callback already sees it. Change serves the
 * leaders' actions in the other half of the class.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Guilds: finding one, joining it, leading it. The caller's record follows what the server has accepted.</summary>
public sealed partial class GuildProxy : BaseProxy
{
    public void CreateGuild(string name, int policy, string icon_name, Action<GuildVO>? callback) =>
        loader.PostJSON(
            "/api/guilds.json",
            new JObject
            {
                ["name"] = name,
                ["icon_name"] = icon_name,
                ["policy"] = policy,
            },
            reply =>
            {
                var guild = BuildGuildVO(reply);
                // The player's own record learns of the guild from the reply, whose id only the
                // server can give.
                App.core.playerVO.UpdateGuildInfo(guild.id, guild.name);
                callback?.Invoke(guild);
            }
        );

    public void Load(int guild_id, Action<GuildVO>? callback) =>
        loader.GetJSON($"/api/guilds/{guild_id}.json", callback: reply => callback?.Invoke(BuildGuildVO(reply)));

    public void PickRandom(Action<List<GuildVO>>? callback) =>
        loader.GetJSON("/api/guilds/pick_random.json", callback: reply => callback?.Invoke(BuildGuildVOs(reply)));

    /// <summary>
    /// Both terms are sent as they come, also when one is empty.
    /// </summary>
    public void SearchGuild(string name, string display_id, Action<List<GuildVO>>? callback) =>
        loader.GetJSON("/api/guilds/search.json", new Param { ["name"] = name, ["display_id"] = display_id }, reply =>
            callback?.Invoke(BuildGuildVOs(reply))
        );

    /// <summary>The guilds that would like to have the player.</summary>
    public void GetInvitaitons(Action<List<GuildVO>>? callback) =>
        loader.GetJSON("/api/guilds/invitations.json", callback: reply => callback?.Invoke(BuildGuildVOs(reply)));

    public void SearchPlayers(string name, string display_id, Action<List<PlayerVOBase>>? callback) =>
        loader.GetJSON("/api/guilds/search_players.json", new Param { ["player_name"] = name, ["display_id"] = display_id }, reply =>
            callback?.Invoke([.. reply.Select(BuildPlayerVOBase)])
        );

    public void Join(GuildVO guildVO, Action<GuildVO>? callback) =>
        loader.PostJSON($"/api/guilds/{guildVO.id}/join.json", new JObject(), reply =>
        {
            // The new entry in the member list holds this very object, so the UpdateGuildInfo
            // below shows there too.
            var player = App.core.playerVO;
            // The board is for members only: he can read it from now on.
            guildVO.message = (string?)Find(reply, "message") ?? guildVO.message;
            // As with the message, a reply without the time keeps the one that the record had.
            guildVO.message_updated_at_str = (string?)Find(reply, "message_updated_at") ?? guildVO.message_updated_at_str;
            guildVO.guild_member_vos.Add(new GuildMemberVO { player_vo = player, role = GuildMemberVO.MEMBER });
            // The count is a field of its own and doesn't follow the list, so each change of the
            // list must adjust it as well, as Kick does.
            guildVO.member_count++;
            player.UpdateGuildInfo(guildVO.id, guildVO.name);
            callback?.Invoke(guildVO);
        });

    public void Deactivate(int guild_id, Action? callback) => Leave(guild_id, "deactivate", callback);

    public void Quit(int guild_id, Action? callback) => Leave(guild_id, "quit", callback);

    /// <summary>
    /// Members are built one by one because each needs its player from player_info, which is
    /// required; members and invitations themselves may be missing, as in a short search result,
    /// and then add nothing to the lists.
    /// </summary>
    public GuildVO BuildGuildVO(JToken json)
    {
        var guild = BuildVO<GuildVO>(json);
        if (Given(json["members"]))
            foreach (var element in json["members"]!)
            {
                var member = BuildVO<GuildMemberVO>(element);
                member.player_vo = BuildPlayerVOBase(Required(element, "player_info"));
                guild.guild_member_vos.Add(member);
            }
        if (Given(json["invitations"]))
            guild.guild_invitation_vos.AddRange(BuildVOs<GuildInitationVO>(json["invitations"]!));
        if (Given(json["message_updated_at"]))
            guild.message_updated_at_str = json["message_updated_at"]!.ToString();
        return guild;
    }

    /// <summary>
    /// Entries without content are dropped first, so the result can be shorter than the reply.
    /// </summary>
    public List<GuildVO> BuildGuildVOs(JToken json) => [.. json.Where(static guild => Given(guild)).Select(BuildGuildVO)];

    private static void Change(GuildVO guild, string action, JObject body, Action done) =>
        loader.PostJSON($"/api/guilds/{guild.id}/{action}.json", body, _ => done());

    /// <summary>
    /// Quitting and dissolving end alike for the player: his guild becomes 0 with the name NoGuild,
    /// and the status of the hunt, which belongs to the guild, goes back to 0. This happens only
    /// after the server has agreed, and before the callback.
    /// </summary>
    private static void Leave(int guildId, string action, Action? callback) =>
        loader.PostJSON($"/api/guilds/{guildId}/{action}.json", callback: _ =>
        {
            App.core.playerVO.UpdateGuildInfo(0, GuildVO.NoGuild);
            App.core.huntingStatus = 0;
            callback?.Invoke();
        });
}
