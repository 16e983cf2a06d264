/*
 * Checks the server's live connection, which speaks Bayeux over a WebSocket, from the handshake to
 * the fate of messages that were not heard. A TestListener greets the server and so gets its
 * client id, then subscribes; the test publishes through test.Server.Channels, and Delivery or
 * Reply picks the awaited message out of what has arrived. Two things outlive a line: the client
 * id, with which a new line takes up the old client, and the seq of a delivery. A subscription
 * must be answered before the test publishes, and a waiting connect goes by the test clock.
 */
using System.Net.WebSockets;
using LocalServer.Requests;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Realtime;

public class BayeuxTests
{
    private const string Channel = "/chat/world";

    [Fact]
    public async Task Whoever_listens_hears()
    {
        await using var test = await TestServer.Start();
        using var listener = await TestListener.Greet(test.Server.Address);
        Assert.True((bool)(await listener.Subscribe(Channel))["successful"]!);
        test.Server.Channels.Publish("/chat/other", new { content = "unheard" });
        // Content goes in with a capital and arrives as content. A delivery bears no id, so it can
        // not be taken for a reply, which is found by its id.
        test.Server.Channels.Publish(Channel, new { Content = "こんばんは" });
        var delivery = await listener.Delivery(Channel);
        Assert.Equal("こんばんは", (string?)delivery["data"]!["content"]);
        Assert.Null(delivery["id"]);
    }

    /// <summary>
    /// Patterns, a channel of the protocol itself and an empty name get a reply that says no,
    /// rather than silence or a cut line.
    /// </summary>
    [Theory]
    [InlineData("/player/*")]
    [InlineData("/**")]
    [InlineData("/meta/connect")]
    [InlineData("")]
    public async Task Nobody_listens_to_what_he_can_not_name(string channel)
    {
        await using var test = await TestServer.Start();
        using var listener = await TestListener.Greet(test.Server.Address);
        Assert.False((bool)(await listener.Subscribe(channel))["successful"]!);
    }

    [Fact]
    public async Task Clients_publish_nothing_but_commands()
    {
        await using var test = await TestServer.Start();
        using var listener = await TestListener.Greet(test.Server.Address);
        // The listener has shaken hands, so the refusal is for the publishing and not for an
        // unknown client.
        Assert.False((bool)(await listener.Ask(Channel, new { data = new { content = "forged" } }))["successful"]!);
    }

    [Fact]
    public async Task A_connect_is_answered_when_its_time_is_over()
    {
        await using var test = await TestServer.Start();
        using var listener = await TestListener.Greet(test.Server.Address);
        // Send and not Ask: the server holds a connect back, and Ask would wait for a reply that
        // comes only once the clock has moved.
        await listener.Send("/meta/connect", new { connectionType = "websocket" }, id: "waiting");
        // Answered after it was heard.
        await listener.Subscribe(Channel);
        // Moved before the connect had arrived, the clock would not shorten its waiting, and the
        // reply would stay out.
        test.Time.Advance(10);
        Assert.True((bool)(await listener.Reply("waiting"))["successful"]!);
    }

    [Fact]
    public async Task An_unknown_client_is_told_to_shake_hands()
    {
        await using var test = await TestServer.Start();
        // Open leaves out the handshake, so the server has given this line no id.
        using var listener = await TestListener.Open(test.Server.Address);
        listener.ClientId = "nobody";
        var reply = await listener.Ask("/meta/connect", new { connectionType = "websocket" });
        Assert.False((bool)reply["successful"]!);
        Assert.Equal("handshake", (string?)reply["advice"]!["reconnect"]);
    }

    [Theory]
    [InlineData("rubbish")]
    [InlineData("{\"channel\":")]
    [InlineData("[]")]
    [InlineData("[1, null, \"x\"]")]
    [InlineData("{\"channel\": 7, \"clientId\": {}, \"id\": []}")]
    public async Task Rubbish_does_not_end_the_line(string frame)
    {
        await using var test = await TestServer.Start();
        using var listener = await TestListener.Greet(test.Server.Address);
        // Goes out as it stands, without the channel, clientId and id that Send would add. The
        // subscription answered on the same socket shows that the server reads on.
        await listener.SendText(frame);
        Assert.True((bool)(await listener.Subscribe(Channel))["successful"]!);
    }

    /// <summary>
    /// Here the JSON is sound and only the fields have the wrong shape. Send sets channel, clientId
    /// and id over them, so the refusal can be matched to its message.
    /// </summary>
    [Theory]
    [InlineData("/meta/subscribe", "{'subscription': [null]}")]
    [InlineData("/meta/subscribe", "{'subscription': [{}]}")]
    [InlineData("/meta/handshake", "{'supportedConnectionTypes': [{}]}")]
    [InlineData("/battle/1/command", "{'data': {'player_id': [], 'client_id': null}}")]
    public async Task A_message_without_sense_is_refused_and_the_line_goes_on(string channel, string fields)
    {
        await using var test = await TestServer.Start();
        using var listener = await TestListener.Greet(test.Server.Address);
        // Nobody waits for this reply. It is enough that an advice that is a text, and not an
        // object, leaves the line open for what follows.
        await listener.Send("/meta/connect", new { advice = "rubbish" });
        Assert.False((bool)(await listener.Ask(channel, JObject.Parse(fields)))["successful"]!);
        Assert.True((bool)(await listener.Subscribe(Channel))["successful"]!);
    }

    [Fact]
    public async Task What_was_not_heard_comes_again_on_the_next_line_and_never_back_to_the_old_one()
    {
        await using var test = await TestServer.Start();
        using var cut = await TestListener.Greet(test.Server.Address);
        await cut.Subscribe(Channel);
        test.Server.Channels.Publish(Channel, new { content = "one" });
        // The client has read this one, but no connect has told the server so. It must be kept and
        // sent again together with the second.
        var first = await cut.Delivery(Channel);
        cut.Dispose();
        test.Server.Channels.Publish(Channel, new { content = "two" });

        using var again = await TestListener.Open(test.Server.Address);
        // With the old id the new line takes up the old client and his subscription. The connect
        // then brings what was kept, in the order in which it was published.
        again.ClientId = cut.ClientId;
        await again.Send("/meta/connect", new { connectionType = "websocket" });
        // Nobody knows whether the first was heard: its number says that it is the same.
        Assert.Equal((long)first["seq"]!, (long)(await again.Delivery(Channel))["seq"]!);
        Assert.Equal("two", (string?)(await again.Delivery(Channel))["data"]!["content"]);
    }

    [Fact]
    public async Task Nothing_is_kept_for_whoever_has_left()
    {
        await using var test = await TestServer.Start();
        using (var listener = await TestListener.Greet(test.Server.Address))
            await listener.Subscribe(Channel);
        // The server may hear later than this test that the line is cut.
        await TestServer.Until(
            () => !test.Server.Channels.HasListeners(Channel),
            () =>
            {
                // Both steps belong inside the waiting: a single jump of the clock could come
                // before the server has noticed the cut, and would be wasted.
                test.Time.Advance(301);
                test.Server.Channels.Publish(Channel, new { content = "誰かいますか" });
            }
        );
    }

    /// <summary>Whoever heard of two totals the other way round would be left with the older one.</summary>
    [Fact]
    public async Task However_many_change_something_at_once_the_news_comes_in_the_order_of_the_changes()
    {
        await using var test = await TestServer.Start();
        using var listener = await TestListener.Greet(test.Server.Address);
        await listener.Subscribe(Channel);
        var total = 0;
        // Raising the total and telling of it happen in one call, so the number in a message is
        // the place of its change among the 500. A 3 that came before the 2 would fail where 2 is
        // expected.
        await Task.WhenAll(
            Enumerable.Range(0, 500).Select(_ => Call.Act(test.Server.World, call => call.Tell(Channel, new { Total = ++total })))
        );
        for (var expected = 1; expected <= total; expected++)
            Assert.Equal(expected, (int)(await listener.Delivery(Channel))["data"]!["total"]!);
    }

    /// <summary>Between two signs of life of a client, all the world can talk.</summary>
    [Fact]
    public async Task However_much_is_said_the_news_of_a_battle_arrives()
    {
        const string battle = "/news/of/a/battle";
        await using var test = await TestServer.Start();
        using var listener = await TestListener.Greet(test.Server.Address);
        await listener.Subscribe(Channel);
        await listener.Subscribe(battle);
        // He reads up to each hundredth number and so lies at most 100 messages behind, though he
        // sends no connect that would say so. After 19,900 he stops, and 99 chat messages still
        // stand before the news of the battle.
        for (var number = 0; number < 20_000; number++)
        {
            test.Server.Channels.Publish(Channel, new { content = new string('あ', 20), number });
            // He reads it all, and has only not said so yet.
            if (number % 100 == 0)
                while ((int)(await listener.Delivery(Channel))["data"]!["number"]! < number) { }
        }
        test.Server.Channels.Publish(battle, new { content = "won" });
        Assert.Equal("won", (string?)(await listener.Delivery(battle))["data"]!["content"]);
    }

    /// <summary>In a large raid more happens between two connects than the server keeps for whoever may not have heard it.</summary>
    [Fact]
    public async Task However_much_happens_in_a_battle_whoever_listens_hears_its_end()
    {
        const string battle = "/news/of/a/battle";
        const int blows = 3000;
        await using var test = await TestServer.Start();
        using var listener = await TestListener.Greet(test.Server.Address);
        await listener.Subscribe(battle);
        var connect = 0;
        await Connect();
        // 3,000 blows of 1,000 characters make 3 million, read in 30 rounds. As 3,000 is a
        // multiple of 100, the last round waits for the last blow itself.
        for (var number = 1; number <= blows; number++)
        {
            test.Server.Channels.Publish(battle, new { content = new string('x', 1000), number });
            if (number % 100 != 0)
                continue;
            Assert.True(test.Server.Channels.HasListeners(battle), $"He counts as gone after {number} blows.");
            // Must come before HasReply, which sees only what has been read. Each connect has a
            // number of its own, so the answer to an earlier one is not taken for that of the
            // newest.
            while ((int)(await listener.Delivery(battle))["data"]!["number"]! < number) { }
            // As a client does, he follows an answered connect with the next one.
            if (listener.HasReply($"connect {connect}"))
                await Connect();
        }

        async Task Connect()
        {
            await listener.Send("/meta/connect", new { connectionType = "websocket" }, $"connect {++connect}");
            // Its answer shows that the server has taken the connect as well.
            await listener.Subscribe(battle);
        }
    }

    /// <summary>Whoever reads nothing would fill the memory. On a new line he hears what he has missed.</summary>
    [Fact]
    public async Task Whoever_lies_too_far_behind_is_cut_off_and_catches_up()
    {
        const string battle = "/news/of/a/battle";
        await using var test = await TestServer.Start();
        using var cut = await TestListener.Greet(test.Server.Address);
        await cut.Subscribe(Channel);
        await cut.Subscribe(battle);
        // Said first, so it is the oldest of what he misses, and the flood on the other channel
        // must not push it out.
        test.Server.Channels.Publish(battle, new { content = "won" });
        // Nothing is read meanwhile. An あ takes three bytes in UTF-8, so about 12 MB pile up for
        // this line.
        for (var number = 0; number < 4000; number++)
            test.Server.Channels.Publish(Channel, new { content = new string('あ', 1000) });
        // Nothing is published on this channel, so Delivery reads on until the socket breaks. If
        // its patience ran out instead, the exception would be one of cancelling, and the test
        // would fail.
        await Assert.ThrowsAnyAsync<WebSocketException>(() => cut.Delivery("/never"));

        using var again = await TestListener.Open(test.Server.Address);
        again.ClientId = cut.ClientId;
        await again.Send("/meta/connect", new { connectionType = "websocket" });
        Assert.Equal("won", (string?)(await again.Delivery(battle))["data"]!["content"]);
    }

    [Fact]
    public async Task A_client_goes_on_listening_to_a_server_that_was_started_again()
    {
        await using var test = await TestServer.Start();
        using var before = await TestListener.Greet(test.Server.Address);
        await before.Subscribe(Channel);
        test.Server.Channels.Publish(Channel, new { content = "before" });
        var last = await before.Delivery(Channel);
        test.Time.Advance(1);
        await test.Restart();

        using var after = await TestListener.Open(test.Server.Address);
        after.ClientId = before.ClientId;
        // A connect with a timeout of 0 is answered at once, so Ask can wait for it. No new
        // subscription follows: the server has to know the client and his channel from before the
        // restart.
        await after.Ask("/meta/connect", new { connectionType = "websocket", advice = new { timeout = 0 } });
        test.Server.Channels.Publish(Channel, new { content = "after" });
        // The numbers go on rising across the restart. If they began anew, a new message could
        // bear the number of an earlier one and pass for the same.
        Assert.True((long)(await after.Delivery(Channel))["seq"]! > (long)last["seq"]!);
    }

    [Fact]
    public async Task A_message_that_comes_again_is_carried_out_once()
    {
        await using var test = await TestServer.Start();
        using var listener = await TestListener.Greet(test.Server.Address);
        // The id is given by hand so that the same message can be sent twice. It does not clash
        // with the counter, which gave 1 to the handshake and gives 2 to the unsubscribe.
        var first = await listener.Ask("/meta/subscribe", new { subscription = Channel }, id: "7");
        await listener.Ask("/meta/unsubscribe", new { subscription = Channel });
        // The first reply comes over again, but nobody listens afterwards: a subscription carried
        // out anew would have undone the unsubscribe.
        Assert.Equal(first, await listener.Ask("/meta/subscribe", new { subscription = Channel }, id: "7"), JToken.EqualityComparer);
        Assert.False(test.Server.Channels.HasListeners(Channel));
    }
}
