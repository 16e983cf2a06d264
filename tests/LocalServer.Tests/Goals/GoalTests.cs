/*
 * Plays a player's goals against a running test server: daily, weekly, lasting, event and
 * round-bound ones, and those of the book. A test starts its own TestServer, logs a client in and
 * moves progress either by requests or by a Call inside test.Act, which goes straight to the
 * game's own classes. The outcome is then mostly read back over the achievements requests, so that
 * what the client would be told is checked and not only what is stored. Time moves through
 * test.Time, and a further login brings the client's Player and State up to date after a claim or
 * a jump in time.
 */
using System.Globalization;
using LocalServer.Bounties;
using LocalServer.Goals;
using LocalServer.Presents;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Tests.Battles;
using LocalServer.Units;
using Newtonsoft.Json.Linq;
using Rules.Lessons;

namespace LocalServer.Tests.Goals;

/// <summary>
/// The bare numbers compared with "status" are steps of a goal: 1 is open, 2 is reached and waiting
/// to be fetched, 3 is rewarded.
/// </summary>
public class GoalTests
{
    /// <summary>
    /// A single players/home_tap reaches this goal and it opens again each day, so it serves
    /// wherever a test needs something to claim without a battle.
    /// </summary>
    private const string Greeting = "code_achievement_0002";

    [Fact]
    public async Task A_goal_is_reached_once_a_day_and_rewarded_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Taken before the claim, because the reward is proved by the difference: one payment
        // gives 10 more, a second one would give 20.
        var stamina = (int)client.Player["ap"]!;
        await client.Post("players/home_tap");
        var goal = await Find(client, Greeting);
        Assert.Equal(2, (int)goal["status"]!);

        var reply = await client.Post($"achievements/{goal["id"]}/complete", new { is_memorial = false });
        Assert.Equal("code_item_1004_0001", (string?)reply["reward_items"]![0]!["item"]!["item_code"]);
        // The goal is rewarded by now, so the same claim has to fail; the stamina read after the
        // login shows that nothing was paid on the side.
        await client.Refused($"achievements/{goal["id"]}/complete", new { is_memorial = false });
        await client.LogIn("device");
        Assert.Equal(stamina + 10, (int)client.Player["ap"]!);

        // A whole day crosses the border at four exactly once, whatever the hour the test started
        // at.
        test.Time.Advance(24 * 60 * 60);
        Assert.Equal(1, (int)(await Find(client, Greeting))["status"]!);
    }

    [Fact]
    public async Task A_won_battle_tells_which_goals_it_has_moved()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.Party;

        var won = await client.Fight(test, "code_quest_main_0101_20", 0, units);

        // The amounts are totals and not steps. Building a dictionary also fails the test if the
        // same goal were reported twice for one battle.
        var moved = won["updated_achievements"]!.ToDictionary(goal => (string)goal["achievement_code"]!, goal => (int)goal["kind_amount"]!);
        Assert.Equal(1, moved["code_achievement_0040"]);
        Assert.Equal(1, moved["code_achievement_0001"]);
        // The ready player has won before.
        Assert.InRange(moved["code_achievement_0055"], 100, 999);
    }

    /// <param name="mission">The first asks for free quests, the second for one with conditions.</param>
    [Theory]
    [InlineData("code_achievement_0049", 4, "free_0101_01", "event_0001_01", "challenge_0101_01", "collect_0101_01", "main_0101_20")]
    [InlineData("code_achievement_0042", 1, "free_0101_01")]
    [InlineData("code_achievement_0042", 1, "challenge_0101_01")]
    [InlineData("code_achievement_0042", 0, "collect_0101_01", "main_0101_20")]
    public async Task Whatever_an_area_of_the_map_offers_is_a_free_quest_and_some_have_conditions(
        string mission,
        int counted,
        params string[] quests
    )
    {
        // Of the five quests in the first case four count, since the main quest is no free quest.
        // The other cases split the conditions: the free and the challenge quest bring 1 each,
        // collecting and the main quest together bring 0.
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The ready player may have progress already, so only the growth is compared and not the
        // total.
        var before = await Amount();

        await test.Act(client, call =>
        {
            // Counts the quest without a battle being fought, so nothing but its master row
            // decides which missions move.
            foreach (var quest in quests)
                Progress.CountQuest(call, Samples.Masters.Get("quest_masters", "code_quest_" + quest));
        });

        Assert.Equal(before + counted, await Amount());

        // A mission that is missing from the list is read as 0, so a case that moves nothing can
        // be compared like the others.
        async Task<int> Amount() =>
            (int?)
                (await client.Get("achievements"))["achievements"]!
                    .FirstOrDefault(goal => (string?)goal["achievement_code"] == mission)
                    ?["kind_amount"]
            ?? 0;
    }

    /// <summary>He has met them before this was counted. Battles that are read over show nobody what the enemies can do.</summary>
    [Fact]
    public async Task The_book_counts_whom_the_player_has_beaten_what_he_saw_and_how_far_a_soul_has_come()
    {
        const string quest = "code_quest_main_0101_20";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var unit = client.State["units"]!.First(unit => (string?)unit["enhancement_code"] == "");
        // Follows the quest to its enemy groups and these to their enemies. Repeats stay in the
        // list on purpose, since an enemy who stands there twice is also beaten twice.
        var enemies = Samples
            .Masters.Get("quest_masters", quest)
            .Texts("target_codes")
            .SelectMany(group => Samples.Masters.Get("enemy_group_masters", group).Texts("enemy_unit_codes"))
            .Select(code => Samples.Masters.Get("enemy_unit_masters", code))
            .ToList();
        var name = enemies[0].Text("name_group");
        var skill = Samples.Masters.Get("active_ability_masters", enemies[0].Texts("active_ability_codes").First()).Text("group_code");
        // Enemies are told apart by name group and not by code, so different master rows with the
        // same group add up here.
        var count = enemies.Count(enemy => enemy.Text("name_group") == name);

        var (beaten, seen) = (await Counted("11", name), await Counted("12", skill));
        // The lower bound says that the player comes with at least one win over this quest in his
        // book, before the test has fought at all.
        Assert.InRange(beaten, count, 150);
        await client.Fight(test, quest, 0, client.Party);
        Assert.Equal((beaten + count, seen + count), (await Counted("11", name), await Counted("12", skill)));
        await test.Act(client, call =>
        {
            // Stands for two battles that were read over: beaten grows by twice the count and seen
            // stays. With a count of 2, beaten has risen by 2 for the fight and by 4 here, 6 in
            // all, while seen has risen by 2.
            Observation.CountBeaten(call, Samples.Masters.Get("quest_masters", quest).Texts("target_codes"), 2);
            Growth.SetSoulRank(call.Records.Find<Unit>((int)unit["id"]!)!, 4, call.Masters);
        });

        Assert.Equal((beaten + 3 * count, seen + count), (await Counted("11", name), await Counted("12", skill)));
        // The same soul rank of 4 is read from two rows of this unit. The row with code 3 stops at
        // 3, as it asks for no more, and the row with code 6 shows the full 4.
        Assert.Equal(3, await Counted("10", "3"));
        Assert.Equal(4, await Counted("10", "6"));

        // Looks up the code of the goal in the masters by kind and kind code, then its amount in
        // the book. Rows of kind 10 exist per unit, so they must match the chosen unit as well. A
        // goal the book does not list gives 0, but a missing master row throws.
        async Task<int> Counted(string kind, string code)
        {
            var row = Samples
                .Masters.All("achievement_masters")
                .Last(row =>
                    row.Text("kind") == kind
                    && row.Text("kind_code") == code
                    && (kind != "10" || row.Text("unit_code") == (string?)unit["unit_code"])
                );
            var goal = (await client.List("achievements/book")).FirstOrDefault(goal =>
                (string?)goal["achievement_code"] == row.Text("code")
            );
            return (int?)goal?["kind_amount"] ?? 0;
        }
    }

    [Fact]
    public async Task All_that_is_reached_can_be_taken_at_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Post("players/home_tap");

        // The tap has made just one goal ready, so the answer has to name that one and nothing
        // else.
        var reply = await client.Post("achievements/complete_all", new { category = 0 });

        Assert.Equal([Greeting], reply["achievement_codes"]!.Select(code => (string?)code));
        // Unlike a single claim, asking for everything when nothing is ready is no error: it
        // answers with an empty list.
        Assert.Empty((await client.Post("achievements/complete_all", new { category = 0 }))["achievement_codes"]!);
    }

    [Fact]
    public async Task Whoever_took_a_reward_before_a_title_belonged_to_it_gets_the_title_once()
    {
        const string title = "code_item_1100_0005";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Equal(0, Count());
        // Writes the status past the claim, so the goal counts as rewarded although no title was
        // handed out. The goal's row has to exist already, or the lookup gives null and the test
        // breaks here.
        await test.Server.World.Database.Run(records =>
            records.Find<Goal>(client.PlayerId, "code_achievement_0094")!.Status = GoalStatus.Rewarded
        );
        // The first login makes up for the missing title; the second shows that this is remembered
        // and not repeated.
        for (var logins = 0; logins < 2; logins++)
        {
            await client.LogIn("device");
            Assert.Equal(1, Count());
        }

        // Adds up the numbers and not the rows, so a second title is noticed whether it comes as a
        // row of its own or as a higher number.
        int Count() =>
            client.State["items"]!.Where(static item => (string?)item["item_code"] == title).Sum(static item => (int)item["num"]!);
    }

    [Fact]
    public async Task What_an_event_gives_has_to_be_fetched_while_it_lasts()
    {
        const string festival = "code_achievement_0019";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.Party;
        // Three wins bring the goal to status 2. It is left unclaimed, so that only the end of the
        // event can be the reason for the refusal below.
        for (var i = 0; i < 3; i++)
            await client.Fight(test, "code_quest_main_0101_20", 0, units);
        var goal = await Find(client, festival);
        Assert.Equal(2, (int)goal["status"]!);

        test.Time.Advance(30 * 24 * 60 * 60);
        await client.LogIn("device");

        // The id comes from before the jump, so the claim names a goal that had really been
        // reached.
        await client.Refused($"achievements/{goal["id"]}/complete", new { is_memorial = false });
        // Claiming everything must not be a way around the end of the event either.
        Assert.Empty((await client.Post("achievements/complete_all", new { category = 6 }))["achievement_codes"]!);
    }

    /// <summary>The first login after its end, when the next round is told already, and when that has begun.</summary>
    [Theory]
    [InlineData(12)]
    [InlineData(25)]
    [InlineData(39)]
    public async Task What_was_reached_in_a_round_comes_as_a_present_and_the_next_begins_anew(int daysLater)
    {
        const string cleaning = "code_achievement_0020";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Thirty wins at once reach the goal, and nobody fetches it before the round ends.
        await test.Act(client, call => Progress.Count(call, GoalKind.BattlesWon, 30));
        Assert.Equal(2, (int)(await Find(client, cleaning))["status"]!);

        test.Time.Advance(TimeSpan.FromDays(daysLater).TotalSeconds);
        // The reward is sent at a login, so a second one is needed to show that it is not sent
        // again.
        for (var logins = 0; logins < 2; logins++)
            await client.LogIn("device");

        var sent = await test.Act(client, call =>
            PresentBox
                .Waiting(call.Records, call.Player.Id, call.Now)
                .Count(present => present.Subject == "祭りの大掃除、受け取り忘れの報酬")
        );
        // This goal comes as two presents; sending them at both logins would make four.
        Assert.Equal(2, sent);
        // Once the presents are out the goal may no longer wait to be fetched, or it would pay
        // twice.
        Assert.NotEqual(2, (int)(await Find(client, cleaning))["status"]!);
        // Brings each case to the same day 39, when the next round runs: 12 + 27, 25 + 14 or 39 +
        // 0.
        test.Time.Advance(TimeSpan.FromDays(39 - daysLater).TotalSeconds);
        await test.Act(client, call => Progress.Count(call, GoalKind.BattlesWon, 7));
        // Seven wins have to show as 7. An amount of 37 would mean that the 30 of the last round
        // were carried over.
        var anew = await Find(client, cleaning);
        Assert.Equal((1, 7), ((int)anew["status"]!, (int)anew["kind_amount"]!));
    }

    /// <summary>Steps that souls, crystals and several at once have brought count as well.</summary>
    [Fact]
    public async Task Lasting_goals_of_growth_ask_what_the_fighters_have()
    {
        const string manyRanks = "code_achievement_0077";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Who stands there has come so far when it asked for more.
        await test.Act(client, call =>
        {
            // The result is dropped. The call stands before the lookup, which takes it for granted
            // that the player has a row for this goal.
            Progress.Of(call);
            var goal = call.Records.Find<Goal>(call.Player.Id, manyRanks)!;
            (goal.KindAmount, goal.Status) = (320, GoalStatus.Open);
            RaiseAll(call, 18);
        });

        // The stored 320 lies above what the goal asks for now. It is cut to 300 and the goal
        // counts as reached, instead of staying open with too high an amount.
        Assert.Equal((2, 300), ((int)(await Find(client, manyRanks))["status"]!, (int)(await Find(client, manyRanks))["kind_amount"]!));
        // This goal follows the fighters themselves and not a tally of steps. A fighter begins at
        // grade 1, which is no step yet, so grades 1, 3 and 4 would make 0 + 2 + 3 = 5.
        Assert.Equal(
            await test.Act(client, static call => call.Records.Of<Unit>(call.Player.Id).Sum(static unit => unit.Grade - 1)),
            (int)(await Find(client, "code_achievement_0080"))["kind_amount"]!
        );
    }

    [Fact]
    public async Task What_no_fighter_can_do_any_more_counts_as_done_each_day()
    {
        const string soulOfToday = "code_achievement_0044";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // One rank below the top there is still something to do, so the goal is not given for free
        // and does not even appear in the list.
        await test.Act(client, call => RaiseAll(call, 17));
        Assert.DoesNotContain((await client.Get("achievements"))["achievements"]!, static goal =>
            (string?)goal["achievement_code"] == soulOfToday
        );
        await test.Act(client, call => RaiseAll(call, 18));
        // Two days are played to show that the goal is given anew: it is ready, gets claimed, and
        // is ready again after the next border.
        for (var day = 0; day < 2; day++)
        {
            var goal = await Find(client, soulOfToday);
            Assert.Equal(2, (int)goal["status"]!);
            await client.Post($"achievements/{goal["id"]}/complete", new { is_memorial = false });
            Assert.Equal(3, (int)(await Find(client, soulOfToday))["status"]!);
            test.Time.Advance(24 * 60 * 60);
            await client.LogIn("device");
        }
    }

    /// <summary>Battles take the first four to the limit of his rank, and nothing else can be done for them yet.</summary>
    [Fact]
    public async Task Nobody_has_raised_his_fighters_before_he_can()
    {
        const string today = "code_achievement_0043";
        // Needs a player who has not been through the lessons, so he starts fresh and is made by
        // the request to players.
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players");
        await client.LogIn("device");
        await test.Act(client, static call =>
        {
            // Rank 5 and job level 5 put the fighters at their limit. That alone must not count as
            // done, or a beginner would be given the goal before he could work for it.
            call.Player.Rank = 5;
            call.Records.Of<Unit>(call.Player.Id).ForEach(static unit => unit.JobLevel = 5);
        });
        Assert.DoesNotContain((await client.Get("achievements"))["achievements"]!, static goal =>
            (string?)goal["achievement_code"] == today
        );

        // Once the lessons are cleared up to the fifth battle, the same fighters at the same limit
        // do make the goal count as done.
        await test.Act(client, static call => new Journey(call).ClearUpTo(LessonBattle.Fifth));

        Assert.Equal(2, (int)(await Find(client, today))["status"]!);
    }

    /// <summary>
    /// Sets the rank on every fighter the player has, since a single one with room left would keep
    /// the daily goal from counting as done. It works on live records and so has to run inside
    /// test.Act.
    /// </summary>
    private static void RaiseAll(Call call, int soulRank)
    {
        foreach (var unit in call.Records.Of<Unit>(call.Player.Id))
            Growth.SetSoulRank(unit, soulRank, call.Masters);
    }

    [Fact]
    public async Task What_nobody_fetched_before_the_day_ended_comes_as_a_present()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call =>
        {
            // Makes one goal and one bounty ready and leaves both unclaimed, so that both kinds
            // are tested over the same end of the day.
            Progress.Count(call, GoalKind.BattlesWon, 10);
            BountyBoard.Of(call)[0].Status = BountyStatus.Achieved;
        });

        test.Time.Advance(24 * 60 * 60);
        for (var logins = 0; logins < 2; logins++)
            await client.LogIn("device");

        var sent = await test.Act(client, call =>
            PresentBox.Waiting(call.Records, call.Player.Id, call.Now).ConvertAll(static present => present.Subject)
        );
        // Single fails for none and for two alike, so it also shows that the second login has sent
        // nothing again.
        Assert.Single(sent, "もうひと仕事、受け取り忘れの報酬");
        Assert.Single(sent, "討伐、受け取り忘れの報酬");
    }

    [Fact]
    public async Task Goals_of_the_pass_do_not_move_without_it()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.Party;

        var won = await client.Fight(test, "code_quest_main_0101_20", 0, units);

        var moved = won["updated_achievements"]!.Select(goal => (string)goal["achievement_code"]!).ToList();
        // Shows that the win was counted at all; without this the missing goal of the pass would
        // prove nothing.
        Assert.Contains("code_achievement_0036", moved);
        Assert.DoesNotContain("code_achievement_0037", moved);
    }

    /// <summary>On Monday, 6 April 2026, a new week begins with its first day.</summary>
    [Fact]
    public async Task Days_and_weeks_begin_anew_at_four_and_what_is_for_good_never_does()
    {
        const string weekly = "code_achievement_0005";
        const string forGood = "code_achievement_0008";
        (string Goal, string Rewarded, string Now, bool IsOpen)[] cases =
        [
            (Greeting, "04-02 03:59:59", "04-02 03:59:59", false),
            (Greeting, "04-02 03:59:59", "04-02 04:00:00", true),
            (Greeting, "04-02 04:00:00", "04-03 03:59:59", false),
            (Greeting, "04-02 04:00:00", "04-03 04:00:00", true),
            (weekly, "04-01 04:00:00", "04-06 03:59:59", false),
            (weekly, "04-06 03:59:59", "04-06 04:00:00", true),
            (weekly, "04-06 04:00:00", "04-13 03:59:59", false),
            (weekly, "04-06 04:00:00", "04-13 04:00:00", true),
            (forGood, "04-01 04:00:00", "04-30 04:00:00", false),
        ];
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The cases are sorted by their present time, so the clock never runs backwards. Pairs lie
        // one second apart around four o'clock: a weekly goal rewarded on Monday at 03:59:59 is
        // open at 04:00:00, while one rewarded at 04:00:00 stays closed until the following
        // Monday.
        foreach (var (code, rewarded, now, isOpen) in cases)
        {
            test.Time.Set(new(At(now), TimeSpan.Zero));
            await test.Server.World.Database.Run(records =>
            {
                // A goal the player has not touched may have no row, so one is added. Its time of
                // counting is only a filler, as the next statement overwrites it.
                var goal = records.Find<Goal>(client.PlayerId, code)
                    ?? records.Add(
                        new Goal
                        {
                            PlayerId = client.PlayerId,
                            AchievementCode = code,
                            CountedAt = default,
                        }
                    );
                (goal.Status, goal.KindAmount, goal.CountedAt) = (GoalStatus.Rewarded, 1, At(rewarded));
                return true;
            });

            // The row still says rewarded; whether its day or week is over shows only in what the
            // server answers.
            var status = (GoalStatus)(int)(await Find(client, code))["status"]!;

            Assert.True(status == (isOpen ? GoalStatus.Open : GoalStatus.Rewarded), $"{code} of {rewarded} is {status} at {now}.");
        }

        // The cases leave out the year, which is put in front here. Any other form of text throws.
        static DateTime At(string text) => DateTime.ParseExact("2026-" + text, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
    }

    [Fact]
    public async Task A_reward_that_is_asked_for_twice_in_one_breath_is_paid_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var stamina = (int)client.Player["ap"]!;
        await client.Post("players/home_tap");
        var goal = await Find(client, Greeting);

        var replies = new List<TestAnswer>();
        // Both go out under the same request name, which marks the second as a repetition. It gets
        // the first answer again, where a new claim would be refused.
        for (var i = 0; i < 2; i++)
            replies.Add(await client.Ask($"achievements/{goal["id"]}/complete", new { is_memorial = false }, request: "one breath"));

        Assert.Equal(replies[0], replies[1]);
        await client.LogIn("device");
        Assert.Equal(stamina + 10, (int)client.Player["ap"]!);
    }

    /// <summary>
    /// Asks the server anew at each call, so the status is never an old one. It throws when the
    /// goal is not listed; tests that expect it to be missing search the list themselves.
    /// </summary>
    private static async Task<JToken> Find(TestClient client, string code) =>
        (await client.Get("achievements"))["achievements"]!.First(goal => (string?)goal["achievement_code"] == code);
}
