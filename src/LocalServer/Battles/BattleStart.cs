using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>
/// Begins battles: makes all that the client and the battle engine need out of the rows and the players' parties. The results are the parts
/// "battle" and "local_battle" of the reply to a battle start.
/// </summary>
public sealed class BattleStart(MasterRows masters)
{
    private const int WavesLimitMilliseconds = 600_000;
    private static readonly string[] Paces = ["base_speed_msec", "base_agility", "diff_agility_msec", "cap_speed_msec", "init_delay_msec"];

    /// <summary>A battle against the waves of a quest.</summary>
    /// <param name="now">Campaigns give some fighters and weapons an advantage for a time.</param>
    /// <param name="guests">Groups of enemies that come after the quest's own.</param>
    public JObject OfQuest(string questCode, Participant player, int battleId, DateTime now, params IEnumerable<string> guests)
    {
        var quest = masters.Get("quest_masters", questCode);
        var reply = AgainstWaves([.. quest.Texts("target_codes"), .. guests], player, battleId, now);
        var battle = reply["battle"]!["battle"]!;
        battle["quest_code"] = questCode;
        battle["questKind"] = quest.Number("kind");
        return reply;
    }

    /// <summary>A battle against groups of enemies, one after the other.</summary>
    /// <param name="along">Those who fight along in a raid.</param>
    public JObject AgainstWaves(
        IReadOnlyList<string> groupCodes,
        Participant player,
        int battleId,
        DateTime now,
        params IReadOnlyList<Participant> along
    )
    {
        var records = new BattleRecords(masters);
        var fighters = new FighterRecords(masters, records, now);
        Participant[] side = [player, .. along];
        records.Add("player_data", Side("player", player, side, fighters));
        foreach (var other in along)
            records.Add($"player_data_{other.Id}", Side("player", other, side, fighters));
        for (var wave = 0; wave < groupCodes.Count; wave++)
            records.Add(groupCodes[wave], EnemyGroup(groupCodes[wave], wave, records));
        var reply = Reply(battleId, player, groupCodes, WavesLimitMilliseconds, records);
        var battle = reply["battle"]!["battle"]!;
        battle["player_ids"] = new JArray(along.Select(other => other.Id).Prepend(player.Id));
        battle["solo"] = along.Count == 0;
        return reply;
    }

    /// <summary>A duel against another player's parties, which the engine plays. All fighters need ids of their own.</summary>
    public JObject Duel(Participant player, Participant rival, int battleId, DateTime now)
    {
        var records = new BattleRecords(masters);
        var fighters = new FighterRecords(masters, records, now);
        records.Add("player_data", Side("player", player, [player], fighters));
        var rivalSide = Side("enemy_player", rival, [rival], fighters);
        // The engine has its weapons' kinds as numbers.
        foreach (var unit in rivalSide["party_units"]!)
            unit["kind"] = int.Parse((string)unit["kind"]!);
        records.Add("enemy_data", rivalSide);
        EvenDuel.Arrange(records.Snapshot);
        var reply = Reply(battleId, player, [], EvenDuel.LimitMilliseconds, records);
        reply["battle"]!["battle"]!["pvp_id"] = rival.Id;
        return reply;
    }

    private static JObject Reply(
        int battleId,
        Participant player,
        IReadOnlyList<string> groupCodes,
        int limitMilliseconds,
        BattleRecords records
    ) =>
        new()
        {
            ["battle"] = new JObject
            {
                ["battle"] = new JObject
                {
                    ["id"] = battleId,
                    ["owner_id"] = player.Id,
                    ["player_ids"] = new JArray(player.Id),
                    ["enemy_group_codes"] = new JArray(groupCodes),
                    ["buff_codes"] = new JArray(records.BuffCodes),
                    ["solo"] = true,
                    ["limit_time"] = limitMilliseconds,
                },
                ["other_parties"] = new JArray(),
                ["raid_flag"] = false,
            },
            ["local_battle"] = records.Snapshot,
        };

    private static JObject Side(string name, Participant player, IReadOnlyList<Participant> side, FighterRecords fighters) =>
        new()
        {
            [name] = new JObject
            {
                ["id"] = player.Id,
                ["name"] = player.Name,
                ["rank"] = player.Rank,
                ["player_battle_ch"] = player.Channel,
                ["limit_break_tutorial"] = player.LearnsSpecialSkills,
            },
            ["party_units"] = new JArray(fighters.Of(player, side)),
        };

    private JObject EnemyGroup(string code, int wave, BattleRecords records)
    {
        var group = masters.Get("enemy_group_masters", code);
        var record = new JObject();
        foreach (var pace in Paces)
            record[pace] = group.Field(pace);
        record["enemy_units"] = new JArray(
            group.Texts("enemy_unit_codes").Select((enemy, place) => EnemyRecord(enemy, wave, place, records))
        );
        return record;
    }

    private JObject EnemyRecord(string code, int wave, int place, BattleRecords records)
    {
        var record = masters.Get("enemy_unit_masters", code).Record();
        record.Remove("description");
        // As clients count them: 1, 2, 3, then 11, 12 ... Fighters' numbers lie above.
        record["id"] = wave * 10 + place + 1;
        record["pos"] = place + 1;
        foreach (var resistance in FighterRecords.Resistances)
            record["total_" + resistance] = record[resistance];
        foreach (var row in record["ais"]!)
        foreach (var ability in row["attack_indexes"]!)
            records.AddAbility((string)ability!, []);
        if ((string?)record["first_action_ability_code"] is { Length: > 0 } first)
            records.AddAbility(first, []);
        return record;
    }
}
