/*
 * Tests the guardian war against a running test server, through the requests a client sends and
 * through direct looks at the server's records with test.Act. Each test starts its own server and
 * drives its clock with test.Time.Advance, since sieges, rests, weeks and months hang on the time.
 * The usual path joins a force with players/set_group, picks a target with StrongestFirst, starts
 * a battle with Order, lets PlayedBattle.Report make the outcome and sends it with Finish. The
 * force has to be chosen first, because StrongestFirst leaves out the player's own. Results are
 * then read from players/mage_ranking and guardians/history, where kind=1 lists own attacks and
 * kind=2 defences.
 */
using LocalServer.Guardians;
using LocalServer.MageWars;
using LocalServer.Presents;
using LocalServer.Residents;
using LocalServer.Tests.Battles;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.MageWars;

public class MageWarTests
{
    private const string RankingRow = "code_ranking_0004";

    /// <summary>
    /// Walks through one siege from the first blow to the fall: damage carries over from battle to
    /// battle, units that have fought are refused, and the win is booked once for the week and once
    /// for the month.
    /// </summary>
    [Fact]
    public async Task A_guardian_falls_in_several_battles_and_whoever_has_fought_rests()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Post("players/set_group");
        // The test spends units 0 to 4 by index, so the starting state must hold at least five.
        var units = client.State["units"]!.Select(unit => (int)unit["id"]!).ToList();
        var targets = await StrongestFirst(test, client);

        // One fighter alone does not break it.
        var start = await client.Post("battles/start", Order(targets[0], units[0]));
        Assert.Equal(targets[0], (string?)start["guardian"]!["owner_info"]!["display_id"]);
        var maxHp = (int)start["guardian"]!["max_hp"]!;
        // An untouched guardian starts at full strength, so whatever is missing later was dealt by
        // the reports.
        Assert.Equal(maxHp, (int)start["guardian"]!["real_hp"]!);
        var first = PlayedBattle.Report(test, start);
        Assert.False((bool)(await Finish(client, first))["won"]!);
        var guardian = (await client.Get("players/mage_ranking"))["battling_guardian"]!;
        // What the first report left standing is what the siege keeps, and it must be neither zero
        // nor the full amount for the rest of the test to mean anything.
        Assert.Equal((int)first["enemy_hp"]!, (int)guardian["real_hp"]!);
        Assert.InRange((int)guardian["real_hp"]!, 1, maxHp - 1);
        Assert.Equal([units[0]], guardian["battled_unit_ids"]!.Select(id => (int)id));

        // units[1] is fresh, so it is units[0] alone that makes the order fail: one resting unit
        // is enough to refuse the whole party.
        Assert.Contains("休みます", await client.Refused("battles/start", Order(targets[0], units[0], units[1])));
        Assert.DoesNotContain(units[0], await Recommended(client, targets[0]));
        // A battle that is broken off counts like any other.
        await client.Post("battles/start", Order(targets[0], units[4]));
        await client.Post("battles/surrender");
        Assert.Contains("休みます", await client.Refused("battles/start", Order(targets[0], units[4])));
        // units[1] has not fought yet, so the refusal comes from the siege still open against
        // targets[0] and not from a resting unit.
        Assert.Equal("攻撃中のプレイヤーがいます", await client.Refused("battles/start", Order(targets[1], units[1])));

        // Wears the guardian down to 50 directly in the records, so that one more battle breaks it
        // without a long run of fights.
        await test.Act(client, call => Warrior.Of(call).Siege!.Hp = 50);
        start = await client.Post("battles/start", Order(targets[0], units[1], units[2], units[3]));
        var report = new
        {
            event_code = (string?)null,
            from_client = PlayedBattle.Report(test, start),
            rival_rank = -1,
        };
        // The report goes out twice under the same third argument. The repeat has to return the
        // first answer word for word and must book nothing more, which the single history entry
        // and the unchanged points below confirm.
        var end = (await client.Ask("battles/finish", report, "the same")).Expect();
        Assert.Equal(end, (await client.Ask("battles/finish", report, "the same")).Expect(), JToken.EqualityComparer);
        Assert.True((bool)end["won"]!);
        var points = (int)end["mage_point"]!;
        Assert.InRange(points, 150, 250);

        var standing = await client.Get("players/mage_ranking");
        // A JSON null arrives as a token object, so the indexer alone would not give a C# null.
        // Value<JObject?> unwraps it, and the cast to object picks the plain null check.
        Assert.Null((object?)standing["battling_guardian"]!.Value<JObject?>());
        // One win counts in both tables alike, and the value is sent as text, hence the comparison
        // with a string.
        foreach (var term in (string[])["weekly", "monthly"])
            Assert.Equal($"{points}", (string?)standing["mage_battle_ranking_result"]![term]!["self_ranking"]!["value"]);
        var battle = Assert.Single(await client.List("guardians/history?kind=1"));
        // winner is 1 when the attacker has won and 2 when the defender has. The points go to the
        // winning side only.
        Assert.Equal((1, points, 0), ((int)battle["winner"]!, (int)battle["offense_point"]!, (int)battle["defense_point"]!));

        // After the fall a new attack has to wait. Half an hour later the same order passes, which
        // also shows that units[0] has rested by then.
        Assert.Equal("攻撃可能時間になっていません", await client.Refused("battles/start", Order(targets[1], units[0])));
        test.Time.Advance(30 * 60);
        await client.Post("battles/start", Order(targets[1], units[0]));
    }

    /// <summary>How much is left of it no tag of the report tells.</summary>
    [Fact]
    public async Task A_guardian_loses_no_more_than_was_dealt()
    {
        // Reports a battle honestly first, then overwrites only the strength left, so that this
        // figure contradicts the rest of the report.
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Post("players/set_group");
        var unit = (int)client.State["units"]![0]!["id"]!;
        var start = await client.Post("battles/start", Order((await StrongestFirst(test, client))[0], unit));
        var report = PlayedBattle.Report(test, start);
        var left = (int)report["enemy_hp"]!;
        // Claims that a single point is left. Taken at its word, the report would all but break
        // the guardian in one battle.
        report["enemy_hp"] = 1;

        Assert.False((bool)(await Finish(client, report))["won"]!);

        // The server must work out the damage from the rest of the report. If the honest figure
        // were 8000, anything from 4000 to 8000 would pass, and the claimed 1 would not.
        Assert.InRange((int)(await client.Get("players/mage_ranking"))["battling_guardian"]!["real_hp"]!, left / 2, left);
    }

    /// <summary>
    /// A siege lasts two hours from its beginning. When it runs out, the defender wins it, and the
    /// loss is entered even though the attacker sent nothing more.
    /// </summary>
    [Fact]
    public async Task An_attack_ends_with_its_time_and_is_lost()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Post("players/set_group");
        var unit = (int)client.State["units"]![0]!["id"]!;
        var target = (await StrongestFirst(test, client))[0];
        // This battle opens the siege and does not break the guardian, so the siege is left to run
        // out.
        await Finish(client, PlayedBattle.Report(test, await client.Post("battles/start", Order(target, unit))));
        // Counted before the clock moves, so that the check below sees the growth and not a total
        // that depends on what the target had already withstood.
        var defences = await Defences(test, client, target);

        // One second beyond the two hours, so the siege has surely ended when the next request
        // looks.
        test.Time.Advance(2 * 3600 + 1);

        Assert.Null((object?)(await client.Get("players/mage_ranking"))["battling_guardian"]!.Value<JObject?>());
        var battle = Assert.Single(await client.List("guardians/history?kind=1"));
        // The defender has won: nothing for the attacker and 20 points for the one who held out.
        Assert.Equal((2, 0, 20), ((int)battle["winner"]!, (int)battle["offense_point"]!, (int)battle["defense_point"]!));
        Assert.Equal(defences + 1, await Defences(test, client, target));
        // The points shown have to agree with the wins shown beside them, in the week and in the
        // month, after this defence has been added.
        Assert.All(await PointsAndWorth(test, client, target), static term => Assert.Equal(term.Worth, term.Points));
        // He has rested since it ended, not since he looked.
        test.Time.Advance(30 * 60);
        await client.Post("battles/start", Order(target, unit));
        // Giving up closes the second siege as well, so it stands in the history as a second entry
        // without waiting two hours.
        await client.Get("guardians/surrender");
        Assert.Equal(2, (await client.List("guardians/history?kind=1")).Count);
    }

    /// <summary>
    /// What counts is when the battle began, not when its report comes in. Otherwise a fight
    /// started in the last seconds would be lost however it went.
    /// </summary>
    [Fact]
    public async Task A_crystal_that_breaks_after_the_attacks_time_has_broken_if_the_battle_began_in_time()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Post("players/set_group");
        var units = client.State["units"]!.Select(unit => (int)unit["id"]!).ToList();
        var target = (await StrongestFirst(test, client))[0];
        await Finish(client, PlayedBattle.Report(test, await client.Post("battles/start", Order(target, units[0]))));
        await test.Act(client, call => Warrior.Of(call).Siege!.Hp = 50);
        // Leaves thirty seconds of the two hours. The battle starts within them, and its report is
        // sent a minute later, thirty seconds after the end.
        test.Time.Advance(2 * 3600 - 30);
        // units[0] opened the siege and is resting, so three fresh units strike the last blow.
        var start = await client.Post("battles/start", Order(target, units[1], units[2], units[3]));
        test.Time.Advance(60);

        Assert.InRange((int)(await Finish(client, PlayedBattle.Report(test, start)))["mage_point"]!, 150, 250);
        Assert.Equal(1, (int)Assert.Single(await client.List("guardians/history?kind=1"))["winner"]!);
    }

    /// <summary>By the next month the player has gone over to another force.</summary>
    [Fact]
    public async Task A_crystal_that_breaks_in_the_first_minute_of_a_month_counts_for_the_last()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The beginning of the running month plus one month is the moment the next one begins,
        // whatever date the server starts with.
        var end = await test.Act(client, static call => ForceRanking.BeginningOf(call, WarTerm.Month, call.Now).AddMonths(1));
        // Stops thirty seconds before the month turns. The force is chosen and the siege opened
        // only after this jump, so they belong to the old month.
        test.Time.Advance((end - test.Server.World.Now).TotalSeconds - 30);
        await client.LogIn("device");
        await client.Post("players/set_group");
        var units = client.State["units"]!.Select(unit => (int)unit["id"]!).ToList();
        var target = (await StrongestFirst(test, client))[0];
        await Finish(client, PlayedBattle.Report(test, await client.Post("battles/start", Order(target, units[0]))));
        await test.Act(client, call => Warrior.Of(call).Siege!.Hp = 50);
        var start = await client.Post("battles/start", Order(target, units[1], units[2], units[3]));
        // Thirty seconds into the new month: the battle began in the old one and is reported in
        // the new one.
        test.Time.Advance(60);

        var points = (int)(await Finish(client, PlayedBattle.Report(test, start)))["mage_point"]!;

        // The whole gain must stand in the month before the latest, and nothing in the latest.
        Assert.Equal((points, 0), await test.Act(client, static call =>
            {
                var month = new ForceRanking(call, WarTerm.Month, call.Player.Group);
                return (PointsIn(month.Latest - 1), PointsIn(month.Latest));

                // A player without a place in that month counts as zero, which is what the second
                // half of the pair expects.
                int PointsIn(int count) => (int)(month.Of(count, call.Player)?.Value ?? 0);
            }));
    }

    /// <summary>
    /// Rewards are handed out at the login after a term has closed, and a repeated login must not
    /// hand them out again.
    /// </summary>
    [Fact]
    public async Task Places_bring_their_rewards_once_and_a_new_month_brings_a_new_force()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var first = (int)(await client.Post("players/set_group"))["group"]!;
        // Books a win large enough to put the player first in his force, without fighting for it.
        await test.Act(client, call => ForceRanking.Book(call, isOffense: true, hasWon: true, 100_000, call.Now));
        await client.LogIn("device");
        // The week and month are still running, so a login brings no prize and leaves the force as
        // it was.
        Assert.Empty(await Prizes());
        Assert.Equal(first, (int)client.Player["group"]!);

        // 31 days pass the end of a month and of a week from any starting date.
        test.Time.Advance(31 * 86400);
        await client.LogIn("device");
        var prizes = await Prizes();
        // Repeats are dropped because only the kinds of prize matter here. In ordinal order the
        // monthly subject comes before the weekly one.
        Assert.Equal(["魔導戦・月間「1位」", "魔導戦・週間「1位」"], prizes.Distinct().Order(StringComparer.Ordinal));
        await client.LogIn("device");
        Assert.Equal(prizes, await Prizes());

        // 0 means that no force is chosen. The new month clears the old choice, and the next one
        // must differ from it.
        Assert.Equal(0, (int)client.Player["group"]!);
        Assert.NotEqual(first, (int)(await client.Post("players/set_group"))["group"]!);

        // Tells the war's prizes from other presents by how their subjects begin, since logins may
        // bring other presents too.
        Task<List<string>> Prizes() =>
            test.Act(client, call =>
                call.Records.Of<Present>(call.Player.Id)
                    .ConvertAll(static present => present.Subject)
                    .FindAll(static subject => subject.StartsWith("魔導戦", StringComparison.Ordinal))
            );
    }

    [Fact]
    public async Task Players_of_other_forces_can_be_attacked_and_hear_of_it()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        using var other = await test.LogIn("another device");
        // Puts the two players into different forces directly, as set_group leaves no say in which
        // one comes, and books some points so that both appear in the rankings.
        foreach (var (player, force) in ((TestClient, int)[])[(client, 1), (other, 2)])
            await test.Act(player, call =>
            {
                call.Player.Group = force;
                ForceRanking.Book(call, isOffense: true, hasWon: true, 200, call.Now);
            });
        var name = (string)other.Player["display_id"]!;
        var seen = new HashSet<string>();
        // One look shows only a sample, so fifty are gathered before judging who can turn up. The
        // player himself must be missing from all of them.
        for (var look = 0; look < 50; look++)
            seen.UnionWith(
                (await client.List("guardians/sample_targets")).Select(target => (string)target["monthly"]!["ranker_display_id"]!)
            );
        Assert.Contains(name, seen);
        Assert.DoesNotContain((string)client.Player["display_id"]!, seen);

        await client.Post("battles/start", Order(name, (int)client.State["units"]![0]!["id"]!));
        // Giving up is a defeat for the attacker, so the other player finds a won defence worth 20
        // points in his own history.
        await client.Get("guardians/surrender");
        var defence = Assert.Single(await other.List("guardians/history?kind=2"));
        Assert.Equal((2, 20), ((int)defence["winner"]!, (int)defence["defense_point"]!));
    }

    [Fact]
    public async Task Nobody_attacks_himself_or_his_own_force()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var unit = (int)client.State["units"]![0]!["id"]!;
        var own = (string)client.Player["display_id"]!;
        // Without a force the attack is refused, even though the target itself would do. The
        // message is checked only for the word for force.
        await test.Act(client, call => call.Player.Group = 0);
        Assert.Contains("勢力", await client.Refused("battles/start", Order((await StrongestFirst(test, client))[0], unit)));
        await client.Post("players/set_group");
        Assert.Equal("自分自身には攻撃できません", await client.Refused("battles/start", Order(own, unit)));
        // Looks up a resident of the player's own force, so it relies on there being one.
        // StrongestFirst could not supply him, as it filters these out.
        var friend = await test.Act(client, call =>
            Neighbourhood.All(call.Records, call.Masters).Find(resident => resident.Player.Group == call.Player.Group).Player.DisplayId
        );
        Assert.Equal("自分と同じ勢力のプレイヤーには攻撃できません", await client.Refused("battles/start", Order(friend, unit)));
        // The suggested targets must keep to the same rule, or the player would be offered attacks
        // that are then refused.
        foreach (var target in await client.List("guardians/sample_targets"))
            Assert.NotEqual(await test.Act(client, call => call.Player.Group), (int)target["weekly"]!["ranker_group"]!);
    }

    /// <summary>
    /// A week passes without the player doing anything, so whatever he gains comes from residents
    /// who attacked his guardian and failed.
    /// </summary>
    [Fact]
    public async Task The_residents_fight_too_and_come_to_the_players_guardian()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Post("players/set_group");
        await client.Get("players/mage_ranking");

        test.Time.Advance(7 * 24 * 3600);

        var standing = (await client.Get("players/mage_ranking"))["mage_battle_ranking_result"]!["monthly"]!;
        var defences = await client.List("guardians/history?kind=2");
        Assert.InRange(defences.Count, 2, 20);
        // He has made no attack himself, so his monthly value must be exactly the sum of his
        // defence points.
        Assert.Equal(defences.Sum(battle => (int)battle["defense_point"]!), (int)standing["self_ranking"]!["value"]!);
        Assert.Equal(
            (defences.Count(battle => (int)battle["winner"]! == 2), defences.Count),
            (
                (int)standing["self_ranking"]!["ranker_battle_result"]!["defense"]!["won"]!,
                (int)standing["self_ranking"]!["ranker_battle_result"]!["defense"]!["total"]!
            )
        );
        // The pattern only gives the array a name, so that Index can number it within the same
        // expression. Numbers start at 0 and forces at 1: corvin is asked for as kind_code=1 and
        // quillon as kind_code=4.
        foreach (var (force, name) in (string[])["corvin", "talvor", "mireth", "quillon"] is var names ? names.Index() : [])
        {
            var ranking = await client.Get($"rankings?kind=2&kind_code={force + 1}&category={RankingRow}");
            var places = ranking["rankings"]!.ToList();
            Assert.InRange(places.Count, 10, 17);
            // The total shown for a force must equal the sum of its places, so the list has to
            // hold everyone who has points.
            Assert.Equal((int)standing[name]!, places.Sum(place => (int)place["value"]!));
            Assert.All(places, place => Assert.Equal(force + 1, (int)place["ranker_group"]!));
        }

        // With the next month he goes over to another force: these he has withstood for the old one.
        var old = await test.Act(client, static call =>
        {
            var own = call.Player.Group;
            // Always yields a different force from 1 to 4: 1 becomes 2, and 4 becomes 1.
            call.Player.Group = own % 4 + 1;
            return own;
        });
        // The history has to keep the force of the day of the battle instead of reading the
        // player's present one.
        Assert.All(await client.List("guardians/history?kind=2"), battle => Assert.Equal(old, (int)battle["defense"]!["group"]!));
    }

    /// <summary>Whoever compares the two tables finds the same attacks in both, and none that was lost is won later.</summary>
    [Fact]
    public async Task What_residents_do_in_a_day_stands_alike_in_the_week_and_in_the_month()
    {
        // Asks Deeds directly for chosen moments, so the clock does not move here.
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call =>
        {
            // From a Monday in the middle of a month.
            var week = new DateTime(2026, 4, 20, 4, 0, 0);
            var month = new DateTime(2026, 4, 1, 4, 0, 0);
            foreach (var resident in call.Records.All<Resident>())
                for (var evening = week.AddHours(17); evening < week.AddDays(7); evening = evening.AddDays(1))
                {
                    var (earlier, later) = (evening.AddHours(-8), evening);
                    var (ofWeek, ofMonth) = (Gain(week), Gain(month));
                    // The totals of week and month differ, as the month began earlier. Only what
                    // is added between the two moments has to be the same.
                    Assert.Equal(ofWeek, ofMonth);
                    // The wins added must not exceed the attacks added. A surplus would mean that
                    // an attack already counted as lost had turned into a win.
                    Assert.InRange(ofWeek.Won, 0, ofWeek.Total);

                    (int Won, int Total, int Worth) Gain(DateTime begin)
                    {
                        // Deeds are counted from the given beginning up to a moment, so the gain
                        // of the eight hours is the difference of two such counts.
                        var (before, after) = (
                            Deeds.OfResident(call, resident, begin, earlier),
                            Deeds.OfResident(call, resident, begin, later)
                        );
                        return (
                            after.OffenseWon - before.OffenseWon,
                            after.OffenseTotal - before.OffenseTotal,
                            after.UsualWorth - before.UsualWorth
                        );
                    }
                }
            return true;
        });
    }

    /// <summary>
    /// Leaves the guardian with a single unit for its strength, then lets the residents attack for
    /// a week.
    /// </summary>
    [Fact]
    public async Task A_guardian_whom_nobody_defends_falls()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Post("players/set_group");
        await client.Get("players/mage_ranking");
        await test.Act(client, call => call.Records.Add(new Guardian { PlayerId = call.Player.Id, HpUnitIds = [client.Party[0]] }));

        test.Time.Advance(7 * 24 * 3600);

        await client.Get("players/mage_ranking");
        // Comparing the distinct winners with exactly [1] demands two things at once: that every
        // attack succeeded and that there was at least one, as an empty history would fail too.
        Assert.Equal([1], (await client.List("guardians/history?kind=2")).Select(static battle => (int)battle["winner"]!).Distinct());
    }

    /// <summary>
    /// Builds the body of battles/start. The units are sent in the order given, and one resting
    /// unit among them gets the whole order refused.
    /// </summary>
    private static object Order(string code, params int[] units) =>
        new
        {
            code,
            party_kind = 4,
            unit_ids = units,
            event_code = (string?)null,
        };

    /// <summary>
    /// Returns the unit ids the server proposes against this target, asking for the same party kind
    /// that Order sends. It insists on exactly one proposed party.
    /// </summary>
    private static async Task<List<int>> Recommended(TestClient client, string target)
    {
        var order = new
        {
            kind = 4,
            kind_code = target,
            main_attribute_kind = 0,
            attribute_kinds = Array.Empty<int>(),
            group_kind = 0,
            is_special_effect = false,
            is_sp_score_attack = false,
        };
        var party = Assert.Single((JArray)(await client.Ask("parties/recommend", order)).Expect());
        return [.. party["party_units"]!.Select(static unit => (int)unit["unit_id"]!)];
    }

    /// <summary>How many attacks on his guardian are told of him.</summary>
    private static Task<int> Defences(TestServer test, TestClient client, string target) => test.Act(client, call =>
        {
            var owner = call.Records.All<LocalServer.Players.Player>().Find(player => player.DisplayId == target)!;
            var ranking = new ForceRanking(call, WarTerm.Week, owner.Group);
            // The details go through JSON to be read by name. Serialised here directly, they keep
            // their C# names, unlike the snake_case of the server's answers.
            var details = JObject.FromObject(ranking.Details(ranking.PlaceOf(owner)));
            return (int)details["RankerBattleResult"]!["Defense"]!["Total"]!;
        });

    /// <summary>The points that somebody is shown with, week and month, and what the deeds beside them have brought.</summary>
    private static Task<List<(int Points, int Worth)>> PointsAndWorth(TestServer test, TestClient client, string target) =>
        test.Act(client, call =>
        {
            var owner = call.Records.All<LocalServer.Players.Player>().Find(player => player.DisplayId == target)!;
            return Enum.GetValues<WarTerm>()
                .Select(term =>
                {
                    var ranking = new ForceRanking(call, term, owner.Group);
                    var place = ranking.PlaceOf(owner);
                    var deeds = JObject.FromObject(ranking.Details(place))["RankerBattleResult"]!;
                    // A won attack is worth 190 and a won defence 20, so three attacks and two
                    // defences make 570 + 40 = 610. This has to match the points of the place.
                    return ((int)place.Value, 190 * (int)deeds["Offense"]!["Won"]! + 20 * (int)deeds["Defense"]!["Won"]!);
                })
                .ToList();
        });

    /// <summary>
    /// Reports the battle as a fresh request. The first test builds the same body by hand because
    /// it needs to repeat one request.
    /// </summary>
    private static Task<JObject> Finish(TestClient client, JObject report) =>
        client.Post(
            "battles/finish",
            new
            {
                event_code = (string?)null,
                from_client = report,
                rival_rank = -1,
            }
        );

    /// <summary>
    /// Gives the display ids of residents outside the player's force, highest rank first. The force
    /// is read at the time of the call, so a list fetched before set_group may hold members of the
    /// later own force.
    /// </summary>
    private static Task<List<string>> StrongestFirst(TestServer test, TestClient client) =>
        test.Act(client, call =>
            Neighbourhood
                .All(call.Records, call.Masters)
                .Select(static resident => resident.Player)
                .Where(resident => resident.Group != call.Player.Group)
                .OrderByDescending(static resident => resident.Rank)
                .Select(static resident => resident.DisplayId)
                .ToList()
        );
}
