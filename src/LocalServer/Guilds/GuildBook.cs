using LocalServer.Chat;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Storage;

namespace LocalServer.Guilds;

/// <summary>All alliances, and who belongs to which.</summary>
public static class GuildBook
{
    public const int MostMembers = 30;

    /// <summary>So many that players have dissolved can still be named.</summary>
    private const int MostDissolved = 20;

    /// <summary>What a profile says of somebody without an alliance.</summary>
    public const string Nowhere = "未所属";

    private const string Letters = "ABCDEFGHKLMNPRSTUXYZ";

    /// <summary>The player's place in his alliance; null when he has none.</summary>
    public static Membership? Of(Records records, int playerId) => records.Find<Membership>(Membership.KeyOf(playerId));

    /// <summary>The player's alliance; null when he has none.</summary>
    public static Guild? GuildOf(Records records, int playerId) =>
        Of(records, playerId) is { } place ? records.Find<Guild>(place.GuildId) : null;

    /// <summary>The members of an alliance, the highest ranks first.</summary>
    public static List<Membership> MembersOf(Records records, int guildId) =>
        [
            .. records
                .All<Membership>()
                .Where(member => member.GuildId == guildId)
                .OrderBy(member => member.Role)
                .ThenBy(member => member.Id),
        ];

    /// <summary>Founds the residents' alliances, once.</summary>
    public static void Settle(Records records, MasterRows masters, DateTime now, Random chance)
    {
        if (records.All<Guild>().Exists(guild => guild.Code.Length > 0))
            return;
        var residents = records.All<Resident>().ToDictionary(resident => resident.Code);
        foreach (var row in masters.All("guild_masters"))
        {
            var guild = records.Add(
                new Guild
                {
                    DisplayId = FreeDisplayId(records, chance),
                    Code = row.Text("code"),
                    Name = row.Text("name"),
                    Policy = (GuildPolicy)row.Number("policy"),
                    IconName = row.Text("icon_name"),
                    Message = row.Text("message"),
                    MessageUpdatedAt = now.Date.AddDays(-chance.Next(1, 20)),
                }
            );
            var members = masters.All("resident_masters").Where(member => member.Text("guild_code") == guild.Code).ToList();
            var leader = members.Find(member => member.Text("code") == row.Text("leader_code"))!;
            var deputy = members.Where(member => member != leader).MaxBy(member => member.Number("rank"));
            foreach (var member in members)
                Enter(
                    records,
                    masters,
                    guild,
                    records.Find<Player>(residents[member.Text("code")].PlayerId)!,
                    member == leader ? Role.Owner
                        : member == deputy ? Role.Admin
                        : Role.Member,
                    now
                );
        }
    }

    public static Guild Found(Call call, string name, GuildPolicy policy, string icon)
    {
        CheckFree(call.Records, call.Player.Id);
        var guild = call.Records.Add(
            new Guild
            {
                DisplayId = FreeDisplayId(call.Records, call.World.Chance),
                Name = name,
                Policy = policy,
                IconName = icon,
            }
        );
        Enter(call, guild, call.Player, Role.Owner);
        return guild;
    }

    /// <summary>The player of the call becomes a member, if the alliance takes him.</summary>
    public static void Join(Call call, Guild guild)
    {
        CheckFree(call.Records, call.Player.Id);
        if (!guild.Active)
            throw new Refusal("すでに解散済みの同盟です");
        if (
            guild.Policy == GuildPolicy.Private
            && call.Records.Find<GuildInvitation>(GuildInvitation.KeyOf(call.Player.Id, guild.Id)) is null
        )
            throw new Refusal("この同盟には、招待された人だけが入れます。");
        if (MembersOf(call.Records, guild.Id).Count >= MostMembers)
            throw new Refusal("この同盟は、いっぱいです。");
        Enter(call, guild, call.Player);
    }

    /// <summary>The player is a member from now on, with nothing left to ask.</summary>
    public static void Enter(Call call, Guild guild, Player player, Role role = Role.Member)
    {
        Enter(call.Records, call.Masters, guild, player, role, call.Now);
        GuildInvitations.TellCount(call, player);
    }

    /// <summary>A member goes, whoever wanted it. From now on he hears nothing more of what is said there.</summary>
    public static void Release(Call call, Membership member)
    {
        var player = call.Records.Find<Player>(member.PlayerId)!;
        call.Records.Remove(member);
        player.GuildName = Line(call.Records, call.Masters, player.Id, "");
        GuildInvitations.TellCount(call, player);
        var (channel, playerCh) = (Channel(member.GuildId), player.PlayerCh);
        call.Afterwards(world => world.Channels.Exclude(channel, playerCh));
    }

    /// <summary>Ends an alliance: all members leave it, and no search finds it any more.</summary>
    public static void Dissolve(Call call, Guild guild)
    {
        (guild.Active, guild.DissolvedAt) = (false, call.Now);
        foreach (var member in MembersOf(call.Records, guild.Id))
            Release(call, member);
        foreach (var invitation in call.Records.All<GuildInvitation>().Where(invitation => invitation.GuildId == guild.Id))
        {
            call.Records.Remove(invitation);
            GuildInvitations.TellCount(call, call.Records.Find<Player>(invitation.PlayerId)!);
        }
        if (call.Records.Find<Hunt>(Hunt.KeyOf(guild.Id)) is { } hunt)
            Hunting.End(call, hunt);
        // Nobody can read any more what was said there.
        call.Records.KeepNewest(call.Records.All<Message>().Where(message => message.GuildId == guild.Id), 0);
        // Those that residents have founded stay: they would be founded anew.
        call.Records.KeepNewest(
            call.Records.All<Guild>()
                .Where(static guild => guild is { Active: false, Code: "" })
                .OrderBy(static guild => guild.DissolvedAt),
            MostDissolved
        );
    }

    /// <summary>Where members hear at once what the others do.</summary>
    public static string Channel(int guildId) => $"/guilds/{guildId}";

    /// <summary>What was offered to him before is settled with it.</summary>
    private static void Enter(Records records, MasterRows masters, Guild guild, Player player, Role role, DateTime now)
    {
        records.Add(
            new Membership
            {
                PlayerId = player.Id,
                GuildId = guild.Id,
                Role = role,
                JoinedAt = now,
            }
        );
        player.GuildName = Line(records, masters, player.Id, guild.Name);
        foreach (var invitation in records.Of<GuildInvitation>(player.Id))
            records.Remove(invitation);
    }

    /// <summary>What the profile says of the alliance. A resident's says as well that he is one.</summary>
    private static string Line(Records records, MasterRows masters, int playerId, string guildName) =>
        Neighbourhood.RowOf(records, masters, playerId) is { } row ? Neighbourhood.LineOf(row, guildName) : guildName;

    private static void CheckFree(Records records, int playerId)
    {
        if (Of(records, playerId) is not null)
            throw new Refusal("すでに同盟に所属しています。");
    }

    /// <summary>Like the shelf marks of books: 8K2-301.</summary>
    private static string FreeDisplayId(Records records, Random chance)
    {
        while (true)
        {
            var id = $"{chance.Next(1, 10)}{Letters[chance.Next(Letters.Length)]}{chance.Next(10)}-{chance.Next(1000):000}";
            if (records.Find<Guild>(id) is null)
                return id;
        }
    }
}
