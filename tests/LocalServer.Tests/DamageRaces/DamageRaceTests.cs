/*
 * Tests the ranking by total damage: what a battle pays and where it places the player, how the
 * day's tries are used up, and which ways around the rules are refused. Most tests go through the
 * server's requests, from "battles/start" to the end in the battle hall, and read the rankings
 * through Ask. The rule for a new best is tested on DamageRace itself, as exact amounts of damage
 * can't be had from a played battle.
 */
using LocalServer.DamageRaces;
using LocalServer.Tests.Battles;
using LocalServer.Tests.Realtime;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.DamageRaces;

public class DamageRaceTests
{
    private const string Quest = "code_quest_damage_0001";

    /// <summary>
    /// Fights one battle to its end and compares reward, ranking and count of tries with the damage
    /// that the battle report itself shows.
    /// </summary>
    [Fact]
    public async Task A_battle_that_nobody_wins_is_ranked_and_pays_for_the_marks_that_it_passes()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Before the first battle the player has no entry, so the single one found later must come
        // from this fight.
        Assert.Empty((await Ask(client, "/damage_rankings_for_player"))["rankings"]!);
        var order = new
        {
            code = Quest,
            party_kind = 100,
            unit_ids = client.Party,
        };
        var reply = await client.FightInHall(test, await client.Post("battles/start", order));
        // Adds up the amounts in the report without their signs. The sum is a long, as damage can
        // go beyond the range of an int.
        var damage = ((JObject)reply["battle_report"]!["take"]!).Properties().Sum(entry => Math.Abs((long)entry.Value));
        // A mark is passed when it is reached exactly, too. The check for more than 0 keeps the
        // comparison from succeeding with no rewards at all.
        var passed = test
            .Server.World.Masters.All("total_damage_ranking_reward_masters")
            .Count(row => row.LargeNumber("total_damage") <= damage);
        Assert.True(passed > 0);
        Assert.Equal(passed, reply["total_damage_rewards"]!.Count());
        Assert.Equal(1, (int)reply["quest_result"]!["quest"]!["daily_count"]!);

        var own = (await Ask(client, "/damage_rankings_for_player"))["rankings"]!.Single();
        Assert.Equal($"{damage}", (string?)own["total_damage_to_s"]);
        var member = own["ranking_members_as_json"]!.Single();
        Assert.True((int)member["party_power"]! > 0);
        var around = await Ask(client, "/damage_rankings_for_around_player");
        Assert.Equal(12, (int)around["ranking_view_type"]!);
        Assert.Contains(around["rankings"]!, place => (int)place["owner_id"]! == client.PlayerId);
        Assert.Equal(1, (int)(await Ask(client, ""))["rankings"]![0]!["order"]!);
    }

    /// <summary>Whoever gives up has seen how it would have gone.</summary>
    [Theory]
    [InlineData("given up")]
    [InlineData("left for the next")]
    [InlineData("ended with the game")]
    public async Task Each_of_the_day_s_tries_counts_however_it_ends(string end)
    {
        // Starts the quest three times and ends each try in the way named. The fourth start has to
        // be refused, whichever way it was.
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var order = new
        {
            code = Quest,
            party_kind = 100,
            unit_ids = client.Party,
        };
        for (var tries = 1; tries <= 3; tries++)
        {
            var start = await client.Post("battles/start", order);
            // A new login while the battle is still open must already show it among the day's
            // tries.
            if (end == "ended with the game")
                Assert.Equal(tries, Tries((await client.LogIn("device"))["player"]!["quests"]!.Single(IsRace)));
            // Nothing more is done with the battle here; the next start, or the refused fourth,
            // finds it unfinished. For "left for the next" that refusal is the only check.
            if (end != "given up")
                continue;
            // Giving up takes a battle that is running in the hall, so it is started over the line
            // first and then surrendered.
            using var line = await TestListener.Greet(test.Server.Address);
            Assert.True(await line.Order(client, start, "start", new { speed2x = false }));
            Assert.True(await line.Order(client, start, "surrender", new { event_code = "" }));
            Assert.Equal(tries, Tries((await client.WaitForEnd(test))["quest_result"]!["quest"]!));
        }
        Assert.Contains("今日は", await client.Refused("battles/start", order));

        static bool IsRace(JToken quest) => (string?)quest["quest_code"] == Quest;
        static int Tries(JToken quest) => (int)quest["daily_count"]!;
    }

    /// <summary>There they would bring their finds as often as one likes.</summary>
    [Theory]
    [InlineData(Quest)]
    [InlineData("code_quest_score_attack_0001")]
    public async Task A_contests_quest_can_not_be_fought_as_a_plain_one(string code)
    {
        // Both contests are asked for with the party_kind of a plain quest, and the refusal must
        // name that field.
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Contains(
            "party_kind",
            await client.Refused(
                "battles/start",
                new
                {
                    code,
                    party_kind = 0,
                    unit_ids = client.Party,
                }
            )
        );
    }

    /// <summary>
    /// Notes five results in a row, each through a new DamageRace, so the best so far has to come
    /// from what the server keeps.
    /// </summary>
    [Fact]
    public async Task Only_a_new_best_counts_and_no_mark_is_paid_twice()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Pairs of damage and rewards paid: 29,999 reaches no mark, 100,000 passes two, a lower
        // and an equal result bring nothing, and the last pays just the seven marks not yet paid.
        foreach (var (damage, paid) in ((long, int)[])[(29_999, 0), (100_000, 2), (99_999, 0), (100_000, 0), (5_000_000_000, 7)])
            Assert.Equal(
                paid,
                await test.Act(client, call => new DamageRace(call, call.Masters.Get("quest_masters", Quest)).Note(damage, () => []).Count)
            );
        // Five thousand million doesn't fit into an int (at most 2,147,483,647), so this also
        // shows that the amount is kept whole and sent as text.
        Assert.Equal("5000000000", (string?)(await Ask(client, ""))["rankings"]![0]!["total_damage_to_s"]);
    }

    /// <summary>
    /// The part goes between the path and the query and brings its own slash; an empty one asks for
    /// the general ranking.
    /// </summary>
    private static Task<JObject> Ask(TestClient client, string part) => client.Get($"total_damage_rankings{part}?quest_code={Quest}");
}
