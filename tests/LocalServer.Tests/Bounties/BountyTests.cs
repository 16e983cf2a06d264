/*
 * Plays through the daily bounties: which are offered, how battles count towards them and how the
 * reward is claimed. Days pass by moving the test clock and logging in again, after which the
 * offered hunts are read from the achievements. Battles are begun, run in the engine and reported
 * through Fight, and their counts come back with the hunts. The later tests change the player's
 * records or rank, or just let days go by, and look at which bounties are offered.
 */
using LocalServer.Quests;
using LocalServer.Tests.Battles;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Bounties;

public class BountyTests
{
    private const string Dogs = "code_bounty_0001";
    private const string Snails = "code_bounty_0002";
    private const string MothAndWhale = "code_bounty_0005";
    /// <summary>
    /// Days from the first login until the tests look for the snails. The clock is moved in
    /// seconds, so this makes 25 * 86,400 = 2,160,000.
    /// </summary>
    private const int DaysToSnails = 25;

    /// <summary>One of the dogs waits there.</summary>
    private const string Quest = "code_quest_free_0101_01";

    [Fact]
    public async Task Whoever_catches_all_who_are_wanted_is_paid_once_and_hunts_anew_the_next_day()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The hunt that comes first can differ from day to day, so days go by until it is the
        // dogs.
        while ((string?)(await Hunt(client))["bounty_code"] != Dogs)
        {
            test.Time.Advance(24 * 60 * 60);
            await client.LogIn("device");
        }
        var units = client.Party;
        var before = 0;
        var hunt = await Hunt(client);
        // While the hunt is still open, its reward must be refused.
        await client.Refused($"bounties/{hunt["id"]}/complete");
        while ((int)hunt["status"]! == 1)
        {
            var won = await client.Fight(test, Quest, 0, units);
            // The hunt is found again by its id in the answer to the finished battle, without
            // asking for the achievements.
            hunt = won["displayable_bounties"]!.First(row => (int)row["id"]! == (int)hunt["id"]!);
            // Each battle must raise the count by at least one, up to five in all. This also
            // bounds the loop: a battle that catches nobody fails here instead of being repeated
            // forever.
            Assert.InRange((int)hunt["first_count"]!, before + 1, 5);
            before = (int)hunt["first_count"]!;
        }

        var price = (await client.Post($"bounties/{hunt["id"]}/complete"))["reward_item"]!["item"]!;

        Assert.Equal("code_item_0000_0002", (string?)price["item_code"]);
        // A second claim is refused, and the paid hunt stays on the list with status 3 until the
        // day changes.
        await client.Refused($"bounties/{hunt["id"]}/complete");
        Assert.Equal(3, (int)(await Hunt(client))["status"]!);
        test.Time.Advance(24 * 60 * 60);
        await client.LogIn("device");
        // The new day's first hunt is open again, with status 1 and nothing counted.
        Assert.Equal((1, 0), ((int)(await Hunt(client))["status"]!, (int)(await Hunt(client))["first_count"]!));
    }

    /// <summary>An event sends a snail where none lives, and the client tells who hunts it to go there.</summary>
    [Fact]
    public async Task Who_only_visits_a_quest_counts_as_well()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        test.Time.Advance(DaysToSnails * 24 * 60 * 60);
        await client.LogIn("device");
        // If the snails are not first on this day, they must be on the next; the last assertion
        // checks the code as well as the count.
        if ((string?)(await Hunt(client))["bounty_code"] != Snails)
        {
            test.Time.Advance(24 * 60 * 60);
            await client.LogIn("device");
        }
        var units = client.Party;

        await client.Fight(test, "code_quest_free_0102_01", 0, units);

        var hunt = await Hunt(client);
        // One battle raises second_count to 1, which is kept apart from the first_count that the
        // dogs raise.
        Assert.Equal((Snails, 1), ((string?)hunt["bounty_code"], (int)hunt["second_count"]!));
    }

    /// <summary>The cutters live in the story's last quest of the woods, too, which no window leads to.</summary>
    [Fact]
    public async Task Nobody_is_wanted_who_only_lives_in_the_story()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        test.Time.Advance(DaysToSnails * 24 * 60 * 60);
        await test.Act(client, static call =>
        {
            // Takes back these quests where the player's journey holds them; one that is not found
            // is passed over.
            foreach (var quest in (string[])["free_0102_01", "free_0103_05", "free_0201_01"])
                if (new Journey(call).Find("code_quest_" + quest) is { } won)
                    call.Records.Remove(won);
        });
        // Two days in a row are checked, as a single day could show the dogs merely because it was
        // their turn.
        for (var day = 0; day < 2; day++)
        {
            test.Time.Advance(24 * 60 * 60);
            await client.LogIn("device");
            Assert.Equal(Dogs, (string?)(await Hunt(client))["bounty_code"]);
        }
    }

    /// <summary>One of the raids is held during a festival alone.</summary>
    [Fact]
    public async Task Nobody_is_wanted_who_can_not_be_met_that_day()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        test.Time.Advance(DaysToSnails * 24 * 60 * 60);
        for (var day = 0; day < 2; day++)
        {
            test.Time.Advance(24 * 60 * 60);
            await client.LogIn("device");
            var hunts = (await client.Get("achievements"))["displayable_bounties"]!.Select(hunt => (string?)hunt["bounty_code"]);
            // The moth and the whale must come last on the list on both days.
            Assert.Equal(MothAndWhale, hunts.Last());
        }
    }

    /// <summary>The whale lets nobody in below rank 15.</summary>
    [Fact]
    public async Task Nobody_is_wanted_whose_raid_does_not_let_the_player_in()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Rank 12 lies below the 15 that the raid asks for. The experience is set to 0 along with
        // it, so that none is left over from the former rank.
        await test.Act(client, static call => (call.Player.Rank, call.Player.RankExp) = (12, 0));
        for (var day = 0; day < 2; day++)
        {
            test.Time.Advance(24 * 60 * 60);
            await client.LogIn("device");
            var hunts = (await client.Get("achievements"))["displayable_bounties"]!.Select(hunt => (string?)hunt["bounty_code"]);
            Assert.DoesNotContain(MothAndWhale, hunts);
        }
    }

    /// <summary>
    /// Asks the server anew at each call, so the answer shows the state of that moment. Only the
    /// first hunt is returned; tests that care about the others read the whole list.
    /// </summary>
    private static async Task<JToken> Hunt(TestClient client) => (await client.Get("achievements"))["displayable_bounties"]![0]!;
}
