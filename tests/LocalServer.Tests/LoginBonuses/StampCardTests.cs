/*
 * Follows the stamp cards through logins on days that the test sets by moving the server's clock.
 * The first login of a day stamps the cards that apply and lays a present in the box for it; later
 * ones on that day bring nothing. The reply names the day that comes next on a card, so DayOf
 * gives 2 right after the first stamp and null when there was none.
 */
using System.Globalization;
using LocalServer.Bounties;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.LoginBonuses;

public class StampCardTests
{
    /// <summary>
    /// The first card starts over when it is full, the second ends for good, and the third comes
    /// only after a long absence.
    /// </summary>
    private const string everyDay = "code_login_bonus_0001";
    private const string ofTheFestival = "code_login_bonus_0002";
    private const string forComingBack = "code_login_bonus_0003";

    [Fact]
    public async Task The_first_login_of_a_day_brings_a_stamp_and_its_present()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Equal(2, DayOf(everyDay, client.State));
        Assert.Equal(2, DayOf(ofTheFestival, client.State));
        Assert.Equal(Waiting(await client.Get("present_boxes")).Count, (int)client.Player["badge"]!["present"]!);

        // A second login on the same day brings no stamp, and asking for the bonuses directly
        // doesn't either.
        await client.LogIn("device");
        Assert.Empty(client.State["login_bonus"]!);
        Assert.Empty((await client.Get("users/login_bonus"))["login_bonuses"]!);

        test.Time.Advance(day);
        await client.LogIn("device");
        Assert.Equal(3, DayOf(everyDay, client.State));
        var presents = Waiting(await client.Get("present_boxes"));
        // Two stamps have brought the presents for days 1 and 2, while the card already names day
        // 3.
        Assert.Contains("夜ふかし手帳 1日目", presents);
        Assert.Contains("夜ふかし手帳 2日目", presents);
    }

    /// <summary>The wanted hang out with the stamps.</summary>
    [Fact]
    public async Task A_day_begins_at_four_and_brings_its_stamp_and_its_bounties_once()
    {
        (string Now, bool IsNewDay)[] visits =
        [
            ("04-03 04:00:00", true),
            ("04-03 23:59:59", false),
            ("04-04 00:00:00", false),
            ("04-04 03:59:59", false),
            ("04-04 04:00:00", true),
            ("04-04 04:00:00", false),
        ];
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        foreach (var (now, isNewDay) in visits)
        {
            test.Time.Set(DateTimeOffset.Parse($"2026-{now}Z", CultureInfo.InvariantCulture));
            await client.LogIn("device");
            var ordered = await test.Server.World.Database.Run(records =>
            {
                // A bounty that stands as ordered is a new one. Marking it completed lets the next
                // visit tell whether another has been ordered since.
                var bounty = records.Find<Bounty>(Bounty.KeyOf(client.PlayerId, BountyCategory.Enemies))!;
                var isNew = bounty.Status == BountyStatus.Ordered;
                bounty.Status = BountyStatus.Completed;
                return isNew;
            });

            // The time is on both sides only so that a failure shows which visit it was.
            Assert.Equal((now, isNewDay, isNewDay), (now, DayOf(everyDay, client.State) is not null, ordered));
        }
    }

    [Fact]
    public async Task A_full_card_is_followed_by_a_new_one_unless_it_belongs_to_an_event()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var told = new List<(int? EveryDay, int? Festival)>();
        for (var i = 0; i < 8; i++)
        {
            told.Add((DayOf(everyDay, client.State), DayOf(ofTheFestival, client.State)));
            test.Time.Advance(day);
            await client.LogIn("device");
        }
        // The everyday card names 1 after its seventh stamp, as a new one begins. The festival
        // card gets its fifth and last stamp on the fifth day; from then on it has no entry, and
        // its detail stays at 6.
        Assert.Equal([(2, 2), (3, 3), (4, 4), (5, 5), (6, 6), (7, null), (1, null), (2, null)], told);
        Assert.Equal(6, (int)(await client.Get($"login_bonus/detail?code={ofTheFestival}"))["day"]!);
    }

    [Fact]
    public async Task Who_learns_his_first_steps_gets_his_first_stamp_after_them()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        // The login right after the player is made brings no stamp. It comes only when the bonuses
        // are asked for.
        await client.Post("players");
        await client.LogIn("device");
        Assert.Empty(client.State["login_bonus"]!);

        Assert.Contains((await client.Get("users/login_bonus"))["login_bonuses"]!, bonus => (string?)bonus["login_bonus_code"] == everyDay);
    }

    [Fact]
    public async Task Whoever_was_long_away_finds_his_seat_kept()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Null(DayOf(forComingBack, client.State));
        // Fifteen days away bring the third card out. It goes on to its next day at the following
        // login, although he has been away only a day by then.
        test.Time.Advance(15 * day);
        await client.LogIn("device");
        Assert.Equal(2, DayOf(forComingBack, client.State));
        Assert.Contains("ユズリ「お席のこと」", Waiting(await client.Get("present_boxes")));
        test.Time.Advance(day);
        await client.LogIn("device");
        Assert.Equal(3, DayOf(forComingBack, client.State));
    }

    /// <summary>
    /// In seconds, as the test clock is advanced.
    /// </summary>
    private const int day = 24 * 3600;

    /// <summary>The day that comes next on the card; none when it got no stamp.</summary>
    private static int? DayOf(string card, JObject login) =>
        (int?)login["login_bonus"]!.FirstOrDefault(bonus => (string?)bonus["login_bonus_code"] == card)?["day"];

    /// <summary>
    /// Subjects of the presents that can still be received, in the order of the reply.
    /// </summary>
    private static List<string?> Waiting(JObject box) =>
        [.. box["receivable_present_boxes"]!.Select(present => (string?)present["subject"])];
}
