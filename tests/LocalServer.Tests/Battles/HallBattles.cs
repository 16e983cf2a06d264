/*
 * Lets tests fight battles in the server's hall. The answer of battles/start names the channel on
 * which Order sends commands, FightInHall gives the first order, and WaitForEnd then moves the
 * clock and the hall in turn until the result can be fetched.
 */
using LocalServer.Tests.Realtime;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Battles;

/// <summary>Battles that the server runs: players only order, and time passes.</summary>
internal static class HallBattles
{
    public static string CommandChannel(this JObject start) => $"/battle/{start["battle"]!["battle"]!["id"]}/command";

    /// <returns>Whether the server took it.</returns>
    public static async Task<bool> Order(
        this TestListener listener,
        TestClient client,
        JObject start,
        string command,
        object? details = null
    )
    {
        // The ids and the command are set last, so they win over details of the same name.
        var data = JObject.FromObject(details ?? new { });
        data["player_id"] = client.PlayerId;
        data["client_id"] = client.ClientId;
        data["command_type"] = command;
        return (bool)(await listener.Ask(start.CommandChannel(), new { data }))["successful"]!;
    }

    /// <summary>The host of a room sets out with all who are there.</summary>
    public static Task<JObject> BeginRaid(this TestClient host, string raid) =>
        host.Post(
            "battles/start",
            new
            {
                code = raid,
                party_kind = int.Parse(raid),
                unit_ids = host.Party,
            }
        );

    /// <summary>Starts the battle and lets time pass until it is over.</summary>
    public static async Task<JObject> FightInHall(this TestClient client, TestServer test, JObject start)
    {
        using var listener = await TestListener.Greet(test.Server.Address);
        // Without this order no time would pass in the battle.
        Assert.True(await listener.Order(client, start, "start", new { speed2x = false }));
        return await client.WaitForEnd(test);
    }

    public static async Task<JObject> WaitForEnd(this TestClient client, TestServer test)
    {
        for (var tries = 0; tries < 200; tries++)
        {
            // Asking is also the test for the end: a battle that still runs refuses.
            var answer = await client.Ask("battles/finish", new { event_code = (string?)null, rival_rank = -1 });
            if (answer.Status == AnswerStatus.Done)
                return (JObject)answer.Expect();
            // "Not yet" is the one refusal to wait on. Another fails at once instead of after all
            // the tries.
            Assert.Contains("まだ", answer.Message);
            // Ten seconds a try, so a battle may last some 2000 seconds. The clock has to move
            // before the hall, which would otherwise have nothing to catch up on.
            test.Time.Advance(10);
            await test.Server.World.Hall.Advance();
        }
        throw new TimeoutException("The battle did not end");
    }
}
