/*
 * Follows messages on their two ways to a player: the live line that a TestListener subscribes to,
 * and the lists that a client asks for later. Several players share one server, so each test can
 * show both who receives a message and who does not. World, group and personal channels are
 * covered, along with blocks, the limit on speaking and the player's choice of stamps. Live lines
 * subscribe before anybody speaks.
 */
using LocalServer.Chat;
using LocalServer.Tests.Realtime;

namespace LocalServer.Tests.Chat;

public class ChatTests
{
    [Fact]
    public async Task What_one_says_all_hear_and_find_again()
    {
        await using var test = await TestServer.Start();
        using var speaker = await test.LogIn("speaker");
        using var listener = await test.LogIn("listener");
        using var line = await TestListener.Greet(test.Server.Address);
        await line.Subscribe("/chat/world");
        await speaker.Say(ChatChannel.World, "ただのひとりごと");
        var heard = (await line.Delivery("/chat/world"))["data"]!;
        Assert.Equal("ただのひとりごと", (string?)heard["content"]);
        Assert.Equal(speaker.PlayerId, (int)heard["player"]!["id"]!);
        // The live message and the one found later carry the same id, so a client can tell that
        // they are one.
        Assert.Equal((int)heard["id"]!, (int)(await listener.Get("messages"))["world"]!.Last!["id"]!);
    }

    [Fact]
    public async Task What_a_force_says_only_its_own_hear()
    {
        await using var test = await TestServer.Start();
        using var speaker = await test.LogIn("speaker");
        using var fellow = await test.LogIn("fellow");
        using var stranger = await test.LogIn("stranger");
        // The force is written straight into the player's record, so the test needs no founding or
        // joining.
        foreach (var (client, force) in new[] { (speaker, 1), (fellow, 1), (stranger, 2) })
            await test.Act(client, call => call.Player.Group = force);
        using var open = await TestListener.Greet(test.Server.Address);
        await open.Subscribe("/chat/world");
        using var line = await TestListener.Greet(test.Server.Address);
        // The name of this channel comes from the fellow's own player data, unlike the fixed path
        // of the world's.
        var own = (string)fellow.Player["player_private_chat_ch"]!;
        await line.Subscribe(own);
        // The order matters: the force is spoken to first. If its words leaked to the world, they
        // would be the first delivery on the open line, and the check on the world's message would
        // fail.
        await speaker.Say(ChatChannel.Group, "今夜、門の前で");
        await speaker.Say(ChatChannel.World, "おやすみなさい");
        Assert.Equal("今夜、門の前で", (string?)(await line.Delivery(own))["data"]!["content"]);
        // The first that everybody hears.
        Assert.Equal("おやすみなさい", (string?)(await open.Delivery("/chat/world"))["data"]!["content"]);
        Assert.Empty((await stranger.Get("messages"))["group"]!);
    }

    /// <summary>The world talks day and night.</summary>
    [Fact]
    public async Task What_few_have_said_they_find_again_however_much_all_others_say()
    {
        await using var test = await TestServer.Start();
        using var speaker = await test.LogIn("speaker");
        await test.Act(speaker, call => call.Player.Group = 1);
        await speaker.Say(ChatChannel.Group, "今夜、門の前で");
        // Spoken through Chatting.Say inside the server, as the limit on a client's messages would
        // stop this many. They run from 0 to 1099, so the last one heard must be "1099".
        await test.Act(speaker, static call =>
        {
            for (int i = 0; i < 1100; i++)
                Chatting.Say(call, call.Player, ChatChannel.World, $"{i}");
        });
        var heard = await speaker.Get("messages");
        // The one message to the force must outlast the 1,100 to the world, so the two may not
        // push each other out of one common list.
        Assert.Equal("今夜、門の前で", (string?)heard["group"]!.Single()["content"]);
        Assert.Equal("1099", (string?)heard["world"]!.Last!["content"]);
    }

    [Fact]
    public async Task A_letter_is_for_two()
    {
        await using var test = await TestServer.Start();
        using var writer = await test.LogIn("writer");
        using var reader = await test.LogIn("reader");
        using var stranger = await test.LogIn("stranger");
        await writer.Say(ChatChannel.Personal, "ふたりだけの話", reader.PlayerId);
        // Each asks with the other's id and must find the same single letter. Writer and receiver
        // stay as they were, whoever is asking.
        foreach (var (client, other) in new[] { (writer, reader), (reader, writer) })
        {
            var letters = await client.Post("messages/personal_messages", new { other_player_id = other.PlayerId });
            Assert.Equal(writer.PlayerId, (int)letters["personal"]!.Single()["player"]!["id"]!);
            Assert.Equal(reader.PlayerId, (int)letters["personal"]!.Single()["receive_player_id"]!);
        }
        // The stranger names the writer but took no part in the letter, so he gets nothing; nor
        // may it turn up among the world's messages.
        Assert.Empty((await stranger.Post("messages/personal_messages", new { other_player_id = writer.PlayerId }))["personal"]!);
        Assert.Empty((await stranger.Get("messages"))["world"]!);
    }

    [Fact]
    public async Task Nobody_hears_from_someone_whom_he_has_blocked()
    {
        await using var test = await TestServer.Start();
        using var writer = await test.LogIn("writer");
        using var reader = await test.LogIn("reader");
        // The block comes before the messages. The writer can still speak without an error, but
        // neither his letter nor his words to the world appear in what the reader asks for.
        await reader.Post("blocks", new { id = writer.PlayerId, reason = 1 });
        await writer.Say(ChatChannel.Personal, "聞こえますか", reader.PlayerId);
        await writer.Say(ChatChannel.World, "聞こえますか");
        Assert.Empty((await reader.Post("messages/personal_messages", new { other_player_id = writer.PlayerId }))["personal"]!);
        Assert.Empty((await reader.Get("messages"))["world"]!);
    }

    [Fact]
    public async Task Nobody_talks_faster_than_one_can_write()
    {
        await using var test = await TestServer.Start();
        using var speaker = await test.LogIn("speaker");
        using var other = await test.LogIn("other");
        // Thirty messages are let through before the clock is moved. The next is refused in the
        // personal channel as well as in the world's, so the limit belongs to the speaker and not
        // to a channel; another player can still talk.
        for (var times = 0; times < 30; times++)
            await speaker.Say(ChatChannel.World, $"{times}");
        await Assert.ThrowsAsync<InvalidOperationException>(() => speaker.Say(ChatChannel.World, "まだまだ"));
        await Assert.ThrowsAsync<InvalidOperationException>(() => speaker.Say(ChatChannel.Personal, "まだまだ", other.PlayerId));
        await other.Say(ChatChannel.World, "やっと話せます");
        // Ten seconds later there is room for at least one more message.
        test.Time.Advance(10);
        await speaker.Say(ChatChannel.World, "失礼しました");
    }

    [Fact]
    public async Task Stamps_lie_where_the_player_puts_them()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Only the stamp for element 0 is sent. Element 1 must still answer with stamp_0002, so
        // the update changes single places and does not replace the whole list.
        await client.Ask(
            "chat_stamp_favorites/update_stamp_edit_list",
            new { update_stamps = new[] { new { element = 0, stamp_name = "stamp_0007" } } }
        );
        var stamps = (await client.List("chat_stamp_favorites/stamp_edit_list"))!;
        Assert.Equal("stamp_0007", (string?)stamps.First(stamp => (int)stamp["element"]! == 0)["stamp_name"]);
        Assert.Equal("stamp_0002", (string?)stamps.First(stamp => (int)stamp["element"]! == 1)["stamp_name"]);
    }
}
