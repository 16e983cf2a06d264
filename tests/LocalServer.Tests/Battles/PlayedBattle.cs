using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Battles;

/// <summary>Fights a battle as the client does: begins it, runs it in the engine, and hands in the report.</summary>
public static class PlayedBattle
{
    public static async Task<JObject> Fight(this TestClient client, TestServer test, string code, int partyKind = 0, params int[] unitIds)
    {
        var start = await client.Post(
            "battles/start",
            new
            {
                code,
                party_kind = partyKind,
                unit_ids = unitIds,
                event_code = (string?)null,
            }
        );
        return await client.Post(
            "battles/finish",
            new
            {
                event_code = (string?)null,
                from_client = Report(test, start),
                rival_rank = -1,
            }
        );
    }

    /// <summary>The report that the client's engine writes.</summary>
    public static JObject Report(TestServer test, JObject start, bool careful = true)
    {
        MasterRows masters = test.Server.World.Masters;
        var battle = new SimulatedBattle(masters).Run(
            (JObject)start["local_battle"]!,
            careful,
            seed: 1,
            salts: test.Server.World.Tags.Salts
        );
        return battle.instance.report!.ToJObject();
    }

    /// <summary>Whoever runs a battle can tag whatever he has written into its report.</summary>
    public static void TagAgain(this JObject report, TestServer test) =>
        report["ab"] = BattleServer.BattleTracker.outcome_tag(
            (int)report["battle_id"]!,
            (int)report["result_code"]!,
            (int)report["total_time"]!,
            report["battle_report"]!.ToObject<Dictionary<string, int>>()!,
            test.Server.World.Tags.Salts
        );
}
