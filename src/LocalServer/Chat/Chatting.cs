/*
 * Keeps what players say and tells it to the listeners at once. Say stores one message for many
 * and sends it either on an open channel or to each member of a guild, team or group; Write stores
 * a letter as two copies, one for each side. Both trim the old records after adding, and the View
 * methods give messages and letters the same shape, whether they are told live or read later by
 * ChatRoutes.
 */
using System.Globalization;
using LocalServer.Events;
using LocalServer.Guilds;
using LocalServer.Players;
using LocalServer.Requests;

namespace LocalServer.Chat;

/// <summary>Says things: keeps them, and tells all who listen.</summary>
public static class Chatting
{
    /// <summary>So much of what two have written to each other is shown, and kept.</summary>
    public const int MostLetters = 50;

    /// <summary>In each round of listeners: an alliance finds its talk again, however much the world has said since.</summary>
    private const int KeptMessages = 100;

    /// <summary>Where everybody can listen.</summary>
    public static readonly IReadOnlyDictionary<ChatChannel, string> Open = new Dictionary<ChatChannel, string>
    {
        [ChatChannel.World] = "/chat/world",
        [ChatChannel.Beginner] = "/chat/beginner",
        [ChatChannel.Raid] = "/chat/raid",
        [ChatChannel.Free] = "/chat/free",
        [ChatChannel.Event] = "/chat/event",
        [ChatChannel.Favorite] = "/chat/favorite",
        [ChatChannel.DisasterRaid] = "/chat/disaster_raid",
    };

    /// <summary>
    /// The caller must have made sure that the speaker may use the channel. Personal has no entry
    /// in Open and goes through Write instead, and Guild needs a speaker who is in one.
    /// </summary>
    public static void Say(Call call, Player speaker, ChatChannel channel, string content, string stamp = "")
    {
        var guild = channel == ChatChannel.Guild ? GuildBook.Of(call.Records, speaker.Id) : null;
        var message = call.Records.Add(
            new Message
            {
                PlayerId = speaker.Id,
                Channel = channel,
                Content = content,
                StampName = stamp,
                Force = channel == ChatChannel.Group ? speaker.Group : 0,
                GuildId = guild?.GuildId ?? 0,
                Team = channel == ChatChannel.Team ? Teams.Own(call) : "",
                At = call.Now,
            }
        );
        // The limit holds for each set of listeners apart, by channel, force, guild and team
        // together. Two guilds thus keep up to 100 messages each, and a busy one does not push out
        // the other's.
        call.Records.KeepNewest(call.Records.All<Message>().Where(message.HasSameListeners), KeptMessages);
        var among =
            guild is not null ? GuildBook.MembersOf(call.Records, guild.GuildId).Select(static member => member.PlayerId)
            : channel == ChatChannel.Team ? Teams.MembersOf(call, message.Team)
            : channel == ChatChannel.Group
                ? call.Records.All<Player>().Where(player => player.Group == message.Force).Select(static player => player.Id)
            : null;
        // Null means that the channel is open, so telling it once reaches all who listen there.
        if (among is null)
            call.Tell(Open[channel], View(message, speaker));
        else
            // Each hears it where only he can hear.
            foreach (int member in among)
                call.Tell(call.Records.Find<Player>(member)!.PlayerPrivateChatCh, View(message, speaker));
    }

    /// <summary>Both have what was written, unless the other does not want to hear from the writer.</summary>
    public static void Write(Call call, Player writer, Player reader, string content, string stamp = "")
    {
        // The writer's copy comes first and does not depend on the block: he sees his letter as
        // sent and is not told that the reader gets nothing.
        Lay(writer, reader, sent: true);
        if (!call.Records.Of<Block>(reader.Id).Exists(block => block.BlockedId == writer.Id))
            Lay(reader, writer, sent: false);

        void Lay(Player owner, Player other, bool sent)
        {
            var letter = call.Records.Add(
                new Letter
                {
                    PlayerId = owner.Id,
                    OtherId = other.Id,
                    Sent = sent,
                    Content = content,
                    StampName = stamp,
                    At = call.Now,
                }
            );
            // Counted for this owner and this partner only, so a long talk with one does not
            // shorten the talk with another.
            call.Records.KeepNewest(call.Records.Of<Letter>(owner.Id).Where(kept => kept.OtherId == other.Id), MostLetters);
            call.Tell(owner.PlayerPrivateChatCh, View(letter, owner, other));
        }
    }

    public static object View(Message message, Player speaker) => View(message, Profile.Public(speaker));

    /// <param name="profile">What everybody may know of the speaker. Whoever shows many messages writes it once for each of them.</param>
    public static object View(Message message, object profile) =>
        View(
            message,
            message.Channel,
            profile,
            guildId: message.GuildId,
            group: message.Team.Length > 0 ? message.Team : message.Force.ToString(CultureInfo.InvariantCulture)
        );

    /// <summary>
    /// The profile is that of whoever wrote, and readerId that of whoever received. If player 1
    /// owns a letter that 2 wrote, Sent is false: the profile is that of 2 and the reader is 1.
    /// </summary>
    public static object View(Letter letter, Player owner, Player other) =>
        View(letter, ChatChannel.Personal, Profile.Public(letter.Sent ? owner : other), readerId: letter.Sent ? other.Id : owner.Id);

    /// <summary>
    /// The invariant culture matters, because "/" and ":" in a format stand for the separators of
    /// the culture in use.
    /// </summary>
    public static string Time(DateTime at) => at.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture);

    private static object View(ISaying saying, ChatChannel channel, object profile, int guildId = 0, string group = "", int readerId = 0) =>
        new
        {
            saying.Id,
            MessageType = (int)channel,
            saying.Content,
            saying.StampName,
            Time = Time(saying.At),
            Player = profile,
            GuildId = guildId,
            Group = group,
            ReceivePlayerId = readerId,
        };
}
