using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;

namespace LocalServer.Guilds;

/// <summary>What the residents do about alliances: they answer invitations, ask players in, and greet who comes.</summary>
public static class Courtesy
{
    /// <summary>How seldom somebody without an alliance is asked in a minute: once in so many.</summary>
    private const int InviteSeldom = 60;

    /// <summary>A resident answers no sooner than this.</summary>
    private static readonly TimeSpan Reading = TimeSpan.FromMinutes(1);

    /// <summary>A sleeping resident's invitation is answered after this time: by then he has been up.</summary>
    private static readonly TimeSpan Sleep = TimeSpan.FromDays(1);

    /// <summary>Only players who were online within this time are asked into alliances.</summary>
    private static readonly TimeSpan Presence = TimeSpan.FromHours(1);

    /// <summary>Whoever goes in and out meanwhile has been greeted.</summary>
    private static readonly TimeSpan Memory = TimeSpan.FromHours(1);

    public static void Live(Call call)
    {
        AnswerInvitations(call);
        var awake = Neighbourhood.Awake(call.Records, call.Masters, call.Now);
        foreach (var player in call.Records.All<Player>().Where(player => player.LastAccessedAt + Presence >= call.Now))
            if (call.World.ResidentsChance.Next(InviteSeldom) == 0 && MayBeAsked(call, player))
                Ask(call, player, awake);
    }

    /// <summary>Everybody who has read his by now, whether the server was running or not.</summary>
    public static void AnswerInvitations(Call call)
    {
        var awake = Neighbourhood.Awake(call.Records, call.Masters, call.Now).ConvertAll(resident => resident.Player.Id);
        foreach (var invitation in call.Records.All<GuildInvitation>())
            if (Neighbourhood.RowOf(call.Records, call.Masters, invitation.PlayerId) is { } row)
                Answer(call, invitation, row, isAwake: awake.Contains(invitation.PlayerId));
    }

    /// <summary>One of those who are up greets the newcomer in the alliance's own chat.</summary>
    public static void Welcome(Call call, Guild guild)
    {
        var name = call.Player.Name;
        var awake = Neighbourhood.Awake(call.Records, call.Masters, call.Now);
        var members = GuildBook.MembersOf(call.Records, guild.Id).ConvertAll(member => member.PlayerId);
        if (
            call.Player.GreetedAt + Memory > call.Now
            || awake.Find(resident => members.Contains(resident.Player.Id)) is not { Player: { Id: var host } }
        )
            return;
        call.Player.GreetedAt = call.Now;
        call.World.Life.Plan(3 + call.World.ResidentsChance.Next(8), later => Greet(later, host, name));
    }

    /// <summary>Whoever has an alliance already declines in a letter.</summary>
    private static void Answer(Call call, GuildInvitation invitation, Row row, bool isAwake)
    {
        var waited = call.Now - invitation.At;
        if (waited < Reading || (!isAwake && waited < Sleep))
            return;
        call.Records.Remove(invitation);
        var resident = call.Records.Find<Player>(invitation.PlayerId)!;
        var guild = call.Records.Find<Guild>(invitation.GuildId)!;
        var sender = call.Records.Find<Player>(invitation.SenderId)!;
        if (GuildBook.Of(call.Records, resident.Id) is not null)
            Smalltalk.Write(call, resident, row, "decline_alliance", sender);
        else if (guild.Active && GuildBook.MembersOf(call.Records, guild.Id).Count < GuildBook.MostMembers)
        {
            GuildBook.Enter(call, guild, resident);
            Smalltalk.Say(call, resident, row, "join_alliance", ChatChannel.Guild, to: sender.Name);
        }
    }

    private static bool MayBeAsked(Call call, Player player) =>
        Neighbourhood.RowOf(call.Records, call.Masters, player.Id) is null
        && GuildBook.Of(call.Records, player.Id) is null
        && call.Records.Of<GuildInvitation>(player.Id).Count == 0;

    private static void Ask(Call call, Player player, IEnumerable<(Player Player, Row Row)> awake)
    {
        var hosts = awake
            .Select(resident => GuildBook.Of(call.Records, resident.Player.Id))
            .OfType<Membership>()
            .Where(member => Rights.Allow(member.Role, Deed.Invite))
            .ToList();
        if (hosts.Count == 0)
            return;
        var host = hosts[call.World.ResidentsChance.Next(hosts.Count)];
        GuildInvitations.Send(call, call.Records.Find<Guild>(host.GuildId)!, player, host.PlayerId);
    }

    private static void Greet(Call call, int residentId, string to)
    {
        if (Neighbourhood.RowOf(call.Records, call.Masters, residentId) is { } row && GuildBook.Of(call.Records, residentId) is not null)
            Smalltalk.Say(call, call.Records.Find<Player>(residentId)!, row, "answer_greeting", ChatChannel.Guild, to);
    }
}
