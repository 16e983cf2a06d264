/*
 * Checks the rules of towers against a server of its own for each test: entering, battles, walls,
 * wounds, chests, revivals and starting anew. A test logs in, enters with a use_count in the
 * address, and then sends requests whose orders are built by Order from the run and by Party from
 * the login's units. Where playing up to a situation would take long, the run is changed directly
 * through Act or Database.Run, which works only after the entry has created it. What follows is
 * then read through requests again, as the client would see it.
 */
using LocalServer.Battles;
using LocalServer.Parties;
using LocalServer.Requests;
using LocalServer.Tests.Battles;
using LocalServer.Towers;
using LocalServer.Units;
using LocalServer.Weapons;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Towers;

public class TowerTests
{
    private const string Tower = "code_tower_0001";

    [Fact]
    public async Task A_tower_is_climbed_step_by_step_with_what_is_left()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var looked = await client.Get($"towers/{Tower}");
        Assert.False((bool)looked["initialized"]!);
        // A look without use_count begins no run, so the step it names cannot be fought yet.
        await client.Refused("battles/start", Order(looked, Party(test, client, 0)));

        var entered = await client.Get($"towers/{Tower}?use_count=1");
        Assert.True((bool)entered["use_required_item"]!);
        var party = Party(test, client, 0);
        // Stored before the battle starts, with the same four units and a passive ability, so that
        // the snapshot's greatest health can include what a party adds. Without it the comparison
        // of max_hp and real_hp below would prove less.
        await test.Act(client, call => call.Records.Add(
                new StoredParty
                {
                    Kind = PartyKind.Tower,
                    Index = 0,
                    PlayerId = client.PlayerId,
                    UnitIds = [.. party],
                    SelectedPassiveAbilityCode = "code_passive_ability_0001_01",
                }
            ));
        var start = await client.Post("battles/start", Order(entered, party));
        // Whoever is rested has all that his party adds to his strength.
        var fighters = await test.Server.World.Database.Run(records =>
            records.All<HallBattle>().Single().Snapshot["player_data"]!["party_units"]!.ToList()
        );
        Assert.All(fighters, static fighter => Assert.Equal((int)fighter["max_hp"]!, (int)fighter["real_hp"]!));
        var result = await client.FightInHall(test, start);
        Assert.True((bool)result["won"]!);
        // What the entry and the step have cost.
        var eaten = (await client.Get("achievements"))["achievements"]!.First(static goal =>
            (string?)goal["achievement_code"] == "code_achievement_0039"
        );
        Assert.Equal(6, (int)eaten["kind_amount"]!);

        var climbed = await client.Get($"towers/{Tower}");
        Assert.False((bool)climbed["use_required_item"]!);
        Assert.Equal("code_tower_step_0001_01_02", (string?)climbed["current_step_code"]);
        Assert.Empty(climbed["chests"]!);
        // Both sides are sorted, since only who has been noted in the run counts, not in which
        // order.
        Assert.Equal(party.Order(), climbed["units"]!.Select(unit => (int)unit["unit_id"]!).Order());
    }

    [Fact]
    public async Task Whoever_grows_or_lays_his_weapon_down_is_no_more_wounded_than_before()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Get($"towers/{Tower}?use_count=1");
        var party = Party(test, client, 0);
        await test.Act(client, call =>
        {
            var climb = new Climb(call, Tower);
            var (rested, wounded, stranger) = (Own(call, 0), Own(call, 1), Own(call, 2));
            // Asking for his entry is enough to write a unit into the run, even unhurt. HasFallen
            // writes none, which is why the list read later holds two units and not three.
            climb.Of(rested);
            var full = climb.StatusOf(wounded);
            // Tire takes what is left, not what is lost: half the health, rounded down, and all of
            // the mp. With 1001 hp, 500 remain.
            climb.Tire(wounded, full["hp"] / 2, full["mp"]);
            Assert.False(climb.HasFallen(stranger));
            foreach (var unit in (Unit[])[rested, wounded, stranger])
                unit.JobLevel += 10;
            foreach (var weapon in call.Records.Of<Weapon>(client.PlayerId))
                weapon.UnitId = 0;
        });

        var run = await client.Get($"towers/{Tower}");
        // The full values are worked out anew, because levels and weapons have changed since the
        // wound was dealt and the earlier figure no longer fits.
        var now = await test.Act(client, call =>
            new[] { 0, 1 }.Select(place => new Climb(call, Tower).StatusOf(Own(call, place))["hp"]).ToArray()
        );

        Assert.Equal([party[0], party[1]], run["units"]!.Select(static entry => (int)entry["unit_id"]!));
        Assert.Equal(now[0], (int)run["units"]![0]!["real_hp"]!);
        // The share of health is kept, not the number, and rounding may shift it by one. If 500 of
        // 1001 were left and the full value is now 1201, about 599.9 is due, and 599 to 601 pass.
        Assert.InRange((int)run["units"]![1]!["real_hp"]!, now[1] / 2 - 1, now[1] / 2 + 1);

        // Place is an index into the party, not an id. The unit is found through the call at hand,
        // so that changes reach that call's own records.
        Unit Own(Call call, int place) => call.Records.Find<Unit>(party[place])!;
    }

    /// <summary>It is fought in the hall, and there is no way back into it.</summary>
    [Fact]
    public async Task Whoever_closes_the_game_on_a_step_hears_what_that_has_cost()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var run = await client.Get($"towers/{Tower}?use_count=1");
        await client.Post("battles/start", Order(run, Party(test, client, 0)));

        // The battle is started and never fought; a new login stands for opening the game again.
        // The first one names the kind of cost that was lost, the second tells 0, so the loss is
        // told just once.
        Assert.Equal((int)ItemKind.Ap, (int)(await client.LogIn("device"))["left_battle_cost"]!);
        Assert.Equal(0, (int)(await client.LogIn("device"))["left_battle_cost"]!);
    }

    [Fact]
    public async Task An_events_tower_and_the_slope_let_in_players_of_any_rank()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, static call => call.Player.Rank = 6);

        // Send is used because Get expects success and would fail the test on the very refusal
        // that is wanted here.
        Assert.Equal(AnswerStatus.Refused, (await client.Send(HttpMethod.Get, "towers/code_tower_0004?use_count=0")).Status);
        Assert.NotEmpty(await client.List("towers/spiral_towers"));
        await client.Get($"towers/{Tower}?use_count=1");
        await client.Get("towers/code_tower_0002?use_count=0");
    }

    [Fact]
    public async Task How_far_somebody_has_come_in_an_events_tower_stays_to_be_seen_after_its_end()
    {
        const string tower = "code_tower_0002";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Get($"towers/{tower}?use_count=0");
        await test.Act(client, static call =>
        {
            var climb = new Climb(call, tower);
            // Two advances lead from the first step to the third, which is the code expected
            // below.
            climb.Advance();
            climb.Advance();
        });
        var seen = new List<string?>();
        // The last day, the one after the end, and when the next round is told.
        foreach (var days in (int[])[9, 2, 15])
        {
            // The days add up: the logins come 9, 11 and 26 days after the start. Each needs a new
            // login, since Player holds only what the last one told.
            test.Time.Advance(TimeSpan.FromDays(days).TotalSeconds);
            await client.LogIn("device");
            // A run that is no longer listed gives null instead of an error, and null is what the
            // third login must yield.
            seen.Add((string?)client.Player["towers"]!.FirstOrDefault(run => (string?)run["tower_code"] == tower)?["current_step_code"]);
        }
        Assert.Equal(["code_tower_step_0002_01_03", "code_tower_step_0002_01_03", null], seen);
        Assert.Equal(AnswerStatus.Refused, (await client.Send(HttpMethod.Get, $"towers/{tower}?use_count=0")).Status);
    }

    [Fact]
    public async Task Whoever_throws_himself_against_a_wall_is_down_until_he_is_woken()
    {
        const string wall = "code_tower_step_0001_01_06";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Get($"towers/{Tower}?use_count=1");
        await test.Server.World.Database.Run(records =>
        {
            // The wall gets far more health than one attack takes, so that it still stands and the
            // run stays on this step for the later attacks.
            var run = records.Of<TowerRun>(client.PlayerId).Single();
            (run.CurrentStepCode, run.CurrentWallHp) = (wall, 1_000_000);
        });
        var attack = new { step_code = wall, unit_ids = Party(test, client, 0) };
        // The units are fresh and the step is the current one, so the refusal comes from the wall:
        // it is attacked through its own request, not as a battle.
        await client.Refused("battles/start", Order(await client.Get($"towers/{Tower}"), attack.unit_ids));
        Assert.True((int)(await client.Post("towers/attack_wall", attack))["current_wall_hp"]! < 1_000_000);
        // The same four went down in the first attack, so they cannot be sent again.
        await client.Refused("towers/attack_wall", attack);
        // They are tired in another tower too.
        await TireElsewhere(test, client, attack.unit_ids);
        // These are the ids of the entries in this tower's run. The same units have other entries
        // in the other tower, and reviving them here must be enough to attack here.
        var tired = (await client.Get($"towers/{Tower}"))["units"]!.Select(unit => (int)unit["id"]!).ToArray();
        await client.Post("towers/revive_unit", new { tower_unit_id = tired });
        await client.Post("towers/attack_wall", attack);
        // The attack just before has felled them again, so this refusal cannot be put down to
        // their being on their feet: the second revival itself is denied.
        await client.Refused("towers/revive_unit", new { tower_unit_id = tired });
    }

    /// <summary>His client has noted it, too.</summary>
    [Fact]
    public async Task Whoever_begins_a_tower_anew_has_had_the_lesson_of_it()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Taken away first, so that the lesson can only come from what the test does. The first
        // reset follows an entry without any progress and must not give it; the second follows an
        // advance and must.
        await test.Act(client, static call => call.Player.UnlockedTutorials.Remove((int)LessonKind.TowerSixth));
        await client.Get($"towers/{Tower}?use_count=1");
        await client.Post("towers/progress_reset", new { code = Tower });
        Assert.False(await HasHadIt());
        await client.Get($"towers/{Tower}?use_count=1");
        await test.Act(client, static call => new Climb(call, Tower).Advance());

        await client.Post("towers/progress_reset", new { code = Tower });

        Assert.True(await HasHadIt());

        // Each question logs in again, because the list of lessons comes with the login.
        async Task<bool> HasHadIt() =>
            (await client.LogIn("device"))["player"]!["unlocked_tutorials"]!.Any(static lesson =>
                (int)lesson == (int)LessonKind.TowerSixth
            );
    }

    /// <summary>There all are healed at once, for a price. The gate to the underworld has one as well, and wakes them for nothing.</summary>
    [Theory]
    [InlineData("code_tower_0002", false)]
    [InlineData(Tower, true)]
    public async Task Nobody_is_woken_for_nothing_in_an_events_tower(string tower, bool isWoken)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Get($"towers/{tower}?use_count=1");
        var tired = await test.Act(client, call =>
        {
            var (climb, unit) = (new Climb(call, tower), call.Records.Find<Unit>(client.Party[0])!);
            // He is left with one point, wounded but not fallen, so that any healing shows as more
            // than 1.
            climb.Tire(unit, 1, 1);
            return climb.Of(unit).Id;
        });

        // Ask leaves the answer unjudged, as Post would fail in the case where refusal is right.
        var answer = await client.Ask("towers/revive_unit", new { tower_unit_id = new[] { tired } });

        Assert.Equal(isWoken ? AnswerStatus.Done : AnswerStatus.Refused, answer.Status);
        var left = (await client.Get($"towers/{tower}"))["units"]!.Single()["real_hp"]!;
        Assert.Equal(isWoken, (int)left > 1);
    }

    [Fact]
    public async Task A_chest_opens_when_its_time_has_come_and_only_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Get($"towers/{Tower}?use_count=1");
        // The run is set to a step whose victory leaves exactly one chest, on which Single relies
        // below.
        await test.Server.World.Database.Run(records =>
            records.Of<TowerRun>(client.PlayerId).Single().CurrentStepCode = "code_tower_step_0001_01_05"
        );
        var run = await client.Get($"towers/{Tower}");
        await client.FightInHall(test, await client.Post("battles/start", Order(run, Party(test, client, 0))));
        var chest = new { tower_chest_id = (int)(await client.Get($"towers/{Tower}"))["chests"]!.Single()["id"]! };
        await client.Refused("towers/open_chest", chest);
        // One second more than an hour: the same request that was refused a moment ago must now
        // succeed.
        test.Time.Advance(3601);
        // Expect takes whatever JSON comes back, where Post would insist on an object.
        Assert.NotEmpty((await client.Ask("towers/open_chest", chest)).Expect());
        await client.Refused("towers/open_chest", chest);
    }

    [Fact]
    public async Task What_a_step_of_an_event_s_tower_holds_comes_with_the_victory_once()
    {
        const string tower = "code_tower_0002";
        const string step = "code_tower_step_0002_01_05";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Get($"towers/{tower}?use_count=0");

        var first = await WinAt();
        var chest = test
            .Server.World.Masters.Get("tower_masters", tower)
            .Parts("floors")
            .SelectMany(floor => floor.Parts("steps"))
            .Single(row => row.Text("code") == step)
            .Parts("chests")
            .First()
            .Parts("items");
        Assert.All(chest, item => Assert.Contains(item.Text("item_code"), first));
        Assert.Empty((await client.Get($"towers/{tower}"))["chests"]!);
        var again = await WinAt();
        // The second victory must bring fewer items by just those of the chest: if the first gave
        // 5 and the chest holds 2, 3 are due. This counts on the rest of the reward being equally
        // long both times.
        Assert.Equal(first.Count - chest.Count(), again.Count);

        // The page promises that all are well again with the next day.
        Assert.NotEmpty((await client.Get($"towers/{tower}"))["units"]!);
        // The check above that somebody is noted gives the empty list after this day its meaning.
        test.Time.Advance(24 * 3600);
        Assert.Empty((await client.Get($"towers/{tower}"))["units"]!);

        async Task<List<string>> WinAt()
        {
            await test.Server.World.Database.Run(records =>
            {
                // Going back to the step lets it be won twice, and emptying the units lets the
                // same party start unhurt each time.
                var run = records.Of<TowerRun>(client.PlayerId).Single(run => run.TowerCode == tower);
                (run.CurrentStepCode, run.Units) = (step, []);
            });
            var run = await client.Get($"towers/{tower}");
            var result = await client.FightInHall(test, await client.Post("battles/start", Order(run, Party(test, client, 0))));
            Assert.True((bool)result["won"]!);
            return [.. result["reward"]!["items"]!.Select(item => (string)item["reward_item"]!["item"]!["item_code"]!)];
        }
    }

    private static async Task TireElsewhere(TestServer test, TestClient client, int[] units)
    {
        const string free = "code_tower_0004";
        const string wall = "code_tower_step_0004_01_05";
        await client.Get($"towers/{free}?use_count=0");
        await test.Server.World.Database.Run(records =>
        {
            // The player has two runs by now, so the tower's code must pick the right one.
            var run = records.Of<TowerRun>(client.PlayerId).Single(run => run.TowerCode == free);
            (run.CurrentStepCode, run.CurrentWallHp) = (wall, 1_000_000);
        });
        await client.Post("towers/attack_wall", new { step_code = wall, unit_ids = units });
        // With its wall attacked but still standing, this tower cannot be started anew.
        await client.Refused("towers/progress_reset", new { code = free });
    }

    /// <summary>
    /// The step is copied from the run as it was read, so a run must be fetched again after the
    /// step has changed.
    /// </summary>
    private static object Order(JObject run, int[] party) =>
        new
        {
            code = run["current_step_code"],
            party_kind = 1,
            unit_ids = party,
        };

    /// <summary>Four of those whose forces climb today.</summary>
    private static int[] Party(TestServer test, TestClient client, int from)
    {
        // The units come from the last login's state, so the same state yields the same ids
        // however the units have fared since. If fewer than four fit, fewer are returned without
        // an error.
        var masters = test.Server.World.Masters;
        return
        [
            .. client.State["units"]!
                .Where(unit => masters.Get("unit_masters", (string)unit["unit_code"]!).Number("group") is 1 or 2)
                .Skip(from)
                .Take(4)
                .Select(unit => (int)unit["id"]!),
        ];
    }
}
