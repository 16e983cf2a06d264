using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>
/// Begins battles: makes all that the client and the battle engine need out of the rows and the players' parties.
/// </summary>
public sealed class BattleStart(MasterRows masters)
{
    private const int WavesLimitMilliseconds = 600_000;

    /// <summary>A battle against the waves of a quest.</summary>
    /// <param name="now">Campaigns give some fighters and weapons an advantage for a time.</param>
    /// <param name="guests">Groups of enemies that come after the quest's own.</param>
    public StartedBattle OfQuest(string questCode, Participant player, int battleId, DateTime now, params IEnumerable<string> guests)
    {
        var quest = masters.Get("quest_masters", questCode);
        var started = AgainstWaves([.. quest.Texts("target_codes"), .. guests], player, battleId, now);
        started.Battle["quest_code"] = questCode;
        started.Battle["questKind"] = quest.Number("kind");
        return started;
    }

    /// <summary>A battle against groups of enemies, one after the other.</summary>
    /// <param name="along">Those who fight along in a raid.</param>
    public StartedBattle AgainstWaves(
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
            records.AddEnemies(groupCodes[wave], wave);
        var started = Started(battleId, player, groupCodes, WavesLimitMilliseconds, records);
        started.Battle["player_ids"] = new JArray(along.Select(other => other.Id).Prepend(player.Id));
        started.Battle["solo"] = along.Count == 0;
        return started;
    }

    /// <summary>A duel against another player's parties, which the engine plays. All fighters need ids of their own.</summary>
    /// <param name="isLesson">The player has to win it to go on.</param>
    public StartedBattle Duel(Participant player, Participant rival, int battleId, DateTime now, bool isLesson = false)
    {
        var records = new BattleRecords(masters);
        var fighters = new FighterRecords(masters, records, now);
        records.Add("player_data", Side("player", player, [player], fighters));
        var rivalSide = Side("enemy_player", rival, [rival], fighters);
        // The engine has its weapons' kinds as numbers.
        foreach (var unit in rivalSide["party_units"]!)
            unit["kind"] = int.Parse((string)unit["kind"]!);
        records.Add("enemy_data", rivalSide);
        EvenDuel.Arrange(records, isLesson);
        var started = Started(battleId, player, [], EvenDuel.LimitMilliseconds, records);
        started.Battle["pvp_id"] = rival.Id;
        return started;
    }

    private static StartedBattle Started(
        int battleId,
        Participant player,
        IReadOnlyList<string> groupCodes,
        int limitMilliseconds,
        BattleRecords records
    )
    {
        var battle = new JObject
        {
            ["id"] = battleId,
            ["owner_id"] = player.Id,
            ["player_ids"] = new JArray(player.Id),
            ["enemy_group_codes"] = new JArray(groupCodes),
            ["buff_codes"] = new JArray(records.BuffCodes),
            ["solo"] = true,
            ["limit_time"] = limitMilliseconds,
        };
        records.Add("battle", battle);
        return new StartedBattle(battle, records);
    }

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
}
