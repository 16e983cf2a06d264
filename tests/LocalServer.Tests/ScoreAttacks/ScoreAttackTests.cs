using LocalServer.Tests.Battles;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.ScoreAttacks;

public class ScoreAttackTests
{
    [Fact]
    public async Task A_victory_brings_points_and_more_for_what_one_takes_upon_oneself()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var plain = await Fight(test, client, []);
        Assert.True((int)plain["final_score"]! > 0);
        Assert.True((bool)plain["updatedPoint"]!);
        var harder = await Fight(test, client, ["code_score_option_0001_09"]);
        Assert.Equal(1.1, (double)harder["total_score_rate"]!);
        await client.Refused("battles/start", Order(client, ["code_score_option_0001_05"]));
        await client.Refused("battles/start", Order(client, ["code_score_option_0001_01", "code_score_option_0001_02"]));
    }

    private static async Task<JToken> Fight(TestServer test, TestClient client, string[] options)
    {
        var result = await client.FightInHall(test, await client.Post("battles/start", Order(client, options)));
        Assert.True((bool)result["won"]!);
        return result["score_attack_result"]!;
    }

    private static object Order(TestClient client, string[] options) =>
        new
        {
            code = "code_score_attack_battle_0001_02_01",
            party_kind = 10,
            unit_ids = client.State["units"]!.Take(4).Select(unit => (int)unit["id"]!),
            option_codes = options,
        };
}
