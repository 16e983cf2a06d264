using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Towers;

namespace LocalServer.Tests.Rankings;

public class RankingTests
{
    private const string Tower = "code_tower_0001";
    private const string Path = $"rankings?kind=1&kind_code={Tower}";

    [Fact]
    public async Task A_player_has_a_place_once_he_has_climbed_and_keeps_it_in_the_week_after()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Empty((await client.Get(Path))["self_ranking"]!);

        await test.Act(client, call =>
        {
            var climb = new Climb(call, Tower);
            climb.Advance();
            climb.Advance();
            climb.Reset();
            climb.Advance();
        });
        var now = await client.Get(Path);
        Assert.Equal("2", (string?)now["self_ranking"]!["value"]);
        Assert.Equal(now["rankings"]!.OrderByDescending(place => int.Parse((string)place["value"]!)), now["rankings"]!);

        test.Time.Advance(7 * 24 * 3600);
        var next = await client.Get(Path);
        Assert.Equal((int)now["count"]! + 1, (int)next["count"]!);
        Assert.Empty(next["self_ranking"]!);
        Assert.Equal("2", (string?)(await client.Get($"{Path}&count={now["count"]}"))["self_ranking"]!["value"]);
    }
}
