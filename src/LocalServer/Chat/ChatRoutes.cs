/*
 * Answers the chat requests: reading the shared channels and private letters, saying something,
 * arranging stamps and blocking a player. Add ties the paths to their handlers, which leave the
 * keeping and telling of messages to Chatting. Say checks the text and the stamp first, then the
 * receiver or the right to speak, then the pace; only after that are the words kept and handed on
 * to World.Life. A block is heeded both when the shared channels are read and when a letter is
 * written.
 */
using LocalServer.Events;
using LocalServer.Guilds;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Chat;

/// <summary>What players say to each other, and the stamps that they have at hand.</summary>
public sealed class ChatRoutes : Subject
{
    public const int LongestMessage = 100;
    private const int ShownMessages = 50;

    /// <summary>Stands for no stamp.</summary>
    private const string EmptyPlace = "stamp_non";

    public override void Add(Routes routes)
    {
        routes.Read("messages", List);
        routes.Post("messages", Say);
        routes.Post("messages/personal_messages", ListPersonal);
        routes.Read("messages/personal_chat_member_list", ListPartners);
        routes.Read("chat_stamp_favorites/stamp_edit_list", Stamps);
        routes.Post("chat_stamp_favorites/update_stamp_edit_list", ArrangeStamps);
        routes.Post("blocks", BlockPlayer);
    }

    public override object OfPlayer(Call call) =>
        new { BlockedPlayers = call.Records.Of<Block>(call.Player.Id).Select(block => block.View()) };

    private static object List(Call call)
    {
        var blocked = call.Records.Of<Block>(call.Player.Id).ConvertAll(block => block.BlockedId);
        var guild = GuildBook.Of(call.Records, call.Player.Id)?.GuildId;
        var (team, teamSince) = (Teams.Own(call), Teams.OwnSince(call));
        // A message passes if its speaker is not blocked and each of its marks is either unset or
        // the player's own. Without a guild the value compared is null, which equals no guild's
        // number, so guild messages stay out. A team's message must also be no older than the time
        // from OwnSince.
        var heard = call
            .Records.All<Message>()
            .Where(message =>
                !blocked.Contains(message.PlayerId)
                && (message.Force == 0 || message.Force == call.Player.Group)
                && (message.GuildId == 0 || message.GuildId == guild)
                && (message.Team.Length == 0 || message.Team == team && message.At >= teamSince)
            )
            .ToLookup(message => message.Channel);
        // Shared by all channels of this reply, so that a speaker's profile is looked up and
        // written once, however many of the shown messages are his.
        var profiles = new Dictionary<int, WrittenJson>();
        return new
        {
            World = Last(ChatChannel.World),
            Guild = Last(ChatChannel.Guild),
            Group = Last(ChatChannel.Group),
            Beginner = Last(ChatChannel.Beginner),
            Raid = Last(ChatChannel.Raid),
            Free = Last(ChatChannel.Free),
            Event = Last(ChatChannel.Event),
            Favorite = Last(ChatChannel.Favorite),
            DisasterRaid = Last(ChatChannel.DisasterRaid),
            Team = Last(ChatChannel.Team),
        };

        // A channel without messages gives an empty list, since a lookup answers an absent key
        // with an empty sequence. TakeLast keeps the order, so the latest record comes last.
        IEnumerable<object> Last(ChatChannel channel) =>
            heard[channel].TakeLast(ShownMessages).Select(message => Chatting.View(message, ProfileOf(message.PlayerId)));

        WrittenJson ProfileOf(int speaker) =>
            profiles.TryGetValue(speaker, out var known)
                ? known
                : profiles[speaker] = new(Json.Reply(Profile.Public(call.Records.Find<Player>(speaker)!)));
    }

    private static object? Say(Call call)
    {
        var values = call.Values.Object("message") ?? throw Refusal.Unreadable("message");
        var content = values.OptionalText("content") ?? "";
        if (content.Length > LongestMessage)
            throw new Refusal($"一度に話せるのは、{LongestMessage}文字までです。");
        var stamp = values.OptionalText("stamp_name") ?? "";
        if (stamp.Length > 0)
            Check(call, stamp);
        // Whoever sends a stamp sends an empty text after it.
        var saysNothing = stamp.Length == 0 && string.IsNullOrWhiteSpace(content);
        // The number is cast unchecked. One that names no channel falls to the last case of
        // MaySpeak, is not found among the open channels, and is refused.
        var channel = (ChatChannel)values.Number("kind");
        if (channel == ChatChannel.Personal)
        {
            var reader = Other(call, values.Number("receiver_id"));
            if (saysNothing)
                return null;
            // Asked only once there is something to say, so the empty text that follows a stamp
            // returns earlier and does not come up against the pace.
            call.CheckPace();
            Chatting.Write(call, call.Player, reader, content, stamp);
            call.World.Life.Receive(call, reader);
            return null;
        }
        if (!MaySpeak(call, channel))
            throw new Refusal("ここでは、まだ話せません。");
        if (saysNothing)
            return null;
        call.CheckPace();
        Chatting.Say(call, call.Player, channel, content, stamp);
        call.World.Life.Hear(call, channel, content);
        return null;
    }

    /// <summary>
    /// Chatting.Say relies on this: a channel that passes is either open to everybody or has a
    /// guild, group or team to tell.
    /// </summary>
    private static bool MaySpeak(Call call, ChatChannel channel) =>
        channel switch
        {
            ChatChannel.Guild => GuildBook.Of(call.Records, call.Player.Id) is not null,
            ChatChannel.Group => call.Player.Group != 0,
            ChatChannel.Team => Teams.Own(call).Length > 0,
            _ => Chatting.Open.ContainsKey(channel),
        };

    private static object ListPersonal(Call call)
    {
        var other = Other(call, call.Values.Number("other_player_id"));
        return new
        {
            Personal = call
                .Records.Of<Letter>(call.Player.Id)
                .Where(letter => letter.OtherId == other.Id)
                .TakeLast(Chatting.MostLetters)
                .Select(letter => Chatting.View(letter, call.Player, other)),
        };
    }

    /// <summary>
    /// One entry for each partner, with the last letter exchanged. The letters are the player's own
    /// copies, so those he wrote count as well as those he received.
    /// </summary>
    private static object ListPartners(Call call) =>
        call
            .Records.Of<Letter>(call.Player.Id)
            .GroupBy(letter => letter.OtherId)
            .Select(letters => letters.Last())
            .Select(letter => new
            {
                letter.Id,
                letter.Content,
                IsStamp = letter.StampName.Length > 0,
                Time = Chatting.Time(letter.At),
                ReceivePlayer = Profile.Public(call.Records.Find<Player>(letter.OtherId)!),
            });

    /// <summary>At first they lie as they are in the rows.</summary>
    private static object Stamps(Call call)
    {
        var own = call.Records.Of<StampPlace>(call.Player.Id).ToDictionary(place => place.Element, place => place.StampName);
        var rows = call.Masters.All("stamp_masters").OrderBy(row => row.Number("position")).Select(row => row.Text("name")).ToList();
        // The player's own choice wins over the row at the same position, and a place with neither
        // is left out. An emptied place holds the name "stamp_non", which is not null, so the row
        // does not come back there.
        return Enumerable
            .Range(0, GameLimits.StampPlaces)
            .Select(place => (place, name: own.GetValueOrDefault(place) ?? rows.ElementAtOrDefault(place)))
            .Where(stamp => stamp.name is not null)
            .Select(stamp => new
            {
                PlayerId = call.Player.Id,
                Element = stamp.place,
                StampName = stamp.name,
            });
    }

    private static object ArrangeStamps(Call call)
    {
        foreach (var stamp in call.Values.Objects("update_stamps"))
        {
            var (element, name) = (stamp.Number("element"), stamp.Text("stamp_name"));
            // Places run from 0 to StampPlaces - 1, the same range that Stamps walks through.
            if (element is < 0 or >= GameLimits.StampPlaces)
                throw Refusal.Unreadable("element");
            if (name != EmptyPlace)
                Check(call, name);
            // An existing place is changed rather than added again: Stamps builds a dictionary by
            // Element, which would throw on two records for the same place.
            var place = call.Records.Of<StampPlace>(call.Player.Id).Find(place => place.Element == element);
            if (place is null)
                call.Records.Add(
                    new StampPlace
                    {
                        PlayerId = call.Player.Id,
                        Element = element,
                        StampName = name,
                    }
                );
            else
                place.StampName = name;
        }
        return Stamps(call);
    }

    private static object? BlockPlayer(Call call)
    {
        var other = Other(call, call.Values.Number("id"));
        // Blocking somebody again adds no second record and tells the client nothing.
        if (!call.Records.Of<Block>(call.Player.Id).Exists(block => block.BlockedId == other.Id))
        {
            var block = call.Records.Add(new Block { PlayerId = call.Player.Id, BlockedId = other.Id });
            call.Tell(call.Player.PlayerCh, new { Command = "update_block", Info = block.View() });
        }
        return null;
    }

    /// <summary>
    /// The player's own id is refused just like an unknown one, so nobody can write to himself or
    /// block himself.
    /// </summary>
    private static Player Other(Call call, int id) =>
        id != call.Player.Id && call.Records.Find<Player>(id) is { } other ? other : throw new Refusal("この人は、見つかりません。");

    private static void Check(Call call, string stamp)
    {
        if (!call.Masters.All("stamp_masters").Any(row => row.Text("name") == stamp))
            throw Refusal.Unreadable("stamp_name");
    }
}
