/*
 * Checks how events run over time: points, titles, teams, quests, presents and coin drops within
 * one round and in the next, which has begun by day 38. The server tests each start their own
 * server, push its clock forward with `test.Time.Advance`, change records from inside through
 * `test.Act`, and play the player's part through the client. `client.Player` and `client.State`
 * are read after a new `LogIn`, so that login belongs between a change and its assertion. Presents
 * are counted straight from the records and told apart by Japanese words in their subjects, so the
 * helpers below depend on that wording.
 */
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Quests;
using LocalServer.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Events;

public class EventTests
{
    /// <summary>
    /// Serves both as a thing to spend and as the measure of points. `Points` reads what was earned
    /// of it, which spending does not lower.
    /// </summary>
    private const string Coin = "code_item_1032_0001";
    private const string TeamPoint = "code_item_1033_0001";
    private const string TeamSection = "code_event_section_0003_01";

    /// <summary>When the event of the teams begins, seen from the first day.</summary>
    private const int DaysToTeams = 12;

    /// <summary>The festival's first day is the first of April.</summary>
    [Fact]
    public async Task A_title_of_the_festival_is_worn_until_its_round_ends_and_can_be_earned_again()
    {
        const string title = "code_title_0004";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var worn = new List<string?>();
        // The days are steps, not dates: they add up to day 0, 18, 21, 41 and 51. The title is
        // earned on day 0 and again on day 41, so it must be gone by day 21 and, once earned anew,
        // still be worn on day 51.
        foreach (var (days, earns) in ((int, bool)[])[(0, true), (18, false), (3, false), (20, true), (10, false)])
        {
            // `Advance` takes seconds, hence the detour over `TimeSpan`.
            test.Time.Advance(TimeSpan.FromDays(days).TotalSeconds);
            if (earns)
            {
                await test.Act(client, call => Rewarding.Give(call, "code_item_1100_0004", 1));
                await client.Post("titles/set_title", new { title_code = title });
            }
            // The title is read from the player as the login returns him, so each step needs a
            // login after the clock has moved.
            await client.LogIn("device");
            worn.Add((string?)client.Player["title_code"]);
        }
        Assert.Equal([title, title, "", title, title], worn);
    }

    /// <summary>
    /// Giving 160 and taking 150 leaves 10 more in hand, yet the points must rise by the full 160.
    /// The same 160 in the next round must then bring as many presents as in the first.
    /// </summary>
    [Fact]
    public async Task Points_are_what_was_earned_and_each_reward_comes_once_until_the_next_round()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Counted before anything is given, as the player may already hold points and presents.
        // All later checks are differences from here.
        int presents = await Presents(test, client);
        int held = Points(client, Coin);

        await test.Act(client, call => Rewarding.Give(call, Coin, 160));
        await test.Act(client, call => Inventory.Take(call, Coin, 150));
        await client.LogIn("device");

        Assert.Equal(held + 160, Points(client, Coin));
        int rewarded = await Presents(test, client);
        Assert.True(rewarded > presents);
        // One more point reaches no new reward. If rewards were handed out again on every gain,
        // the count would rise here.
        await test.Act(client, call => Rewarding.Give(call, Coin, 1));
        await client.LogIn("device");
        Assert.Equal(rewarded, await Presents(test, client));

        test.Time.Advance(TimeSpan.FromDays(38).TotalSeconds);
        await client.LogIn("device");
        Assert.Equal(0, Points(client, Coin));
        // Taken after the login in the new round, so that presents which that login may bring are
        // not counted as fruits of the second 160.
        int before = await Presents(test, client);
        await test.Act(client, call => Rewarding.Give(call, Coin, 160));
        Assert.Equal(rewarded - presents, await Presents(test, client) - before);
    }

    /// <summary>A mission, a skipped quest and a won one: whoever hears of it at once finds nothing more in his present box.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_points_bring_is_told_by_the_answer_and_comes_once(bool isSkipped)
    {
        const string mission = "code_achievement_event_0001_02";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        string quest = "";
        // Prepares both ways in either case, so `isSkipped` decides nothing but which request is
        // sent. The quest is looked up by its traits, skippable and dropping the coin, and cleared
        // before it is skipped.
        int goal = await test.Act(client, call =>
        {
            quest = call
                .Masters.All("quest_masters")
                .First(row => row.Flag("can_skip") && row.Parts("drop_item_masters").Any(drop => drop.Text("item_code") == Coin))
                .Text("code");
            new Journey(call).Clear(quest);
            call.Player.Ap = 900;
            Rewarding.Give(call, "code_item_1002_0001", 60);
            // The mission is entered as already reached, so that completing it is all that is left
            // to do. Its record's id goes into the address of the request.
            var reached = new Goal
            {
                PlayerId = client.PlayerId,
                AchievementCode = mission,
                Status = GoalStatus.Reached,
                CountedAt = call.Now,
            };
            return call.Records.Add(reached).Id;
        });
        // Counted after the preparation, since clearing the quest may itself bring presents.
        int presents = await Presents(test, client);

        var units = client.Party;
        // Skipping answers with one list of event rewards for each run, and these are joined into
        // one. Completing a mission answers with a single list.
        var told = isSkipped
            ? (
                await client.Post(
                    "battles/use_speed_ticket",
                    new
                    {
                        quest_code = quest,
                        num = 60,
                        unit_ids = units,
                    }
                )
            )["speed_ticket_results"]!["battle_rewards"]!.SelectMany(run => run["event_rewards"]!)
            : (await client.Post($"achievements/{goal}/complete"))["event_rewards"]!;

        // Without this the next check would also hold if no reward had been reached at all.
        Assert.NotEmpty(told);
        await client.LogIn("device");
        // The rewards were told in the answer, so the login must not send them as presents too.
        Assert.Equal(presents, await Presents(test, client));
    }

    /// <summary>What comes again and again does so for every step. The part opens, the event is over, and its next round has begun.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(15)]
    [InlineData(38)]
    public async Task Parts_that_open_later_reward_what_was_earned_before(int days)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // All points are earned on day 0. `before` is counted afterwards and so holds what the
        // parts open by then have already paid; anything above it must come from the later login.
        await test.Act(client, call => Rewarding.Give(call, Coin, 10_100));
        int before = await Presents(test, client);

        test.Time.Advance(TimeSpan.FromDays(days).TotalSeconds);
        // Two logins in a row: the first brings what is due, the second must not bring it again,
        // or the exact count of 3 below would fail.
        await client.LogIn("device");
        await client.LogIn("device");

        // Picks one reward by both its subject and what is attached, so that other presents of the
        // same part don't count. The number is the same whether the player returns on day 4, 15 or
        // 38.
        int fromLastPart = await test.Act(client, call =>
            call.Records.Of<Present>(client.PlayerId)
                .Count(present =>
                    present.Subject.Contains("9000点", StringComparison.Ordinal) && present.AttachCode == "code_item_0000_0001"
                )
        );
        Assert.Equal(3, fromLastPart);
        Assert.True(await Presents(test, client) > before);
    }

    /// <summary>
    /// Follows one team event from the first visit on day 12 to its end, seen on day 19: joining,
    /// scoring, talking within the team and being rewarded.
    /// </summary>
    [Fact]
    public async Task The_house_makes_the_teams_and_rewards_them_once_when_all_is_over()
    {
        await using var test = await TestServer.Start();
        test.Time.Advance(TimeSpan.FromDays(DaysToTeams).TotalSeconds);
        using var client = await test.LogIn();
        Assert.Empty(client.Player["team_members"]!);

        // Asking is what puts the player into a team, although it is a GET: before it his list of
        // teams is empty. A second request must find the same team.
        var told = await client.Get($"team_members?event_section_code={TeamSection}");

        string team = (string)told["team_member"]!["team_code"]!;
        await test.Act(client, call => Rewarding.Give(call, TeamPoint, 500));
        var later = await client.Get($"team_members?event_section_code={TeamSection}");
        Assert.Equal(team, (string)later["team_member"]!["team_code"]!);
        // The clock is not moved between the two answers, so the 500 points are the whole
        // difference, both for the player himself and for his team's total.
        Assert.Equal(500, Own(later) - Own(told));
        Assert.Equal(500, Total(later, team) - Total(told, team));

        // A message sent with kind 14 is listed under "team" and carries the team's code as its
        // group.
        await client.Post("messages", new { message = new { kind = 14, content = "しずかに。" } });
        var heard = await client.Get("messages");
        Assert.Equal(team, (string?)heard["team"]!.Single()["group"]);

        test.Time.Advance(TimeSpan.FromDays(7).TotalSeconds);
        await client.LogIn("device");
        int rewarded = await TeamPresents(test, client);
        Assert.True(rewarded > 0);
        // Each day counted: neither team runs away from the other.
        var end = await client.Get($"team_members?event_section_code={TeamSection}");
        int[] totals = [.. end["teams"]!.Select(static row => (int)row["total_point"]!)];
        // The lowest total must be at least nine tenths of the highest: with 10,000 at the top,
        // 9,000 passes and 8,999 does not.
        Assert.InRange(totals.Min(), totals.Max() * 0.9, totals.Max());
        // The places were paid at the login before. Another one must leave the count as it is.
        await client.LogIn("device");
        Assert.Equal(rewarded, await TeamPresents(test, client));
    }

    /// <summary>The raids of the event stand beside all others: nobody has to visit its page first.</summary>
    [Fact]
    public async Task Whoever_has_earned_points_without_a_visit_is_rewarded_with_a_team()
    {
        await using var test = await TestServer.Start();
        test.Time.Advance(TimeSpan.FromDays(DaysToTeams).TotalSeconds);
        using var client = await test.LogIn();
        await test.Act(client, call => Rewarding.Give(call, TeamPoint, 8));

        test.Time.Advance(TimeSpan.FromDays(7).TotalSeconds);
        await client.LogIn("device");

        // Asked after the login on purpose. An earlier request would itself have put the player
        // into a team and hidden whether the login does so.
        var told = await client.Get($"team_members?event_section_code={TeamSection}");
        string team = (string)told["team_member"]!["team_code"]!;
        string name = await test.Act(client, call => call.Masters.Get("team_masters", team).Text("name"));
        var subjects = await test.Act(client, call =>
            call.Records.Of<Present>(client.PlayerId).ConvertAll(static present => present.Subject)
        );
        // The team's name in the subject shows that the present belongs to the very team he was
        // given, not just that some present came.
        Assert.Contains(subjects, subject => subject.Contains($"「{name}、", StringComparison.Ordinal));
    }

    /// <summary>By then everything has the same codes again.</summary>
    [Fact]
    public async Task Whoever_stays_away_until_the_next_round_still_gets_what_his_places_have_brought()
    {
        await using var test = await TestServer.Start();
        test.Time.Advance(TimeSpan.FromDays(DaysToTeams).TotalSeconds);
        using var client = await test.LogIn();
        var joined = await client.Get($"team_members?event_section_code={TeamSection}");
        string team = (string)joined["team_member"]!["team_code"]!;
        await test.Act(client, call => Rewarding.Give(call, TeamPoint, 500_000));
        await client.Post("messages", new { message = new { kind = 14, content = "しずかに。" } });

        // Day 12 and 38 more days make day 50, which is day 12 of the next round. The same section
        // is therefore open again under the same code, and the login has to settle the old round
        // without mixing it with the new one.
        test.Time.Advance(TimeSpan.FromDays(38).TotalSeconds);
        await client.LogIn("device");

        string name = await test.Act(client, call => call.Masters.Get("team_masters", team).Text("name"));
        var subjects = await test.Act(client, call =>
            call.Records.Of<Present>(client.PlayerId).ConvertAll(static present => present.Subject)
        );
        // 「1位」 is first place. The 500,000 points are there to bring his team to it, and more than
        // one present must name such a place.
        Assert.Contains(subjects, subject => subject.Contains($"{name}、1位", StringComparison.Ordinal));
        Assert.True(subjects.Count(static subject => subject.Contains("、1位", StringComparison.Ordinal)) > 1);
        // Having been paid for the old round, he must get nothing more at the next login, and his
        // points must start again from zero.
        int rewarded = await TeamPresents(test, client);
        await client.LogIn("device");
        Assert.Equal(rewarded, await TeamPresents(test, client));
        Assert.Equal(0, Points(client, TeamPoint));

        // He may be in the same team again: what was said there before was said among others.
        joined = await client.Get($"team_members?event_section_code={TeamSection}");
        Assert.Equal(team, (string)joined["team_member"]!["team_code"]!);
        Assert.Empty((await client.Get("messages"))["team"]!);
    }

    /// <summary>
    /// Asks for every hour of 38 days, 912 in all, whether at least one event is open. Needs no
    /// server: the rows are read straight from the content folder.
    /// </summary>
    [Fact]
    public void One_event_hands_over_to_the_next_without_a_gap()
    {
        string content = new ServerSettings { DataFolder = "" }.ContentFolder;
        var first = new DateTime(2026, 4, 1);
        for (int day = 0; day < 38; day++)
        {
            // The rows are built anew for each day because they are made for a given time. Each
            // day's own rows must cover all its 24 hours, so a gap of a single hour at a change of
            // events is found.
            var events = new MasterRows(content, first.AddDays(day)).All("event_masters");
            for (int hour = 0; hour < 24; hour++)
                Assert.Contains(events, row => row.IsOpen(first.AddDays(day).AddHours(hour)));
        }
    }

    /// <summary>
    /// Compares three kinds of quests across a round. The event's story and the score attack are
    /// forgotten and can be won again, while the quest of looking back stays cleared.
    /// </summary>
    [Fact]
    public async Task What_was_won_in_one_round_is_there_to_be_won_in_the_next()
    {
        const string told = "code_quest_event_story_0001";
        const string looked = "code_quest_looking_back_0001";
        const string outwitted = "code_quest_score_attack_0004";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, static call => new Journey(call).ClearUpTo(told));
        await test.Act(client, static call => new Journey(call).Clear(looked));
        await test.Act(client, static call => new Journey(call).Clear(outwitted));
        await client.LogIn("device");
        // `Assert.Subset` takes the containing set first: the codes written here must all be among
        // the cleared ones, which may hold more.
        Assert.Subset(Cleared(client), new HashSet<string> { "code_quest_event_0001_01", told, looked });

        test.Time.Advance(TimeSpan.FromDays(38).TotalSeconds);
        await client.LogIn("device");

        Assert.DoesNotContain(Cleared(client), static code => code.StartsWith("code_quest_event_", StringComparison.Ordinal));
        // Needs its own check, as its code does not begin with the prefix asked for above.
        Assert.DoesNotContain(outwitted, Cleared(client));
        Assert.Subset(Cleared(client), new HashSet<string> { "code_quest_main_0101_50", looked });
        // The story's quests are cleared in order again, so the first one comes before `told` is
        // played. That rewards are handed out shows that the server takes it for a first time.
        await test.Act(client, static call => new Journey(call).Clear("code_quest_event_0001_01"));
        var again = await client.Post("quests/story_only", new { code = told });
        Assert.NotEmpty(again["rewards"]!);
    }

    /// <summary>The event is over, the next is told, and the next has begun.</summary>
    [Theory]
    [InlineData(12)]
    [InlineData(25)]
    [InlineData(39)]
    public async Task What_an_events_place_has_earned_the_player_comes_as_a_present_when_he_has_not_fetched_it(int days)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, static call =>
        {
            var journey = new Journey(call);
            journey.OpenEventAreas();
            foreach (var quest in call.Masters.With("quest_masters", "area_code", "code_area_event_0001"))
                journey.Clear(quest.Text("code"));
        });
        var sent = new List<int>();
        // For 12 days the steps lead to day 0, 12, 12 and 39; for 39 days to 0, 39, 39 and 39. The
        // step of 0 is a second login at the same time, and the last one makes every case end on
        // day 39, so a present sent twice would show as 2.
        foreach (var later in (int[])[0, days, 0, 39 - days])
        {
            test.Time.Advance(TimeSpan.FromDays(later).TotalSeconds);
            await client.LogIn("device");
            sent.Add(
                await test.Act(client, static call =>
                    call.Records.Of<Present>(call.Player.Id).Count(static present => present.Subject == "大返却祭、受け取り忘れの報酬")
                )
            );
        }
        Assert.Equal([0, 1, 1, 1], sent);
        // What has come as a present can't be fetched as well: the refusal's text says that there
        // is nothing.
        Assert.Contains("ありません", await client.Refused("areas/code_area_event_0001/receive_reward"));
    }

    /// <summary>Battles with missions are left as they are.</summary>
    [Theory]
    [InlineData("code_quest_free_0102_01", 0, 2, 7)]
    [InlineData("code_quest_free_0102_01", 4, 3, 12)]
    [InlineData("code_quest_free_0102_01", 18, 0, 0)]
    [InlineData("code_quest_free_0101_01", 0, 0, 0)]
    [InlineData("code_quest_main_0102_10", 0, 0, 7)]
    public async Task The_open_events_leave_coins_in_all_quests_and_send_somebody_to_free_ones(string quest, int day, int guests, int most)
    {
        await using var test = await TestServer.Start();
        test.Time.Advance(TimeSpan.FromDays(day).TotalSeconds);
        using var client = await test.LogIn();

        // Drops vary, so the spoils are drawn 40 times and the largest find is compared. The match
        // must be exact: a higher find breaks it, and so does a most that is not met once in 40
        // draws.
        var found = await test.Act(client, call =>
            Enumerable.Range(0, 40).Select(_ => Find(new Spoils(call, call.Masters.Get("quest_masters", quest)))).ToList()
        );

        Assert.Equal(most, found.Max());
        var battle = await client.Post(
            "battles/start",
            new
            {
                code = quest,
                party_kind = 0,
                unit_ids = client.State["units"]!.Take(3).Select(static unit => (int)unit["id"]!),
            }
        );
        Assert.Equal(
            guests,
            battle["battle"]!["battle"]!["enemy_group_codes"]!.Count(static code =>
                ((string)code!).StartsWith("code_enemy_group_event_guest_", StringComparison.Ordinal)
            )
        );

        // Adds up the coins of a single find, which may hold several rewards of them. Rewards
        // without an item are passed over by the null check.
        static int Find(Spoils spoils) =>
            spoils.Find([]).Where(static reward => reward.Item?.ItemCode == Coin).Sum(static reward => reward.Item!.Num);
    }

    /// <summary>
    /// Reflects the last login, not quests cleared since then through `test.Act`.
    /// </summary>
    private static HashSet<string> Cleared(TestClient client) =>
        [.. client.Player["quests"]!.Select(static quest => (string)quest["quest_code"]!)];

    /// <summary>
    /// Throws if the item has no row or more than one, so an event item without points is expected
    /// to be listed with 0.
    /// </summary>
    private static int Points(TestClient client, string item) =>
        (int)client.State["event_items"]!.Single(row => (string)row["item_code"]! == item)["num"]!;

    private static int Own(JObject told) => (int)told["team_member"]!["point"]!;

    private static int Total(JObject told, string team) =>
        (int)told["teams"]!.Single(row => (string)row["team_code"]! == team)["total_point"]!;

    /// <summary>
    /// Counts the presents for points by the words 「点の報酬」 in their subjects. It reads the records,
    /// so it sees a present without a new login.
    /// </summary>
    private static Task<int> Presents(TestServer test, TestClient client) =>
        test.Act(client, call =>
            call.Records.Of<Present>(client.PlayerId)
                .Count(static present => present.Subject.Contains("点の報酬", StringComparison.Ordinal))
        );

    /// <summary>
    /// Counts the presents for a team's place, known by a subject in which 「位」 is directly followed
    /// by the closing bracket.
    /// </summary>
    private static Task<int> TeamPresents(TestServer test, TestClient client) =>
        test.Act(client, call =>
            call.Records.Of<Present>(client.PlayerId).Count(static present => present.Subject.Contains("位」", StringComparison.Ordinal))
        );
}
