using BattleServer;
using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>The tags by which the server knows the report of its own battle.</summary>
public sealed class BattleTags(string contentFolder)
{
    public ReportSalts Salts { get; } = ReportSalts.read(contentFolder);

    /// <summary>Notes what the fighters and enemies of a battle amount to that is given to a client, and what they can show.</summary>
    public void Expect(StoredBattle battle, StartedBattle started, MasterRows masters)
    {
        var records = started.Records;
        var fighters = records["player_data"]["party_units"]!.Cast<JObject>().ToList();
        var rivals = records.Contains("enemy_data") ? records["enemy_data"]["party_units"]!.Cast<JObject>().ToList() : null;
        var rules = new BattleMasters(masters);
        (battle.UnitTag, battle.EnemyTag) = BattleTracker.tags_of(
            battle.Id,
            fighters,
            rivals ?? battle.EnemyGroups.SelectMany(code => records[code]["enemy_units"]!).Cast<JObject>(),
            rules,
            Salts
        );
        battle.SpecialGroups =
        [
            .. fighters
                .Concat(rivals ?? [])
                .SelectMany(static fighter => fighter["special_ability_codes"]!)
                .Select(code => rules.group_code((string)code!))
                .OfType<string>()
                .Distinct(),
        ];
    }
}
