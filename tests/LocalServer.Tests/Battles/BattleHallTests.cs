using System.Text.Json;
using LocalServer.Battles;

namespace LocalServer.Tests.Battles;

public class BattleHallTests
{
    /// <summary>Each order waits for the disk, on which all of them could go together.</summary>
    [Fact]
    public async Task What_is_ordered_in_one_battle_holds_up_no_other()
    {
        await using var test = await TestServer.Start(battlesOnServer: true);
        var orders = new List<(string Channel, JsonElement Order)>();
        for (var number = 0; number < 4; number++)
        {
            using var client = await test.LogIn($"{number}");
            var battle = new
            {
                code = "code_quest_main_0102_10",
                party_kind = (int)PartyKind.Main,
                unit_ids = client.Party,
            };
            var order = new
            {
                player_id = client.PlayerId,
                client_id = client.ClientId,
                command_type = "start",
                speed2x = false,
            };
            orders.Add(((await client.Post("battles/start", battle)).CommandChannel(), JsonSerializer.SerializeToElement(order)));
        }

        // While this one holds the file up, the others gather before it.
        using var gate = new ManualResetEventSlim();
        var holding = test.Server.World.Database.Run(_ => gate.Wait());
        var heard = orders.ConvertAll(order => test.Server.World.Hall.Hear(order.Channel, order.Order));
        var gathered = test.Server.World.Database.Run(static records => records.All<HeardCommand>().Count);
        gate.Set();
        await holding;
        // One may have come just when the hall looked after its battle.
        Assert.InRange(await gathered, orders.Count - 1, orders.Count);
        Assert.All(await Task.WhenAll(heard), Assert.True);
    }
}
