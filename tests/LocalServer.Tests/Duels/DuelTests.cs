using LocalServer.Tests.Battles;

namespace LocalServer.Tests.Duels;

public class DuelTests
{
    private const string Contest = "code_pvp_0001";

    [Fact]
    public async Task A_rival_from_the_list_can_be_fought_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var list = await client.Post("pvp_events/top", new { event_code = Contest });
        var rival = list["rivals"]!["player3"]!;
        Assert.True((int)list["rivals"]!["player1"]!["power"]! >= (int)rival["power"]!);
        var order = new
        {
            code = rival["display_id"],
            party_kind = 5,
            event_code = Contest,
            rival_rank = 2,
            unit_ids = client.State["units"]!.Take(4).Select(unit => (int)unit["id"]!),
        };
        var start = await client.Post("battles/start", order);
        Assert.Equal((int)client.Player["bp"]! - 1, (int)start["bp"]!);
        Assert.Equal((string?)rival["name"], (string?)start["rival_info"]!["enemy_player"]!["name"]);
        var report = PlayedBattle.Report(test, start);
        var result = await client.Post(
            "battles/finish",
            new
            {
                event_code = Contest,
                from_client = report,
                rival_rank = 2,
            }
        );
        Assert.NotEmpty(result["reward"]![(bool)result["won"]! ? "win_items" : "lose_items"]!);
        await client.Refused("battles/start", order);
    }
}
