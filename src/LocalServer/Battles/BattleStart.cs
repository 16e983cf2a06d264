using BattleServer;
using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>Begins battles: makes all that the client and the battle engine need out of the rows and the players' parties.</summary>
public sealed class BattleStart(MasterRows masters)
{
    private const int LimitMilliseconds = 600_000;

    /// <summary>Enemies have the hundreds above everyone's fighters; within a battle only the place in the wave counts.</summary>
    private const int FirstEnemyId = 1001;

    /// <summary>
    /// A battle of one player against the waves of a quest, as the reply to a battle start carries it: "battle" and "local_battle".
    /// </summary>
    public JObject AgainstWaves(string questCode, Participant player, int battleId)
    {
        var quest = masters.Get("quest_masters", questCode);
        var groups = (JArray)quest["target_codes"]!;
        var records = new BattleRecords(masters);
        records.Add("player_data", PlayerData(player, records));
        for (var wave = 0; wave < groups.Count; wave++)
            records.Add((string)groups[wave]!, EnemyGroup((string)groups[wave]!, wave, records));

        var battle = new JObject
        {
            ["id"] = battleId,
            ["quest_code"] = questCode,
            ["questKind"] = quest["kind"],
            ["owner_id"] = player.Id,
            ["player_ids"] = new JArray(player.Id),
            ["enemy_group_codes"] = groups,
            ["buff_codes"] = new JArray(records.BuffCodes),
            ["solo"] = true,
            ["limit_time"] = LimitMilliseconds,
        };
        return new JObject
        {
            ["battle"] = new JObject
            {
                ["battle"] = battle,
                ["other_parties"] = new JArray(),
                ["raid_flag"] = false,
            },
            ["local_battle"] = records.Snapshot,
        };
    }

    private JObject PlayerData(Participant player, BattleRecords records) =>
        new()
        {
            ["player"] = new JObject
            {
                ["id"] = player.Id,
                ["name"] = player.Name,
                ["player_battle_ch"] = $"/player/{player.Id}",
                ["limit_break_tutorial"] = player.LearnsSpecialSkills,
            },
            ["party_units"] = new JArray(
                player.Parties.SelectMany(
                    (party, partyIndex) =>
                        party.Fighters.Select(
                            (fighter, place) =>
                            {
                                var unit = FighterRecord(fighter, party, records);
                                unit["player_id"] = player.Id;
                                unit["party_index"] = partyIndex;
                                unit["index"] = place;
                                unit["leader_flag"] = place == party.Leader;
                                return unit;
                            }
                        )
                )
            ),
        };

    private JObject FighterRecord(Fighter fighter, Party party, BattleRecords records)
    {
        var unit = masters.Get("unit_masters", fighter.Code);
        var status = new FighterStatus(masters, fighter, party.PassiveCode);
        foreach (var code in fighter.SkillCodes.Concat(fighter.SpecialSkillCodes))
            records.AddAbility(code, fighter.Weapons);
        var weaponPassives = fighter.Weapons.SelectMany(weapon => weapon.PassiveCodes).ToList();
        foreach (var code in weaponPassives.Append(party.PassiveCode))
            records.AddPassive(code);

        var record = new JObject
        {
            ["id"] = fighter.Id,
            ["code"] = fighter.Code,
            ["name"] = unit["name"],
            ["kind"] = unit["kind"],
            ["attribute_kind"] = unit["attribute_kind"],
            ["weapon_attr"] = $"attr{unit["attribute_kind"]}",
            ["default_battle_effect"] = unit["default_battle_effect"],
            ["special_point_by_damage"] = unit["special_point_by_damage"],
            ["special_point_normal_attack"] = unit["special_point_normal_attack"],
            ["max_hp"] = status["hp"],
            ["max_hp_without_weapons"] = status.WithoutWeapons("hp"),
            ["real_hp"] = status["hp"],
            ["max_mp"] = status["mp"],
            ["max_mp_without_weapons"] = status.WithoutWeapons("mp"),
            ["real_mp"] = status["mp"],
            ["total_mind_without_weapons"] = status.WithoutWeapons("mind"),
            ["active_ability_codes"] = new JArray(fighter.SkillCodes),
            ["special_ability_codes"] = new JArray(fighter.SpecialSkillCodes),
            ["passive_ability_code"] = party.PassiveCode,
            ["weapon_passive_ability_codes"] = new JArray(weaponPassives),
        };
        foreach (
            var name in (ReadOnlySpan<string>)
                [
                    "offense",
                    "defense",
                    "mind",
                    "agility",
                    "critical_ratio",
                    "double_ratio",
                    "counter_ratio",
                    "stun_resistance_ratio",
                    "poison_resistance_ratio",
                    "silence_resistance_ratio",
                    .. Resistances,
                ]
        )
            record["total_" + name] = status[name];
        // The engine takes these for real numbers only when they look like some.
        foreach (var name in (ReadOnlySpan<string>)["hate_inc_ratio", "hate_dec_ratio", "atb_adjust_ratio"])
            record["total_" + name] = (double)status[name];
        return record;
    }

    private JObject EnemyGroup(string code, int wave, BattleRecords records)
    {
        var group = masters.Get("enemy_group_masters", code);
        var record = new JObject();
        foreach (
            var name in (ReadOnlySpan<string>)["base_speed_msec", "base_agility", "diff_agility_msec", "cap_speed_msec", "init_delay_msec"]
        )
            record[name] = group[name];
        record["enemy_units"] = new JArray(
            group["enemy_unit_codes"]!.Select((enemy, place) => EnemyRecord((string)enemy!, wave, place, records))
        );
        return record;
    }

    private JObject EnemyRecord(string code, int wave, int place, BattleRecords records)
    {
        var record = (JObject)masters.Get("enemy_unit_masters", code).DeepClone();
        record.Remove("description");
        record["id"] = FirstEnemyId + wave * 10 + place;
        record["pos"] = place + 1;
        foreach (var name in Resistances)
            record["total_" + name] = record[name];
        foreach (var row in record["ais"]!)
        foreach (var ability in row["attack_indexes"]!)
            records.AddAbility((string)ability!, []);
        if ((string?)record["first_action_ability_code"] is { Length: > 0 } first)
            records.AddAbility(first, []);
        return record;
    }

    private static ReadOnlySpan<string> Resistances =>
        new[] { "resistance_attr10", "resistance_attr11", "resistance_attr12", "resistance_attr20", "resistance_attr21" };
}
