/*
 * Checks the world boss that players fight together: its shared hit points, the daily attacks,
 * points, rewards, rankings and the news sent to listeners. Some tests fight through requests;
 * others call WorldBoss.Find inside test.Act and strike directly, which is quicker when an enemy
 * has to fall. Look reads what one client is told. Hit points are common to everybody, while
 * attacks and points belong to the player. Rounds and days are passed by moving the server's
 * clock.
 */
using LocalServer.Items;
using LocalServer.Presents;
using LocalServer.Tests.Battles;
using LocalServer.Tests.Realtime;
using LocalServer.WorldBosses;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.WorldBosses;

public class WorldBossTests
{
    private const string Boss = "code_world_boss_0001";
    /// <summary>
    /// Shares its name with the record type Lair. Between angle brackets the compiler looks for
    /// types, so All&lt;Lair&gt;() still means the record.
    /// </summary>
    private const string Lair = "code_area_world_boss_0001";
    private const string Information = "world_boss/world_boss_information?world_boss_code=" + Boss;

    [Fact]
    public async Task What_a_battle_deals_is_gone_for_everybody_and_pays_its_points_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        using var other = await test.LogIn("other");
        // The listener subscribes before the battle, so that the news of the blow cannot be
        // missed.
        using var listener = await TestListener.Greet(test.Server.Address);
        await listener.Subscribe(WorldBoss.Channel);
        var (code, item) = await test.Act(client, call =>
        {
            var boss = WorldBoss.Find(call, Boss)!;
            return (boss.Current.Text("code"), boss.Row.Text("required_item_code"));
        });
        var before = await Look(client, code);
        var meals = await test.Act(client, call => Inventory.Count(call, item));
        var units = client.Party;

        var reply = await client.Fight(test, code, 7, units);
        // The report has an entry per key in take; the sum of their absolute values is what the
        // battle has dealt.
        var dealt = ((JObject)reply["battle_report"]!["take"]!).Properties().Sum(entry => Math.Abs((int)entry.Value));
        Assert.True(dealt > 0);
        Assert.Equal((item, 1), ((string?)reply["required_item_code"], (int)reply["required_item_num"]!));
        Assert.Equal(meals - 1, await test.Act(client, call => Inventory.Count(call, item)));
        // Asked by the other player: the hit points have fallen for him too, but his attacks are
        // untouched.
        var after = await Look(other, code);
        Assert.Equal(before.Hp - dealt, after.Hp);
        Assert.Equal(before.Attacks - 1, (await Look(client, code)).Attacks);
        Assert.Equal(before.Attacks, after.Attacks);
        JToken news;
        // News of other enemies or of an earlier state may come first, so deliveries are read
        // until the one with the expected hit points.
        do news = (await listener.Delivery(WorldBoss.Channel))["data"]!;
        while ((string?)news["code"] != code || (int)news["hp"]! != after.Hp);
        Assert.Equal("update_world_boss", (string?)news["command"]);

        await client.LogIn("device");
        // A point is earned for each hit point dealt.
        Assert.Equal(dealt, (int)client.Player["world_boss_reward_point"]!);
        Assert.Contains(client.State["world_boss_enemies"]!, enemy => (int)enemy["hp"]! == after.Hp);
        var first = test.Server.World.Masters.All("world_boss_reward_masters")[0];
        var claim = new { world_boss_reward_code = first.Text("code") };
        // Adds the full price of the first reward, so the claim does not depend on how well the
        // battle went.
        await test.Act(client, call => WorldBoss.Find(call, Boss)!.Earn(first.Number("total_point")));
        Assert.Equal(first.Number("total_point"), (int)(await client.Post("world_boss/receive_reward", claim))["last_received_point"]!);
        // The points are still there, but a reward is paid once.
        await client.Refused("world_boss/receive_reward", claim);
    }

    /// <summary>Home and the map lead there: neither may call it closed while the other lets him in.</summary>
    [Fact]
    public async Task The_lair_is_open_to_somebody_new_as_soon_as_he_comes_while_the_beast_is_about()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        test.Time.Advance(TimeSpan.FromDays(20).TotalSeconds);
        using var client = await test.LogIn();
        await client.Post("players");
        await client.LogIn("device");
        // Twenty days after the start the lair is not among the areas; 16 days later, at 36, a
        // login is enough to open it.
        Assert.DoesNotContain(Lair, Areas());
        test.Time.Advance(TimeSpan.FromDays(16).TotalSeconds);
        await client.LogIn("device");
        Assert.Contains(Lair, Areas());

        // Read from the client's player at each call, so the same function serves before and after
        // the second login.
        IEnumerable<string?> Areas() => client.Player["areas"]!.Select(static area => (string?)area["area_code"]);
    }

    /// <summary>Whoever runs the battle can write what he likes into its report: the rewards for that must come to an end.</summary>
    [Fact]
    public async Task Nobody_deals_more_than_the_beast_can_take()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The var pattern matches any value and is there to give the result a name; the 0 after it
        // is not reached.
        var left = await test.Act(client, static call => WorldBoss.Find(call, Boss)! is var boss ? boss.HpOf(boss.Current) : 0);
        for (var battles = 0; battles < 2; battles++)
        {
            // The enemy is looked up again in each pass, because the first battle may have felled
            // it and brought the next one to its turn.
            var start = await client.Post(
                "battles/start",
                new
                {
                    code = await test.Act(client, static call => WorldBoss.Find(call, Boss)!.Current.Text("code")),
                    party_kind = 7,
                    unit_ids = client.Party,
                }
            );
            var report = PlayedBattle.Report(test, start);
            // A unit is made to report 2,147,483,647 points of damage.
            report["battle_report"]![$"{client.Party[0]}/take"] = -int.MaxValue;
            // The report was changed after it was tagged, so the tag has to be made again for the
            // server to accept it.
            report.TagAgain(test);
            await client.Post("battles/finish", new { from_client = report, rival_rank = -1 });
            // The first battle must pay at least what the enemy had left but no more than
            // 50,000,000, far below the number in the report.
            if (battles == 0)
                Assert.InRange((int)(await client.LogIn("device"))["player"]!["world_boss_reward_point"]!, left, 50_000_000);
        }
        // As older games have counted.
        await test.Act(client, static call => WorldBoss.Find(call, Boss)!.Earn(int.MaxValue));

        // With points at the upper end of int, the end of the round and the login after it must
        // still go through.
        test.Time.Advance(TimeSpan.FromDays(30).TotalSeconds);

        await client.LogIn("device");
    }

    [Fact]
    public async Task Only_the_enemy_whose_turn_it_is_can_be_fought_and_only_so_often_a_day()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var (current, others) = await test.Act(client, call =>
        {
            var now = WorldBoss.Find(call, Boss)!.Current.Text("code");
            return (now, call.Masters.All("world_boss_enemy_masters").Select(row => row.Text("code")).Where(code => code != now).ToList());
        });
        // Each enemy whose turn it is not is refused with the message that it cannot be fought
        // now.
        Assert.All(await Task.WhenAll(others.Select(code => client.Refused("battles/start", Order(client, code)))), text =>
            Assert.Contains("今は戦えません", text)
        );
        // Starting a battle is enough to use up an attack; none of these is finished.
        for (var attacks = (await Look(client, current)).Attacks; attacks > 0; attacks--)
            await client.Post("battles/start", Order(client, current));
        Assert.Contains("本日は", await client.Refused("battles/start", Order(client, current)));
        test.Time.Advance(24 * 3600);
        // A day later the three attacks are back.
        Assert.Equal(3, (await Look(client, current)).Attacks);
    }

    [Fact]
    public async Task Whoever_has_struck_a_fallen_enemy_shares_what_it_leaves_and_the_strongest_stands_up_again()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        using var idle = await test.LogIn("idle");
        // The last row of the masters is the last to have its turn and, unlike those before it,
        // stands up again after a fall.
        var strongest = test.Server.World.Masters.All("world_boss_enemy_masters")[^1];
        var most = await test.Act(client, call =>
        {
            var boss = WorldBoss.Find(call, Boss)!;
            // Each blow is meant to fell the enemy whose turn it is, until the strongest is
            // reached.
            while (boss.Current != strongest)
                boss.Strike(boss.Current, 30_000_000, []);
            var hp = boss.HpOf(strongest);
            boss.Strike(strongest, hp - 1, []);
            Assert.Equal(1, boss.HpOf(strongest));
            // One hit point is left, so 500 is far more than needed. The 499 too many must not be
            // taken from the enemy that stands up again: the check below expects full strength.
            boss.Strike(strongest, 500, []);
            return hp;
        });
        Assert.Equal(most, (await Look(idle, strongest.Text("code"))).Hp);
        Assert.Single(await Spoils(client), strongest.Text("name"));
        Assert.Empty(await Spoils(idle));

        // Finds the presents for a shared victory and takes the enemy's name from between the
        // brackets of the subject. Distinct makes several presents for one enemy count once, and
        // other fallen enemies are left out.
        Task<List<string>> Spoils(TestClient of) =>
            test.Act(of, call =>
                call.Records.Of<Present>(call.Player.Id)
                    .Where(present => present.Subject.StartsWith("みんなで倒した", StringComparison.Ordinal))
                    .Select(present => present.Subject.Split('「', '」')[1])
                    .Distinct()
                    .Where(name => name == strongest.Text("name"))
                    .ToList()
            );
    }

    /// <summary>Also when the next round has begun before he comes.</summary>
    [Theory]
    [InlineData(21)]
    [InlineData(38)]
    public async Task Everybody_gets_what_his_places_bring_and_what_he_forgot_to_fetch_whenever_he_comes_back(int daysLater)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call =>
        {
            // One blow gives the player both a place in the rankings and points whose rewards he
            // does not fetch.
            var boss = WorldBoss.Find(call, Boss)!;
            boss.Strike(boss.Current, 50_000_000, []);
        });

        test.Time.Advance(TimeSpan.FromDays(daysLater).TotalSeconds);
        await client.LogIn("device");
        await client.LogIn("device");

        var prizes = await test.Act(client, call =>
            call.Records.Of<Present>(client.PlayerId)
                .Select(present => present.Subject)
                .Where(subject => subject.EndsWith("の報酬"))
                .ToList()
        );
        // Three different subjects are expected, one of them for forgotten rewards; Distinct
        // counts kinds and not presents.
        Assert.Equal(3, prizes.Distinct().Count());
        Assert.Contains(prizes, subject => subject.EndsWith("、受け取り忘れの報酬"));
        // The enemy whose turn it is now has hit points, so the new login did not leave a fallen
        // one standing there.
        Assert.True(await test.Act(client, call => WorldBoss.Find(call, Boss)!.HpOf(WorldBoss.Find(call, Boss)!.Current) > 0));
    }

    /// <summary>From 21 days on the next round is told.</summary>
    [Theory]
    [InlineData(13)]
    [InlineData(25)]
    [InlineData(39)]
    public async Task Whoever_has_struck_has_his_share_in_what_falls_after_his_last_visit(int daysLater)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The name is kept now, because another enemy may have its turn when the player comes
        // back. A blow of 1000 is enough for a share.
        var struck = await test.Act(client, call =>
        {
            var boss = WorldBoss.Find(call, Boss)!;
            boss.Strike(boss.Current, 1000, []);
            return boss.Current.Text("name");
        });

        test.Time.Advance(TimeSpan.FromDays(daysLater).TotalSeconds);
        await client.LogIn("device");

        // The player did not strike again; the enemy fell while he was away, and his one blow
        // still brings the present.
        Assert.Contains(await test.Act(client, call => call.Records.Of<Present>(call.Player.Id)), present =>
            present.Subject == $"みんなで倒した「{struck}」"
        );
    }

    [Fact]
    public async Task What_somebody_deals_counts_though_another_has_felled_the_enemy_meanwhile()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        using var other = await test.LogIn("other");
        // Kept from before the fall, as Current moves on to another enemy afterwards.
        var code = await test.Act(client, call => WorldBoss.Find(call, Boss)!.Current.Text("code"));
        var start = await client.Post("battles/start", Order(client, code));
        // The enemy falls between the start and the end of the first player's battle.
        await test.Act(other, call =>
        {
            var boss = WorldBoss.Find(call, Boss)!;
            boss.Strike(boss.Current, 30_000_000, []);
        });

        await client.Post(
            "battles/finish",
            new
            {
                event_code = (string?)null,
                from_client = PlayedBattle.Report(test, start),
                rival_rank = -1,
            }
        );
        Assert.True(await test.Act(client, call => WorldBoss.Find(call, Boss)!.Hunter.Points) > 0);
        // The late damage brings points but does not push the hit points below zero.
        Assert.Equal(0, (await Look(client, code)).Hp);
    }

    [Fact]
    public async Task Whoever_comes_back_to_the_line_hears_how_the_boss_fares_and_each_blow_is_newer_than_the_last()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var fought = await test.Act(client, call => WorldBoss.Find(call, Boss)!.Current.Text("code"));
        var before = await Strike();
        using var listener = await TestListener.Greet(test.Server.Address);
        await listener.Subscribe(WorldBoss.Channel);
        // This blow fell before the listener subscribed, so the line must send the present state
        // to those who join.
        Assert.Equal(before, await News());
        var after = await Strike();
        Assert.Equal(after, await News());
        // No time is passed between the two blows in the test, yet the second must bear a higher
        // number, so that listeners can tell old news from new.
        Assert.True(after.StruckAt > before.StruckAt);

        // Strikes and reads hit points and number in the same call, so that both belong to this
        // blow. Single relies on there being one Lair record.
        Task<(int Hp, long StruckAt)> Strike() => test.Act(client, call =>
            {
                var boss = WorldBoss.Find(call, Boss)!;
                boss.Strike(boss.Current, 1000, []);
                return (boss.HpOf(boss.Current), call.Records.All<Lair>().Single().StruckAt);
            });

        // Skips news of other enemies and returns the same pair as Strike, so that the two can be
        // compared directly.
        async Task<(int Hp, long StruckAt)> News()
        {
            JToken news;
            do news = (await listener.Delivery(WorldBoss.Channel))["data"]!;
            while ((string?)news["code"] != fought);
            return ((int)news["hp"]!, (long)news["struck_at"]!);
        }
    }

    [Fact]
    public async Task An_enemy_that_the_game_has_got_since_the_round_began_stands_there_unhurt()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var strongest = test.Server.World.Masters.All("world_boss_enemy_masters")[^1].Text("code");
        var most = (await Look(client, strongest)).Hp;
        // Without its entry the enemy looks as if it had been added after the round began; it must
        // then be shown with its full hit points.
        await test.Act(client, call => call.Records.All<Lair>().Single().Hp.Remove(strongest));
        Assert.Equal(most, (await Look(client, strongest)).Hp);
    }

    /// <summary>Somebody who has played for a month deals about 400,000 in each of the day's three battles.</summary>
    [Fact]
    public async Task Residents_deal_about_five_million_a_day_and_the_best_as_much_as_a_strong_player()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var before = await Dealt();
        test.Time.Advance(4 * 24 * 3600);
        var after = await Dealt();
        // The growth over four days is divided by 4 to get a day's worth, summed over the first
        // hundred places.
        Assert.InRange((after.Sum() - before.Sum()) / 4, 4_000_000, 6_000_000);
        // Three battles of 400,000 make 1,200,000 a day, which lies within the range for the first
        // place.
        Assert.InRange((after[0] - before[0]) / 4, 700_000, 1_400_000);
        Assert.InRange((await Dealt(byBest: true))[0], 400_000, 800_000);

        // Values come in order of place, so index 0 is the leader; byBest ranks by the best battle
        // instead of the sum.
        Task<List<long>> Dealt(bool byBest = false) => test.Act(client, call =>
            {
                var ranking = WorldBoss.Find(call, Boss)!.Ranking(byBest);
                return ranking.Top(ranking.Latest, 100).Select(place => (long)place.Value).ToList();
            });
    }

    /// <summary>
    /// Returns the enemy's hit points together with the attacks that the asking player has left, so
    /// it matters which client is passed.
    /// </summary>
    private static async Task<(int Hp, int Attacks)> Look(TestClient client, string enemy)
    {
        var reply = await client.Get(Information);
        var hp = (int)reply["enemies"]!.First(entry => (string?)entry["world_boss_enemy_code"] == enemy)["hp"]!;
        return (hp, (int)reply["attackable_count"]!);
    }

    private static object Order(TestClient client, string code) =>
        new
        {
            code,
            party_kind = 7,
            unit_ids = client.Party,
        };
}
