/*
 * Climbs one tower through the server's requests until its run bears a completion time. Each turn
 * of the loop reads the run afresh, finds its step in the master tables and picks the units that
 * may go. When none is left, fallen ones are revived and the clock moves on a day; at a wall a
 * single unit is spent, on other steps up to four fight. The test fails as soon as an eighth day
 * begins.
 */
using LocalServer.Masters;
using LocalServer.Tests.Battles;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Towers;

/// <summary>A whole tower, from its foot to its top, by a player who goes by what he sees.</summary>
public class ClimbTests
{
    private const string Tower = "code_tower_0004";
    private const int Wall = 2;
    private const int Day = 24 * 3600;

    [Fact]
    public async Task An_ordinary_player_climbs_the_free_tower_to_its_top_within_its_week()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var run = await client.Get($"towers/{Tower}?use_count=0");
        var days = 1;
        for (var battles = 0; (string?)run["last_step_completed_at"] == ""; run = await client.Get($"towers/{Tower}"))
        {
            var step = StepOf(test.Server.World.Masters, (string)run["current_step_code"]!);
            var party = await Rested(test, client);
            if (party.Length == 0)
            {
                await WakeSome(client, run);
                test.Time.Advance(Day);
                // The count starts at 1, so six advances pass (1 to 7) and the seventh fails,
                // which also ends a climb where nobody gets up again.
                Assert.True(++days <= 7, $"On {step.Text("code")} after {battles} battles everybody had fallen for days.");
                continue;
            }
            if (step.Number("kind") == Wall)
            {
                // One after another: whoever is not needed stays on his feet.
                await client.Post("towers/attack_wall", new { step_code = step.Text("code"), unit_ids = party.Take(1) });
                continue;
            }
            // Filled up before each battle, so that the climb hangs on the units and not on
            // waiting for action points.
            await test.Act(client, call => call.Player.Ap = 100);
            var order = new
            {
                code = step.Text("code"),
                party_kind = 1,
                unit_ids = party.Take(4),
            };
            await client.FightInHall(test, await client.Post("battles/start", order));
            battles++;
        }
        Assert.True(days > 1, "Nobody has to think of whom he sends.");
    }

    private static async Task WakeSome(TestClient client, JObject run)
    {
        // A revival goes by the id of the run's entry, not by the unit_id of the unit itself; at
        // most four are woken a day.
        var fallen = run["units"]!.Where(unit => (int)unit["real_hp"]! == 0).Take(4).Select(unit => (int)unit["id"]!);
        await client.Post("towers/revive_unit", new { tower_unit_id = fallen });
    }

    /// <summary>Those who may go today and still stand, the healthiest first.</summary>
    private static Task<int[]> Rested(TestServer test, TestClient client) => test.Act(client, call =>
        {
            var climb = new LocalServer.Towers.Climb(call, Tower);
            return call
                .Records.Of<LocalServer.Units.Unit>(call.Player.Id)
                .Where(unit => !climb.HasFallen(unit) && climb.ForcesOfToday.Contains(LocalServer.Units.Fighters.Force(unit, call.Masters)))
                .OrderByDescending(unit => climb.Of(unit).RealHp)
                .Select(unit => unit.Id)
                .ToArray();
        });

    private static Row StepOf(MasterRows masters, string code) =>
        masters
            .Get("tower_masters", Tower)
            .Parts("floors")
            .SelectMany(floor => floor.Parts("steps"))
            .First(step => step.Text("code") == code);
}
