using LocalServer.Players;
using LocalServer.Requests;

namespace LocalServer.Guilds;

/// <summary>Asks people to join. Whoever is asked sees a mark at once.</summary>
public static class GuildInvitations
{
    public static void Send(Call call, Guild guild, Player recipient, int senderId)
    {
        if (call.Records.Find<GuildInvitation>(GuildInvitation.KeyOf(recipient.Id, guild.Id)) is not null)
            throw new Refusal("この人は、もう招待しています。");
        call.Records.Add(
            new GuildInvitation
            {
                PlayerId = recipient.Id,
                GuildId = guild.Id,
                SenderId = senderId,
                At = call.Now,
            }
        );
        TellCount(call, recipient);
    }

    /// <summary>Those that he has not been shown yet. Members of an alliance can't look at theirs, and are told once they have left it.</summary>
    public static int CountNew(Call call, Player recipient) =>
        GuildBook.Of(call.Records, recipient.Id) is null
            ? call.Records.Of<GuildInvitation>(recipient.Id).Count(static invitation => !invitation.IsShown)
            : 0;

    public static void TellCount(Call call, Player recipient) =>
        call.Tell(recipient.PlayerCh, new { Command = "update_badge", Info = new { GuildInvitation = CountNew(call, recipient) } });
}
