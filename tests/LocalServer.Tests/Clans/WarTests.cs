/*
 * Plays through an alliance war against a running test server: choosing an alliance, earning
 * points and contribution, collecting rewards, and the prizes after the end. A test starts its own
 * server, moves the clock with To to a time from the war's master row, and only then logs in or
 * posts, because what the server allows depends on that clock. Earn hands out the two war items
 * directly, so most tests need no battle. Where a reply does not show the result, test.Act runs
 * code against the server's own records and masters. Later logins show what the passing of time
 * has changed for the player.
 */
using LocalServer.Battles;
using LocalServer.Clans;
using LocalServer.Presents;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Units;
using Newtonsoft.Json.Linq;
using Rules.Formulas;

namespace LocalServer.Tests.Clans;

public class WarTests
{
    /// <summary>
    /// The war's row in the masters: To takes its times from here, and the reward rows and the
    /// overall ranking are picked by the same code.
    /// </summary>
    private const string Event = "code_event_0002";
    private const string Clan = "code_clan_0003";
    /// <summary>
    /// Giving this item raises clan_point, while the next one raises clan_contribution_point and
    /// with it the alliance's own points.
    /// </summary>
    private const string RewardPoints = "code_item_1060_0001";
    private const string Contribution = "code_item_1061_0001";

    /// <summary>
    /// Follows three players around the end of the choice. The first has chosen, so a later
    /// "clans/join" is refused; the second logged in before the end and may still choose after it;
    /// the third logged in afterwards, can't choose, and gets some alliance through "clans/join".
    /// </summary>
    [Fact]
    public async Task An_alliance_is_chosen_once_and_in_time()
    {
        await using var test = await TestServer.Start();
        await To(test, "select_beginning_at");
        using var client = await test.LogIn();
        Assert.Equal("", (string?)client.Player["clan_code"]);
        Assert.Equal("code_clan_0003", (string?)(await client.Post("clans/select_join", new { clan_code = Clan }))["clan_code"]);
        Assert.Contains("もう決まって", await client.Refused("clans/join"));

        // Whoever came in time may think it over; whoever comes later is assigned.
        using var slow = await test.LogIn("slow");
        // The second player must be logged in before this step, as his login time is what sets him
        // apart from the late one.
        await To(test, "select_end_at", 1);
        Assert.Equal(Clan, (string?)(await slow.Post("clans/select_join", new { clan_code = Clan }))["clan_code"]);
        using var late = await test.LogIn("late");
        Assert.Contains("終わりました", await late.Refused("clans/select_join", new { clan_code = Clan }));
        Assert.StartsWith("code_clan_", (string?)(await late.Post("clans/join"))["clan_code"]);
    }

    /// <summary>
    /// The alliance is chosen while that is open, and the arena is visited after the choice has
    /// ended, with a fresh login in between.
    /// </summary>
    [Fact]
    public async Task Nobody_meets_his_own_alliance_in_the_wars_arena()
    {
        await using var test = await TestServer.Start();
        await To(test, "select_beginning_at");
        using var client = await test.LogIn();
        await client.Post("clans/select_join", new { clan_code = Clan });
        await To(test, "select_end_at");
        await client.LogIn("device");
        // Asks five times, as a single list could lack members of the own alliance by mere chance.
        for (var looks = 0; looks < 5; looks++)
            Assert.All((await client.Post("pvp_events/top", new { event_code = Event }))["rivals"]!, static rival =>
                Assert.NotEqual(Clan, (string?)rival.First!["clan_code"])
            );
    }

    /// <summary>
    /// Earns once before and once after the choice, then compares the player's totals, his
    /// alliance's points and both rankings with one computed contribution.
    /// </summary>
    [Fact]
    public async Task Work_counts_for_the_player_for_his_alliance_and_in_both_rankings()
    {
        await using var test = await TestServer.Start();
        await To(test, "select_beginning_at", 30);
        using var client = await test.LogIn();
        // What he did before he chose comes along.
        await Earn(test, client, 100, 40);
        await client.Post("clans/select_join", new { clan_code = Clan });
        // Taken after the choice, so the 40 brought along are already in it and must be left out
        // of the later difference.
        var before = await PointsOf(client);
        // A percentage that the alliance gets on contribution. It is read before the second
        // earning, to compute with the rate that applies there.
        var help = await test.Act(client, call => War.Current(call)!.HelpFor(Clan));
        await Earn(test, client, 250, 1000);

        var own = (await client.LogIn("device"))["player"]!;
        // The first 40 count as they are, since no alliance was helping yet; only the 1000 are
        // raised. With a help of 120 this gives 40 + 1200 = 1240.
        var contribution = 40 + 1000 * help / 100;
        Assert.Equal((350, contribution, Clan), ((int)own["clan_point"]!, (int)own["clan_contribution_point"]!, (string?)own["clan_code"]));
        // The alliance gains only what came after the reading of its points: in the example with
        // 120, 1240 - 40 = 1200.
        Assert.Equal(before + contribution - 40, await PointsOf(client));
        var inside = await client.Get($"rankings/multiple_ranking?kind=5&kind_code={Clan}&previous_kind_code=-1");
        var all = await client.Get($"rankings/multiple_ranking?kind=12&kind_code={Event}&previous_kind_code=-1");
        // Both rankings go by contribution, not by the 350 points, and send the value as text.
        foreach (var ranking in new[] { inside, all })
            Assert.Equal($"{contribution}", (string?)ranking["present"]!["self_ranking"]!["value"]);
        Assert.All(inside["present"]!["rankings"]!, place => Assert.Equal(Clan, (string?)place["ranker_clan_code"]));
        Assert.Equal(61, all["present"]!["rankings"]!.Count());
    }

    /// <summary>
    /// Rewards must be taken in their order, and only with enough points. The last one can be taken
    /// repeatedly, as long as the points reach for another time.
    /// </summary>
    [Fact]
    public async Task Points_bring_each_reward_once_and_the_last_again_and_again()
    {
        await using var test = await TestServer.Start();
        await To(test, "select_beginning_at");
        using var client = await test.LogIn();
        // Keeps the order of the master rows, on which the test relies: the first code is the
        // first reward due, and the last is the one that repeats.
        var codes = Samples
            .Masters.All("event_section_reward_masters")
            .Where(row => row.Text("event_section_code") == Event && (EventReward)row.Number("reward_kind") == EventReward.ClanTotal)
            .Select(row => row.Text("code"))
            .ToList();
        // With 99 points even the first reward is out of reach. The 9,901 that follow make it
        // exactly 10,000.
        await Earn(test, client, 99, 0);
        Assert.Contains("足りません", await client.Refused("clans/receive_reward", new { clan_reward_code = codes[0] }));
        await Earn(test, client, 9_901, 0);
        // Here the points would do, but the first reward has not been taken yet; hence a different
        // refusal from the one before.
        Assert.Contains("受け取れません", await client.Refused("clans/receive_reward", new { clan_reward_code = codes[1] }));
        JObject last = [];
        // Takes the whole row once and then the last reward a second time, which uses up the
        // 10,000 points. One more attempt therefore fails for lack of points.
        foreach (var code in codes.Append(codes[^1]))
            last = await client.Post("clans/receive_reward", new { clan_reward_code = code });
        Assert.Equal(10_000, (int)last["clan_last_received_point"]!);
        Assert.Contains("足りません", await client.Refused("clans/receive_reward", new { clan_reward_code = codes[^1] }));
    }

    /// <summary>
    /// Checks the result flag before the end, at the first login after it and at the one after
    /// that, then counts the prizes and looks into the time after the war.
    /// </summary>
    [Fact]
    public async Task When_it_is_over_everybody_learns_who_has_won_and_gets_his_share_once()
    {
        await using var test = await TestServer.Start();
        await To(test, "select_beginning_at");
        using var client = await test.LogIn();
        await client.Post("clans/select_join", new { clan_code = Clan });
        // Contribution without any reward points, so no reward for points is due and the prizes
        // counted below stem from the placings. The 50,000 also bring the alliance to the first
        // place.
        await Earn(test, client, 0, 50_000);
        Assert.False((bool)client.Player["clan_result_flg"]!);
        await To(test, "end_at", 1);

        var player = (await client.LogIn("device"))["player"]!;
        Assert.True((bool)player["clan_result_flg"]!);
        var rankings = (await client.Get("clans"))["rankings"]!;
        Assert.Equal((Clan, 1), ((string?)rankings[0]!["code"], (int)rankings[0]!["ranking"]!));
        // The news of the result is told once: after the first login and a look at the rankings,
        // the next login no longer has the flag.
        Assert.False((bool)(await client.LogIn("device"))["player"]!["clan_result_flg"]!);
        // Counted after two logins since the end, so a share paid out a second time would raise
        // the number above 4.
        var prizes = await test.Act(client, call => PresentBox.Waiting(call.Records, client.PlayerId, call.Now).Count(IsPrize));
        Assert.Equal(4, prizes);

        // Nothing of it is left in the next war.
        test.Time.Advance(TimeSpan.FromDays(20).TotalSeconds);
        Assert.Equal("", (string?)(await client.LogIn("device"))["player"]!["clan_code"]);

        static bool IsPrize(Present present) => present.Subject.StartsWith("同盟戦", StringComparison.Ordinal);
    }

    /// <summary>Usual battles bring them, without any work for an alliance, and the map leads to some before one is chosen.</summary>
    [Theory]
    [InlineData(Clan, 0)]
    [InlineData("", 620)]
    public async Task Rewards_for_points_come_also_to_somebody_who_has_not_helped_an_alliance(string clan, int contribution)
    {
        // The two cases leave out one half each: an alliance without contribution, or contribution
        // without an alliance. In both, 620 points were earned and not collected.
        await using var test = await TestServer.Start();
        await To(test, "select_beginning_at");
        using var client = await test.LogIn();
        if (clan.Length > 0)
            await client.Post("clans/select_join", new { clan_code = clan });
        await Earn(test, client, 620, contribution);
        await To(test, "end_at", 1);

        // Two logins in a row, so that rewards delivered again by the second would show up as
        // surplus presents.
        await client.LogIn("device");
        await client.LogIn("device");

        var subjects = await test.Act(client, call =>
            PresentBox.Waiting(call.Records, client.PlayerId, call.Now).ConvertAll(static present => present.Subject)
        );
        // Works out from the masters what 620 points reach. Items are taken once per code, because
        // the same item from several rewards arrives as a single present.
        var due = Samples
            .Masters.All("event_section_reward_masters")
            .Where(static row => row.Text("event_section_code") == Event && row.Number("total_point") is > 0 and <= 620)
            .Where(static row => (EventReward)row.Number("reward_kind") == EventReward.ClanTotal)
            .SelectMany(static row => row.Parts("items"))
            .DistinctBy(static item => item.Text("item_code"));
        // Compares the complete list of the war's presents, not just their number. A prize for a
        // placing would make it fail too, as neither case has earned one.
        Assert.Equal(
            due.Select(static _ => "同盟戦、受け取り忘れの報酬"),
            subjects.Where(static subject => subject.StartsWith("同盟戦", StringComparison.Ordinal))
        );
    }

    /// <summary>
    /// The player stays away from the end of his war until the next one is running. His old
    /// alliance is gone from his own data, yet his unclaimed rewards, the prizes for the placings
    /// and last war's ranking are still there.
    /// </summary>
    [Fact]
    public async Task Whoever_comes_back_during_the_next_war_finds_his_share_and_the_old_crests()
    {
        await using var test = await TestServer.Start();
        await To(test, "select_beginning_at");
        using var client = await test.LogIn();
        await client.Post("clans/select_join", new { clan_code = Clan });
        await Earn(test, client, 100, 50_000);
        // Goes on by one whole round, so the clock stands at the same point of the following war,
        // and no login has happened in between.
        test.Time.Advance(TimeSpan.FromDays(RelativeTime.RoundDays).TotalSeconds);

        Assert.Equal("", (string?)(await client.LogIn("device"))["player"]!["clan_code"]);
        var prizes = await test.Act(client, call =>
            PresentBox.Waiting(call.Records, client.PlayerId, call.Now).ConvertAll(present => present.Subject)
        );
        // Several presents can share a subject, so only the different ones are compared, in the
        // order in which they lie in the box.
        Assert.Equal(
            ["同盟戦、受け取り忘れの報酬", "同盟戦1位の報酬", "同盟戦、個人1位の報酬"],
            prizes.Where(subject => subject.StartsWith("同盟戦", StringComparison.Ordinal)).Distinct()
        );
        // The finished war is under "previous". Its places keep the alliance of that time, though
        // the player's present clan_code is empty.
        var before = (await client.Get($"rankings/multiple_ranking?kind=12&kind_code={Event}&previous_kind_code=-1"))["previous"]!;
        Assert.Equal(
            (client.PlayerId, Clan),
            ((int)before["rankings"]![0]!["ranker_id"]!, (string?)before["rankings"]![0]!["ranker_clan_code"])
        );
    }

    /// <summary>
    /// Calls AfterBattle directly, twice with the same battle and outcome, to tell goals that are
    /// paid a single time from those that are paid after each battle.
    /// </summary>
    [Fact]
    public async Task What_a_battle_completes_for_the_alliance_is_paid_at_once_and_some_of_it_each_time()
    {
        await using var test = await TestServer.Start();
        await To(test, "select_end_at");
        using var client = await test.LogIn();
        await client.Post("clans/join");
        // One set of fields for each call. AfterBattle writes into it what the client would be
        // told.
        List<Fields> replies = [new(), new()];
        await test.Act(client, call =>
        {
            var battle = new StoredBattle
            {
                Code = "20008",
                PartyKind = PartyKind.SpeedRun,
                EnemyGroups = [call.Masters.Get("raid_masters", "20008").Text("enemy_group_code")],
                OwnerId = client.PlayerId,
                StartedAt = call.Now,
            };
            var group = call.Masters.Get("active_ability_masters", "code_active_ability_3232_01_S_01").Text("group_code");
            // The same group stands there twice, since a special skill counts as often as it was
            // seen: it brings 2 points, the reward of goal 02_03_1.
            var outcome = new Outcome(true, false, 1000, 0, new Dictionary<string, int>(), []) { SeenSpecials = [group, group] };
            foreach (var reply in replies)
                new ClanRoutes().AfterBattle(call, battle, outcome, reply);
        });

        // The first battle brings 80 + 20 + 2 + 80 = 182 points. In the second the two goals with
        // status 3 are missing, and those with status 1 pay their 20 + 2 = 22 again.
        Assert.Equal([("02_01_1", 3, 80), ("02_02_1", 1, 20), ("02_03_1", 1, 2), ("02_04_1", 3, 80)], Told(replies[0]));
        Assert.Equal([("02_02_1", 1, 20), ("02_03_1", 1, 2)], Told(replies[1]));
        // 182 + 22 = 204, so what the replies tell has really been credited.
        Assert.Equal(204, (int)(await client.LogIn("device"))["player"]!["clan_point"]!);

        // Its number, how it stands then, and the points that it has brought.
        static IEnumerable<(string, int, int)> Told(Fields reply)
        {
            var told = JObject.Parse(Json.Copy(reply).ToJsonString());
            // Goals and rewards are two lists that belong together by position. The goal is cut to
            // the last seven characters of its code, and sorting makes the comparison independent
            // of the reply's order.
            return told["completed_achievements"]!
                .Zip(told["achievement_reward_items"]!, static (goal, rewards) =>
                    (((string)goal["achievement_code"]!)[^7..], (int)goal["status"]!, (int)rewards[0]!["item"]!["num"]!)
                )
                .Order();
        }
    }

    /// <param name="code">A raid of the war, or a quest in which only a special skill was seen.</param>
    [Theory]
    [InlineData("20008", true)]
    [InlineData("code_quest_main_0102_10", false)]
    public async Task Only_a_battle_that_has_contributed_tells_of_the_bonus_for_it(string code, bool contributes)
    {
        // Both cases run with the same enemies and outcome and differ only in the battle's code.
        // Each completes something, so the bonus told must depend on the contribution alone.
        await using var test = await TestServer.Start();
        await To(test, "select_beginning_at");
        using var client = await test.LogIn();
        var (last, help) = await test.Act(client, static call =>
        {
            var war = War.Current(call)!;
            // The alliance in the last place is taken because its help lies above 100. With
            // exactly 100 the two cases could not be told apart, which the check below rules out.
            var clan = war.Ranking()[^1].Code;
            return (clan, war.HelpFor(clan));
        });
        Assert.True(help > 100);
        await client.Post("clans/select_join", new { clan_code = last });
        var reply = new Fields();
        await test.Act(client, call => new ClanRoutes().AfterBattle(
                call,
                new StoredBattle
                {
                    Code = code,
                    PartyKind = PartyKind.Main,
                    EnemyGroups = [call.Masters.Get("raid_masters", "20008").Text("enemy_group_code")],
                    OwnerId = client.PlayerId,
                    StartedAt = call.Now,
                },
                new Outcome(true, false, 1000, 0, new Dictionary<string, int>(), []) { SeenSpecials = ["any"] },
                reply
            ));

        var told = JObject.Parse(Json.Copy(reply).ToJsonString());
        // Without any reward the ratio would say nothing about this rule, so both battles have to
        // bring something; the special skill that was seen sees to that in the quest.
        Assert.NotEmpty(told["achievement_reward_items"]!);
        Assert.Equal(contributes ? help : 100, (int)told["clan_buff_ratio"]!);
    }

    /// <summary>No tag of the report tells how many were shown, and whoever runs a battle can make it as long as he likes.</summary>
    /// <param name="told">How many the report names.</param>
    /// <param name="milliseconds">How long the battle took by its own time, which stands still while a special skill is shown.</param>
    [Theory]
    [InlineData(1, 500, 30 * 60 * 1000, 0)]
    [InlineData(60, 500, 30 * 60 * 1000, 22)]
    [InlineData(12, 1, 3000, 1)]
    public async Task Only_special_skills_that_somebody_can_have_shown_are_paid_for(int seconds, int told, int milliseconds, int shown)
    {
        // Starts a real battle, alters its report and hands it in after a chosen time on the
        // server's clock. That clock limits the payment, not the report: 500 skills named in a
        // claimed half hour bring nothing after 1 second and 22 after 60. In the third case the
        // battle's own 3 seconds don't stand in the way of the one skill named.
        await using var test = await TestServer.Start();
        await To(test, "select_end_at");
        using var client = await test.LogIn();
        await client.Post("clans/join");
        var order = new
        {
            code = "code_quest_main_0102_10",
            party_kind = 0,
            unit_ids = client.Party,
        };
        var report = Battles.PlayedBattle.Report(test, await client.Post("battles/start", order));
        // Takes the group of a special skill that the first fighter of the party has, so that the
        // report names one which could have been shown.
        var group = await test.Act(client, call =>
            call.Masters.Get(
                    "active_ability_masters",
                    Fighters.SpecialSkills(call.Records.Find<Unit>(client.Party[0])!, call.Masters).First()
                )
                .Text("group_code")
        );
        report["seen_special_ability_group_codes"] = new JArray(Enumerable.Repeat(group, told));
        report["total_time"] = milliseconds;
        // Has to follow both changes, so that the tags belong to the report as it is sent.
        Battles.PlayedBattle.TagAgain(report, test);
        // Between start and finish, as this is the time that the server sees passing for the
        // battle.
        test.Time.Advance(seconds);

        var reply = await client.Post("battles/finish", new { from_client = report });

        Assert.True((bool)reply["won"]!);
        // The list may be missing when nothing was completed, which counts as 0. A special skill
        // brings one point, so the sum is the number paid for.
        var paid = ((JArray?)reply["achievement_reward_items"] ?? [])
            .SelectMany(static rewards => rewards)
            .Sum(static reward => (int)reward["item"]!["num"]!);
        Assert.Equal(shown, paid);
    }

    /// <summary>
    /// Reads the points from the public list of alliances, as a player would see them. It throws if
    /// the alliance is not listed.
    /// </summary>
    private static async Task<int> PointsOf(TestClient client) =>
        (int)(await client.Get("clans"))["rankings"]!.First(clan => (string?)clan["code"] == Clan)["point"]!;

    /// <summary>
    /// Gives both items in one go through the server's usual way of rewarding, so the war counts
    /// them as if they had been won. An amount may be 0.
    /// </summary>
    private static Task Earn(TestServer test, TestClient client, int points, int contribution) => test.Act(client, call =>
        {
            Rewarding.Give(call, RewardPoints, points);
            Rewarding.Give(call, Contribution, contribution);
        });

    /// <summary>Moves on to a time that the war's row names, and so many hours beyond.</summary>
    private static Task To(TestServer test, string time, double hours = 1)
    {
        // Reckons from the clock's present state to the wanted moment, so calls don't add up:
        // after select_beginning_at, a call for select_end_at lands one hour after that end. Tests
        // name the times in rising order.
        var row = test.Server.World.Masters.Get("clan_battle_masters", Event);
        test.Time.Advance((row.Time(time)!.Value.AddHours(hours) - test.Server.World.Now).TotalSeconds);
        return Task.CompletedTask;
    }
}
