/*
 * Starts a battle, leaves it without a report and reads from the next login which kind of points
 * it had cost. A second login must be silent, and so must one after a battle that was reported
 * properly.
 */
using LocalServer.Duels;
using LocalServer.WorldBosses;

namespace LocalServer.Tests.Battles;

public class LeftBattleTests
{
    /// <summary>These run in the client and end with it.</summary>
    [Theory]
    [InlineData(PartyKind.Main, ItemKind.Ap)]
    [InlineData(PartyKind.Duel, ItemKind.Bp)]
    [InlineData(PartyKind.WorldBoss, ItemKind.WorldBossAp)]
    public async Task The_next_login_tells_once_what_was_spent_on_a_battle_that_never_ended(PartyKind kind, ItemKind cost)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // A duel needs a season that is open now and belongs to no event; the other kinds send an
        // empty code.
        var season =
            kind == PartyKind.Duel
                ? await test.Act(client, static call => Season.All(call).First(one => !one.IsOfEvent && one.Row.IsOpen(call.Now)).Code)
                : "";
        var order = new
        {
            code = kind switch
            {
                PartyKind.Duel => (string)
                    (await client.Post("pvp_events/top", new { event_code = season }))["rivals"]!["player1"]!["display_id"]!,
                PartyKind.WorldBoss => await test.Act(client, static call =>
                    WorldBoss.Find(call, "code_world_boss_0001")!.Current.Text("code")
                ),
                _ => "code_quest_main_0102_10",
            },
            party_kind = (int)kind,
            event_code = season,
            unit_ids = client.Party,
        };
        await client.Post("battles/start", order);
        // The login names the kind of item that was spent, not the amount.
        Assert.Equal((int)cost, await Told());
        // Telling it once uses it up; zero means that there is nothing to tell.
        Assert.Equal(0, await Told());

        // Duels stop here: the second half runs for the other two kinds, with the same order
        // again.
        if (kind == PartyKind.Duel)
            return;
        // The server had taken the report before the game ended.
        var start = await client.Post("battles/start", order);
        await client.Post("battles/finish", new { from_client = PlayedBattle.Report(test, start) });
        Assert.Equal(0, await Told());

        async Task<int> Told() => (int)(await client.LogIn("device"))["left_battle_cost"]!;
    }
}
