using BattleServer;
using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>The tags by which the server knows the report of its own battle.</summary>
public sealed class BattleTags(string contentFolder)
{
    public ReportSalts Salts { get; } = ReportSalts.read(contentFolder);

    /// <summary>Notes what the fighters and enemies of a battle amount to that is given to a client.</summary>
    public void Expect(StoredBattle battle, StartedBattle started, MasterRows masters)
    {
        var records = started.Records;
        var enemies = records.Contains("enemy_data")
            ? records["enemy_data"]["party_units"]!
            : battle.EnemyGroups.SelectMany(code => records[code]["enemy_units"]!);
        (battle.UnitTag, battle.EnemyTag) = BattleTracker.tags_of(
            battle.Id,
            [.. records["player_data"]["party_units"]!.Cast<JObject>()],
            enemies.Cast<JObject>(),
            new BattleMasters(masters),
            Salts
        );
    }
}
