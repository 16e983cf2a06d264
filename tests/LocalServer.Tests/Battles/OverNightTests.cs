/*
 * Starts battles twenty seconds before a season, event, day or week ends, finishes them after it
 * and checks on which side they were counted. WaitUntilShortlyBefore moves the clock to that
 * point. Then either the client's own report is sent in late, as FightBeyondTheEnd does, or the
 * battle runs in the hall while the clock moves on. Most tests look at both sides of the border:
 * the old period must have gained something and the new one must begin at nothing.
 */
using LocalServer.Bounties;
using LocalServer.Duels;
using LocalServer.Events;
using LocalServer.Goals;
using LocalServer.Guilds;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Towers;
using LocalServer.Units;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Battles;

/// <summary>Battles that begin before the game's day ends and last beyond: they belong to the day on which they began.</summary>
public class OverNightTests
{
    /// <summary>
    /// Enough to start a battle before the end. Twice as much, passed after the start, lands as far
    /// behind the end.
    /// </summary>
    private const double SecondsLeft = 20;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_duel_of_a_seasons_last_night_ends_in_that_season(bool isGivenUp)
    {
        const string arena = "code_pvp_0001";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var end = await test.Act(client, static call => Season.Find(call, arena)!.Row.Time("end_at")!.Value);
        await WaitUntilShortlyBefore(test, client, end);
        // A score other than zero, so that a kept one can be told from a new one.
        await test.Act(client, static call => Season.Find(call, arena)!.Score.Points = 55);
        var rival = (await client.Post("pvp_events/top", new { event_code = arena }))["rivals"]!["player3"]!;
        var order = new
        {
            code = rival["display_id"],
            party_kind = (int)PartyKind.Duel,
            event_code = arena,
            unit_ids = client.Party,
        };
        var start = await client.Post("battles/start", order);
        // The season ends between the start and the finish, twenty seconds before this point.
        test.Time.Advance(2 * SecondsLeft);

        if (isGivenUp)
        {
            await client.Post("battles/surrender");
        }
        else
        {
            var result = await client.Post("battles/finish", new { event_code = arena, from_client = PlayedBattle.Report(test, start) });
            Assert.True((bool)result["won"]!);
            Assert.Single(result["reward"]!["event_rewards"]!);
        }

        // A victory adds 12 to the 55, and giving up leaves them. This is read before the next
        // login, after which the arena starts again at zero.
        Assert.Equal(isGivenUp ? 55 : 67, await test.Act(client, static call => Kept(call)!.Points));
        await client.LogIn("device");
        Assert.Equal(0, await test.Act(client, static call => Season.Find(call, arena)!.Score.Points));

        // Looks up the stored score without creating one, so a missing record fails the test
        // instead of passing as zero.
        static SeasonScore? Kept(Call call) => RoundRecord.Find<SeasonScore>(call, Season.Find(call, arena)!.Row);
    }

    [Fact]
    public async Task The_last_battle_of_an_event_counts_when_it_ends_after_it()
    {
        const string coin = "code_item_1032_0001";
        const string mission = "code_achievement_event_0001_02";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await WaitUntilShortlyBefore(test, client, await test.Act(client, static call => Festival(call).Row.Time("end_at")!.Value));
        // The score at the start may be other than zero, so the test compares with it and not with
        // a fixed number.
        var points = await test.Act(client, static call => Festival(call).Score.Points);

        var result = await FightBeyondTheEnd(test, client, "code_quest_event_0001_01");

        Assert.True((bool)result["won"]!);
        // The event is over by now, yet the battle's points still reach its score.
        Assert.True(await test.Act(client, static call => Festival(call).Score.Points) > points);
        Assert.Contains(result["updated_achievements"]!, static goal => (string?)goal["achievement_code"] == mission);
        // What comes after it does not.
        points = await test.Act(client, static call => Festival(call).Score.Points);
        // The same coins, given without a battle that began in time, must not raise the score.
        await test.Act(client, static call => Rewarding.Give(call, coin, 5));
        Assert.Equal(points, await test.Act(client, static call => Festival(call).Score.Points));

        // The event is found through its coin.
        static EventRound Festival(Call call) => EventRound.Of(call, call.Masters.Get("item_masters", coin))!;
    }

    [Fact]
    public async Task A_try_of_yesterday_is_none_of_todays()
    {
        const string race = "code_quest_damage_0001";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await WaitUntilShortlyBefore(test, client, await test.Act(client, static call => call.Masters.NextReset(call.Now)));
        var order = new
        {
            code = race,
            party_kind = 100,
            unit_ids = client.Party,
        };

        // Begun before the reset and played on past it, while the second one begins on the new
        // day.
        var late = await client.FightInHall(test, await client.Post("battles/start", order));
        var today = await client.FightInHall(test, await client.Post("battles/start", order));

        // Each answer shows the count of the new day: the late battle leaves it at 0 and the next
        // makes it 1.
        Assert.Equal((0, 1), (Count(late), Count(today)));

        static int Count(JObject reply) => (int)reply["quest_result"]!["quest"]!["daily_count"]!;
    }

    [Fact]
    public async Task The_last_victory_of_a_day_counts_for_what_that_day_has_asked_for()
    {
        const string tenVictories = "もうひと仕事";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await WaitUntilShortlyBefore(test, client, await test.Act(client, static call => call.Masters.NextReset(call.Now)));
        await test.Act(client, static call =>
        {
            // Both goals are one step short: nine of ten victories, and four of five dogs. The one
            // battle that follows must complete both of them.
            Progress.Count(call, GoalKind.BattlesWon, 9);
            var wanted = BountyBoard.Of(call)[0];
            // One of five dogs is still at large.
            (wanted.BountyCode, wanted.FirstCount) = ("code_bounty_0001", 4);
        });
        // Reported on the new day, when yesterday's goals can no longer be collected by hand.
        await FightBeyondTheEnd(test, client, "code_quest_free_0101_01");

        // This login sends what was reached but not collected as presents.
        await client.LogIn("device");

        var sent = await test.Act(client, static call =>
            PresentBox.Waiting(call.Records, call.Player.Id, call.Now).ConvertAll(static present => present.Subject)
        );
        // Exactly one present for each goal.
        Assert.Single(sent, $"{tenVictories}、受け取り忘れの報酬");
        Assert.Single(sent, "討伐、受け取り忘れの報酬");
        // The new day has its own counts, and the victory must not appear there a second time.
        Assert.Equal((0, 0), await test.Act(client, static call => (Today(call), BountyBoard.Of(call)[0].FirstCount)));

        // Finds the goal by the beginning of its name and fails if today's list has none like it.
        static int Today(Call call) =>
            Progress
                .Of(call)
                .Find(goal =>
                    call.Masters.Get("achievement_masters", goal.AchievementCode)
                        .Text("name")
                        .StartsWith(tenVictories, StringComparison.Ordinal)
                )!
                .KindAmount;
    }

    [Fact]
    public async Task Whoever_has_hunted_in_the_night_is_rested_in_the_morning()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Takes the first guild that has a code.
        var guild = await test.Act(client, static call => call.Records.All<Guild>().Find(static own => own.Code.Length > 0)!.Id);
        await client.Post($"guilds/{guild}/join");
        await WaitUntilShortlyBefore(test, client, await test.Act(client, static call => call.Masters.NextReset(call.Now)));
        var code = await test.Act(client, static call =>
        {
            // So many HP that two battles cannot bring the prey down. Were it dead, the last start
            // would be refused for another reason than the one tested.
            var hunt = Hunting.Of(call).Hunt;
            (hunt.Status, hunt.Since, hunt.Hp) = (HuntStatus.Hunting, call.Now, int.MaxValue / 2);
            return hunt.Code;
        });
        var order = new
        {
            code,
            party_kind = (int)PartyKind.Hunt,
            unit_ids = client.Party,
        };

        // This one belongs to the day before, so the second is the first of the new day and must
        // be allowed. Only then do the fighters need a rest, and the third start is refused.
        await client.FightInHall(test, await client.Post("battles/start", order));
        await client.FightInHall(test, await client.Post("battles/start", order));

        Assert.Contains("休みます", await client.Refused("battles/start", order));
    }

    [Fact]
    public async Task A_step_that_was_begun_on_sunday_counts_in_the_old_week()
    {
        const string tower = "code_tower_0004";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The beginning of the week names its board, so it is kept from before the clock moves.
        var week = await test.Act(client, static call => TowerTerms.Begin(call.Masters, call.Now));
        await WaitUntilShortlyBefore(test, client, week.AddDays(TowerTerms.Days));
        var run = await client.Get($"towers/{tower}?use_count=0");
        var order = new
        {
            code = run["current_step_code"],
            party_kind = (int)PartyKind.Tower,
            unit_ids = await test.Act(client, static call =>
                call.Records.Of<Unit>(call.Player.Id)
                    .Where(unit => new Climb(call, tower).ForcesOfToday.Contains(Fighters.Force(unit, call.Masters)))
                    .Take(4)
                    .Select(static unit => unit.Id)
                    .ToList()
            ),
        };

        Assert.True((bool)(await client.FightInHall(test, await client.Post("battles/start", order)))["won"]!);

        // The step counts on the board of the week in which it began, and the new week's board
        // stays empty.
        Assert.Equal((1L, 0L), await test.Act(client, call => (Height(call, week), Height(call, week.AddDays(TowerTerms.Days)))));

        // No entry on a board counts as height 0.
        static long Height(Call call, DateTime week) => Standing.Find(call, call.Player, TowerRanking.Board(tower, week))?.Value ?? 0;
    }

    /// <summary>
    /// The login comes after the jump, so that the player's day is up to date before the battle
    /// starts.
    /// </summary>
    private static async Task WaitUntilShortlyBefore(TestServer test, TestClient client, DateTime end)
    {
        test.Time.Advance((end - test.Server.World.Now).TotalSeconds - SecondsLeft);
        await client.LogIn("device");
    }

    private static async Task<JObject> FightBeyondTheEnd(TestServer test, TestClient client, string quest)
    {
        var order = new
        {
            code = quest,
            party_kind = (int)PartyKind.Main,
            unit_ids = client.Party,
        };
        var start = await client.Post("battles/start", order);
        // The clock moves between start and report, so the server gets the result of a battle
        // whose period is already over.
        test.Time.Advance(2 * SecondsLeft);
        return await client.Post("battles/finish", new { from_client = PlayedBattle.Report(test, start) });
    }
}
