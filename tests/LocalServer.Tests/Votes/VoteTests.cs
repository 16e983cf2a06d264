/*
 * Checks the popularity vote of an event: tickets spent as votes, rewards for the player's total,
 * the residents' votes and the change of rounds. Each test starts a server and calls Enter, which
 * moves the clock to two days after an opening and sets the number of tickets. Votes then go
 * through Vote and the replies through Read or Ranking. Later rounds are reached by moving the
 * clock again and logging in.
 */
using LocalServer.Items;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Votes;

public class VoteTests
{
    private const string Event = "code_event_0006";
    private const string Ticket = "code_item_1160_0001";
    private const string Becca = "code_vote_0003";

    [Fact]
    public async Task A_ticket_is_a_vote_and_votes_together_bring_each_reward_once()
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test, tickets: 700);
        // One more than the player holds is refused as a whole; the count of 41 below shows that
        // it took no ticket.
        await client.Refused("vote_charas/vote", Vote(701));

        Assert.Equal((0, 0), Read(await client.Post("vote_charas/vote", Vote(9))));
        // Votes for different candidates add up for the rewards: 9 + 50 = 59 has passed the step
        // at 50, which brings two.
        Assert.Equal((50, 2), Read(await client.Post("vote_charas/vote", Vote(50, "code_vote_0001"))));
        // The last one comes again after every fifty.
        Assert.Equal((650, 6), Read(await client.Post("vote_charas/vote", Vote(600))));

        // 700 - 9 - 50 - 600 = 41.
        Assert.Equal(41, await test.Act(client, call => Inventory.Count(call, Ticket)));
        await client.LogIn("device");
        // The total is 659, and the last full step of fifty below it is 650.
        Assert.Equal(650, (int)client.Player["vote_received_reward_amounts"]!.Single()["last_received_amount"]!);
        // Votes are kept per candidate: 9 + 600 for Becca and 50 for the other.
        Assert.Equal([609, 50], client.Player["vote_charas"]!.Select(votes => (int)votes["amount"]!));
    }

    /// <summary>The vote is a part of an event whose coins bring the rewards of all other parts.</summary>
    [Fact]
    public async Task Coins_of_its_event_bring_nothing_that_votes_are_for()
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test, tickets: 0);
        // Counted after Enter, so that presents from the logins are not taken for rewards of the
        // coins.
        int before = await test.Act(client, Waiting);

        await test.Act(client, call => Rewarding.Give(call, "code_item_1032_0003", 49));

        Assert.Equal(before, await test.Act(client, Waiting));

        static int Waiting(Call call) => PresentBox.Waiting(call.Records, call.Player.Id, call.Now).Count;
    }

    /// <summary>Also to those who come back when the next vote has been announced.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(38)]
    public async Task The_residents_vote_too_and_the_winner_writes_to_everybody_once(int daysLater)
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test, tickets: 9000);
        var before = await Ranking(client);
        // The player has not voted yet, so these votes come from the residents.
        Assert.True(before.Sum(place => place.Votes) > 60);
        // Enough to put Becca in first place, which decides who writes the letters below.
        await client.Post("vote_charas/vote", Vote(9000));
        Assert.Equal(Becca, (await Ranking(client))[0].Code);

        test.Time.Advance(TimeSpan.FromDays(daysLater).TotalSeconds);
        await client.LogIn("device");
        // The second login must not bring the letters again: there are 2 of them, not 4.
        await client.LogIn("device");

        await client.Refused("vote_charas/vote", Vote(1));
        var letters = await test.Act(client, call => PresentBox.Waiting(call.Records, call.Player.Id, call.Now));
        Assert.Equal(2, letters.Count(letter => letter.Subject == "ベッカ「座って食った」"));
    }

    /// <summary>The next vote has the same codes.</summary>
    [Fact]
    public async Task Votes_belong_to_one_round()
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test, tickets: 100);
        await client.Post("vote_charas/vote", Vote(100));

        // One whole round later the same codes belong to a new vote, in which the player starts
        // without votes.
        test.Time.Advance(TimeSpan.FromDays(38).TotalSeconds);
        await client.LogIn("device");

        Assert.Empty(client.Player["vote_charas"]!);
        Assert.DoesNotContain(await Ranking(client), place => place.Votes < 0);
    }

    /// <summary>Two days after the vote has opened.</summary>
    private static async Task<TestClient> Enter(TestServer test, int tickets)
    {
        var client = await test.LogIn();
        var opening = await test.Act(client, call =>
            (call.Masters.Get("event_section_masters", "code_event_section_0006_03").Time("beginning_at")!.Value - call.Now)
        );
        // Rounds follow each other every 38 days. If this one opened five days ago, the next opens
        // in -5 + 38 = 33 days, and the clock moves on by 35.
        if (opening < TimeSpan.Zero)
            opening += TimeSpan.FromDays(38);
        test.Time.Advance((opening + TimeSpan.FromDays(2)).TotalSeconds);
        await client.LogIn("device");
        // Puts in the difference, so the stock ends at exactly the number asked for. It is
        // negative when the player holds more, as it can be with 0 tickets.
        await test.Act(client, call =>
            Inventory.Put(call.Records, call.Player.Id, Ticket, tickets - Inventory.Count(call, Ticket), call.Now)
        );
        return client;
    }

    private static object Vote(int amount, string candidate = Becca) =>
        new
        {
            event_code = Event,
            vote_code = candidate,
            vote_amount = amount,
        };

    private static (int LastAmount, int Rewards) Read(JObject reply) => ((int)reply["last_amount"]!, reply["rewards"]!.Count());

    /// <summary>
    /// Keeps the order of the reply, so index 0 is the first place.
    /// </summary>
    private static async Task<List<(string Code, int Votes)>> Ranking(TestClient client) =>
        [
            .. (await client.Get($"vote_charas/ranking?event_code={Event}"))["rankings"]!.Select(place =>
                ((string)place["vote_code"]!, (int)place["total_amount"]!)
            ),
        ];
}
