/*
 * Checks who may do what in an alliance, and what its members, guests and strangers get to see and
 * hear. The table of rights is tested without a server; the other tests let one or more clients
 * act on one server and look at the effect from the other side, by a new login or a further
 * request. Where messages or badges are pushed, a TestListener holds a line and the alliance's
 * channel is tried by subscribing to it. Residents act only when a test calls Courtesy.Live.
 */
using LocalServer.Guilds;
using LocalServer.Tests.Realtime;
using Newtonsoft.Json.Linq;
using Rules.Formulas;

namespace LocalServer.Tests.Guilds;

public class GuildTests
{
    /// <summary>
    /// With this policy nobody can join without an invitation; with 0, which Found uses by default,
    /// anybody can.
    /// </summary>
    private const int Private = 1;

    /// <summary>
    /// Each row names who acts, the deed, whom it is done to and whether it is allowed. The third
    /// is null for deeds that are done to nobody. Dismissing depends on both ranks: an admin may
    /// dismiss a member, but neither another admin nor the owner.
    /// </summary>
    public static TheoryData<Role, Deed, Role?, bool> Cases =>
        new()
        {
            { Role.Owner, Deed.Dismiss, Role.Admin, true },
            { Role.Owner, Deed.Appoint, Role.Member, true },
            { Role.Admin, Deed.Dismiss, Role.Member, true },
            { Role.Admin, Deed.Dismiss, Role.Admin, false },
            { Role.Admin, Deed.Dismiss, Role.Owner, false },
            { Role.Admin, Deed.Dissolve, null, true },
            { Role.Member, Deed.WriteBoard, null, false },
            { Role.Member, Deed.Dismiss, Role.Member, false },
            { Role.Member, Deed.Leave, null, true },
            { Role.Owner, Deed.Leave, null, false },
        };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rank_decides(Role who, Deed deed, Role? whom, bool may) => Assert.Equal(may, Rights.Allow(who, deed, whom));

    [Fact]
    public async Task An_alliance_is_founded_led_and_dissolved()
    {
        await using var test = await TestServer.Start();
        using var owner = await test.LogIn("owner");
        using var other = await test.LogIn("other");
        var guild = await Found(owner, "消灯後の会", Private);
        var id = (int)guild["id"]!;
        // Whoever belongs to an alliance cannot found a second one.
        await owner.Refused(
            "guilds",
            new
            {
                name = "二つめ",
                policy = 0,
                icon_name = KeyRingPicture.PathOf(6),
            }
        );

        // Nobody comes uninvited, and nobody may change what is not his.
        await other.Refused($"guilds/{id}/join");
        await other.Refused($"guilds/{id}/policy", new { policy = 0 });
        await owner.Post($"guilds/{id}/invite", new { recipient_id = other.PlayerId });
        // An invitation that is still open cannot be sent again, so the badge stays at 1.
        await owner.Refused($"guilds/{id}/invite", new { recipient_id = other.PlayerId });
        Assert.Equal(1, await News());
        Assert.Equal(id, (int)(await other.List("guilds/invitations")).Single()["id"]!);
        // He has been shown it, and may think about it for as long as he likes.
        Assert.Equal(0, await News());
        // The same request was refused before; the invitation is what lets him in, and joining
        // uses it up.
        await other.Post($"guilds/{id}/join");
        Assert.Empty(await other.List("guilds/invitations"));
        await other.Refused($"guilds/{id}/message", new { message = "しー" });
        await other.Refused($"guilds/{id}/kick", new { player_id = owner.PlayerId });

        // Colour tags are kept, but the line break is stored as a single \n, as the comparison
        // below shows.
        await owner.Post($"guilds/{id}/message", new { message = "<color=red>夜食は、\r\nひとり一個</color>" });
        await owner.Refused($"guilds/{id}/message", new { message = new string('あ', 121) });
        // The character in the middle is a mark for writing direction that nobody can see.
        await owner.Refused($"guilds/{id}/message", new { message = "見えない\u200Fもの" });
        // Full-width letters are refused here just as they stand, so spelling the word that way
        // does not get it onto the board.
        await owner.Refused($"guilds/{id}/message", new { message = "ＨＴＴＰ" });
        Assert.Equal("<color=red>夜食は、\nひとり一個</color>", (string?)(await other.Get($"guilds/{id}"))["message"]);

        await owner.Post($"guilds/{id}/authorize", new { player_id = other.PlayerId });
        // The owner is 1 and an admin 2, and the owner is listed first.
        Assert.Equal([1, 2], (await owner.Get($"guilds/{id}"))["members"]!.Select(member => (int)member["role"]!));
        // As an admin he cannot simply quit, though a plain member could.
        await other.Refused($"guilds/{id}/quit");
        await owner.Post($"guilds/{id}/kick", new { player_id = other.PlayerId });
        Assert.Equal((0, "未所属"), Belongs(await other.LogIn("other")));
        // The board is for members: the alliance can still be looked up from outside, but with
        // another text in its place.
        Assert.NotEqual("<color=red>夜食は、\nひとり一個</color>", (string?)(await other.Get($"guilds/{id}"))["message"]);

        await owner.Post($"guilds/{id}/deactivate");
        Assert.Equal((0, "未所属"), Belongs(await owner.LogIn("owner")));
        // A dissolved alliance is still found by its id and says that it is not active; only the
        // search leaves it out.
        Assert.False((bool)(await owner.Get($"guilds/{id}"))["active"]!);
        Assert.Empty(await owner.List("guilds/search?name=消灯後&display_id="));

        // The badge comes with the login, so each call logs in again to get the present number.
        async Task<int> News() => (int)(await other.LogIn("other"))["player"]!["badge"]!["guild_invitation"]!;
    }

    [Fact]
    public async Task Whoever_is_invited_as_a_member_elsewhere_is_told_once_he_has_left()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var member = await test.LogIn("member");
        using var guest = await test.LogIn("guest");
        var (his, other) = ((int)(await Found(host, "しずかな会"))["id"]!, (int)(await Found(member, "にぎやかな会"))["id"]!);
        await guest.Post($"guilds/{his}/join");

        await member.Post($"guilds/{other}/invite", new { recipient_id = guest.PlayerId });
        // The invitation exists but is not announced as long as he belongs elsewhere. It is kept,
        // and leaving makes the badge rise to 1 without anyone inviting him again.
        Assert.Equal(0, await News());
        await guest.Post($"guilds/{his}/quit");

        Assert.Equal(1, await News());

        async Task<int> News() => (int)(await guest.LogIn("guest"))["player"]!["badge"]!["guild_invitation"]!;
    }

    [Fact]
    public async Task Whoever_was_invited_is_called_no_more_once_the_alliance_is_gone()
    {
        await using var test = await TestServer.Start();
        using var owner = await test.LogIn("owner");
        using var guest = await test.LogIn("guest");
        // The line has to be open before the invitation is sent, or its badge would go out with
        // nobody listening.
        using var line = await TestListener.Greet(test.Server.Address, guest);
        var id = (int)(await Found(owner, "しずかな会"))["id"]!;
        await owner.Post($"guilds/{id}/invite", new { recipient_id = guest.PlayerId });
        Assert.Equal(1, await Mark());

        await owner.Post($"guilds/{id}/deactivate");

        Assert.Equal(0, await Mark());

        // Waits for a badge that is pushed to the guest. Logging in would not do here, as it would
        // hide whether he was told at all.
        async Task<int> Mark() =>
            (int)(await line.Delivery((string)guest.Player["player_ch"]!, "update_badge"))["data"]!["info"]!["guild_invitation"]!;
    }

    [Fact]
    public async Task The_residents_have_alliances_of_their_own_and_answer_invitations()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Equal(9, (await client.List("guilds/pick_random")).Count);
        var found = (await client.List("guilds/search?name=二度寝&display_id=")).Single();
        Assert.Equal((7, KeyRingPicture.PathOf(6)), ((int)found["member_count"]!, (string?)found["icon_name"]));
        // Searching by id has to find the same alliance when the id is typed in full width: the
        // digit 7, 0x37, becomes 0xFF17 by adding 0xFEE0.
        Assert.Equal(
            (int)found["id"]!,
            (int)(await client.List($"guilds/search?name=&display_id={Wide((string)found["display_id"]!)}")).Single()["id"]!
        );
        var leader = (await client.Get($"guilds/{found["id"]}"))["members"]![0]!["player_info"]!;
        Assert.Matches("^二度寝の会（図書館の住人・.+）$", (string?)leader["guild_name"]);

        var id = (int)(await Found(client, "ひとつ多い会"))["id"]!;
        var free = (await client.List("guilds/search_players?player_name=&display_id="))
            .Where(player => ((string)player["guild_name"]!).StartsWith("未所属（図書館の住人・"))
            .Select(player => (int)player["id"]!)
            .ToList();
        Assert.Equal(12, free.Count);
        // The leader is invited too, as the one who has an alliance already and will stay in it.
        foreach (var player in free.Append((int)leader["id"]!))
            await client.Post($"guilds/{id}/invite", new { recipient_id = player });
        // All of them have been up within a day.
        test.Time.Advance(25 * 3600);
        await test.Act(client, new Action<LocalServer.Requests.Call>(Courtesy.Live));
        var guild = await client.Get($"guilds/{id}");
        // Thirteen are the founder and the twelve who were free. No invitation is left, so the
        // leader's refusal has cleared his as well.
        Assert.Equal((13, 0), ((int)guild["member_count"]!, guild["invitations"]!.Count()));
        // Who comes greets his hosts, and who stays where he is writes.
        var greetings = test.Server.World.Masters.All("chat_line_masters").Where(row => row.Text("occasion") == "join_alliance").ToList();
        var heard = (await client.Get("messages"))["guild"]!;
        Assert.Equal(12, heard.Count(said => greetings.Exists(row => row.Text("message") == (string?)said["content"])));
        Assert.Equal((int)leader["id"]!, (int)(await client.List("messages/personal_chat_member_list")).Single()["receive_player"]!["id"]!);

        // As a Japanese keyboard writes it.
        static string Wide(string id) => string.Concat(id.Select(static sign => sign == '-' ? 'ー' : (char)(sign + 0xFEE0)));
    }

    [Fact]
    public async Task Residents_ask_a_player_in_who_has_no_alliance()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // One round need not bring an invitation, so it is tried until there is one. The limit
        // keeps a failing test from running forever; Single then reports it.
        for (var minute = 0; minute < 1000 && !(await client.List("guilds/invitations")).Any(); minute++)
            await test.Act(client, new Action<LocalServer.Requests.Call>(Courtesy.Live));
        var guild = (await client.List("guilds/invitations")).Single();
        await client.Post($"guilds/{guild["id"]}/join");
        Assert.Equal(((int)guild["id"]!, (string?)guild["name"]), Belongs(await client.LogIn("device")));
    }

    [Fact]
    public async Task What_members_say_stays_among_them()
    {
        await using var test = await TestServer.Start();
        using var member = await test.LogIn("member");
        using var stranger = await test.LogIn("stranger");
        var id = (int)(await Found(member, "しずかな会"))["id"]!;
        var message = new
        {
            message = new
            {
                content = "合言葉は、豆",
                kind = 2,
                guild_id = id,
            },
        };
        await stranger.Refused("messages", message);
        using var inside = await Listen(test, member);
        using var outside = await Listen(test, stranger);
        // Subscribing is the test itself: the member is let into the channel, the stranger is not.
        Assert.True(await Hears(inside, id));
        Assert.False(await Hears(outside, id));

        await member.Post("messages", message);
        // What is said in the alliance reaches a member on his private chat channel, with the
        // alliance's id to tell it apart.
        var heard = await inside.Delivery((string)member.Player["player_private_chat_ch"]!);
        Assert.Equal(("合言葉は、豆", id), ((string?)heard["data"]!["content"], (int)heard["data"]!["guild_id"]!));
        Assert.Single((await member.Get("messages"))["guild"]!);
        Assert.Empty((await stranger.Get("messages"))["guild"]!);

        await member.Post($"guilds/{id}/deactivate");
        // Dissolving has to end the subscription that is already there as well as refuse a new
        // one.
        Assert.False(test.Server.Channels.HasListeners(GuildBook.Channel(id)));
        Assert.False(await Hears(inside, id));
    }

    /// <summary>Also when he has left the channel by which he had come in, and when the server was started anew meanwhile.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whoever_was_thrown_out_hears_nothing_more_of_the_alliance(bool isRestarted)
    {
        await using var test = await TestServer.Start();
        using var owner = await test.LogIn("owner");
        using var member = await test.LogIn("member");
        var id = (int)(await Found(owner, "しずかな会"))["id"]!;
        await member.Post($"guilds/{id}/join");
        using var line = await Listen(test, member);
        Assert.True(await Hears(line, id));
        // Gives up one of the two channels that tie the line to the player, so that the server
        // cannot rely on it to find whom to cut off.
        await line.Ask("/meta/unsubscribe", new { subscription = member.Player["player_ch"] });
        if (isRestarted)
            await test.Restart();

        await owner.Post($"guilds/{id}/kick", new { player_id = member.PlayerId });

        using var again = await TestListener.Open(test.Server.Address);
        // Takes up the old line under its id over a new connection, as a client would after a
        // restart. If the old subscription came back with it, the channel would have a listener
        // again.
        again.ClientId = line.ClientId;
        // A timeout of 0 makes the server answer at once instead of holding the request until
        // there is news.
        await again.Ask("/meta/connect", new { advice = new { timeout = 0 } });
        Assert.False(test.Server.Channels.HasListeners(GuildBook.Channel(id)));
    }

    /// <summary>
    /// Subscribes to the player's own channels first, which is how the line comes to belong to him.
    /// The caller has to dispose of the listener.
    /// </summary>
    private static async Task<TestListener> Listen(TestServer test, TestClient client)
    {
        var listener = await TestListener.Greet(test.Server.Address);
        foreach (var channel in (string[])["player_ch", "player_private_chat_ch"])
            await listener.Subscribe((string)client.Player[channel]!);
        return listener;
    }

    /// <summary>
    /// Asking has an effect: after true the line stays subscribed to the alliance and goes on
    /// listening.
    /// </summary>
    private static async Task<bool> Hears(TestListener listener, int guildId) =>
        (bool)(await listener.Subscribe(GuildBook.Channel(guildId)))["successful"]!;

    internal static Task<JObject> Found(TestClient client, string name, int policy = 0) =>
        client.Post(
            "guilds",
            new
            {
                name,
                policy,
                icon_name = KeyRingPicture.PathOf(6),
            }
        );

    /// <summary>
    /// Takes the answer of a login. Without an alliance the id is 0 and the name is a fixed text,
    /// not null.
    /// </summary>
    private static (int, string?) Belongs(JObject state) => ((int)state["player"]!["guild_id"]!, (string?)state["player"]!["guild_name"]);
}
