/*
 * Turns the parties of a participant into JSON records, one for each fighter, for the snapshot of
 * a battle. Of works out the forces of the parties first, then lets RecordOf build each record
 * from the master rows and a FighterStatus, and adds owner, party and place itself. On the way
 * RecordOf hands the codes of skills and passive abilities to the BattleRecords it shares with its
 * creator. Of is an iterator: none of this happens before its result is enumerated, and a second
 * enumeration does it all again.
 */
using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>The fighters of a battle as its snapshot has them.</summary>
internal sealed class FighterRecords(MasterRows masters, BattleRecords records, DateTime now)
{
    /// <summary>
    /// Names as FighterStatus sums them; each goes into the record behind "total_", and one that no
    /// row gives comes out as 0. EvenDuel changes total_offense and total_agility by these names.
    /// </summary>
    private static readonly string[] Numbers =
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
        "resistance_attr10",
        "resistance_attr11",
        "resistance_attr12",
        "resistance_attr20",
        "resistance_attr21",
    ];

    /// <summary>The engine takes these for real numbers only when they look like some.</summary>
    private static readonly string[] RealNumbers = ["hate_inc_ratio", "hate_dec_ratio", "atb_adjust_ratio"];

    /// <param name="side">All who fight together with the player, and he himself.</param>
    public IEnumerable<JObject> Of(Participant player, IReadOnlyList<Participant> side)
    {
        var forces = player.Parties.Select(ForceOf).ToList();
        var all = side.SelectMany(member => member.Parties).Select(ForceOf).ToList();
        // Also true when every party has force 0, which does no harm, since ForceBonuses gives
        // nothing for force 0.
        var united = all.Count == GameLimits.PartiesInBattle && all.Distinct().Count() == 1;
        for (var partyIndex = 0; partyIndex < player.Parties.Count; partyIndex++)
        {
            var party = player.Parties[partyIndex];
            // Made a list because every fighter of the party reads it again.
            var bonuses = ForceBonuses(forces[partyIndex], united).ToList();
            for (var place = 0; place < party.Fighters.Count; place++)
            {
                var record = RecordOf(party.Fighters[place], party, bonuses, player.IsHelped);
                record["player_id"] = player.Id;
                record["party_index"] = partyIndex;
                // The list of fighters has no gaps, but the party may: with places 0 and 2 filled,
                // the second fighter has list position 1 and index 2. The leader is counted by
                // places too, so he must be compared with this number.
                var own = party.Fighters[place].Place ?? place;
                record["index"] = own;
                record["leader_flag"] = own == party.Leader;
                yield return record;
            }
        }
    }

    private JObject RecordOf(Fighter fighter, Party party, List<string> bonuses, bool isHelped)
    {
        var weapons = fighter.Weapons.Select(weapon => FighterStatus.OfWeapon(masters, weapon)).ToList();
        foreach (var code in fighter.SkillCodes.Concat(fighter.SpecialSkillCodes))
            records.AddAbility(code, weapons);
        // What a force lends its fighters works like the stamps on their weapons.
        var lasting = fighter.Weapons.SelectMany(weapon => weapon.PassiveCodes).Concat(bonuses).ToList();
        // The leader's passive counts for the numbers here but stays out of the weapon list, as it
        // has a field of its own. The query is lazy: AddPassive runs only while the FighterStatus
        // below goes through it, so enumerating it once more would add the passives twice.
        var passives = lasting.Append(party.PassiveCode).Where(code => code.Length > 0).Select(records.AddPassive);

        var unit = masters.Get("unit_masters", fighter.Code);
        var status = new FighterStatus(masters, fighter, passives, isHelped);
        // Hp and mp start full, so the real values equal the maxima. Those without weapons hold
        // only base and growth, so passives, collection and beginners' help are missing from them
        // as well.
        var record = new JObject
        {
            ["id"] = fighter.Id,
            ["code"] = fighter.Code,
            ["name"] = unit.Field("name"),
            ["kind"] = unit.Field("kind"),
            ["attribute_kind"] = unit.Field("attribute_kind"),
            ["weapon_attr"] = $"attr{unit.Number("attribute_kind")}",
            ["default_battle_effect"] = unit.Field("default_battle_effect"),
            ["special_point_by_damage"] = unit.Field("special_point_by_damage"),
            ["special_point_normal_attack"] = unit.Field("special_point_normal_attack"),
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
            ["weapon_passive_ability_codes"] = new JArray(lasting),
            ["sp_attack_units"] = Advantages(fighter.Code),
            ["sp_attack_weapons"] = new JArray(fighter.Weapons.SelectMany(weapon => Advantages(weapon.Code))),
        };
        foreach (var number in Numbers)
            record["total_" + number] = status[number];
        // The cast makes the JSON number a float: 150 is written as 150.0.
        foreach (var number in RealNumbers)
            record["total_" + number] = (double)status[number];
        return record;
    }

    /// <summary>The force that a full party is of; 0 when it is of several.</summary>
    private int ForceOf(Party party)
    {
        var forces = party
            .Fighters.Select(fighter => masters.Get("unit_masters", fighter.Code).Text("chara_code"))
            .Select(chara => masters.Get("chara_masters", chara).Number("group_kind"))
            .Distinct()
            .ToList();
        // Empty places are not in the list, so a party with a gap has force 0 even if its fighters
        // all share one group.
        return party.Fighters.Count == GameLimits.PartyPlaces && forces.Count == 1 ? forces[0] : 0;
    }

    /// <summary>
    /// Rows for one party need the matching group; rows of any other kind count whenever the side
    /// is united, whatever group they name. A party of force 3 on a side that is not united gets
    /// only the one-party rows that require 3.
    /// </summary>
    private IEnumerable<string> ForceBonuses(int force, bool united) =>
        force == 0
            ? []
            : masters
                .All("group_buff_masters")
                .Where(bonus =>
                    (ForceBonusKind)bonus.Number("kind") == ForceBonusKind.OneParty ? bonus.Number("required_group_kind") == force : united
                )
                .Select(bonus => bonus.Text("code"));

    /// <summary>What a fighter or a weapon has against certain enemies while a campaign runs; one without times never does.</summary>
    private JArray Advantages(string code) =>
        new(
            masters
                .With("sp_attack_masters", "sp_attack_from", code)
                .Where(row => row.Has("hp") && row.Time("beginning_at") < now && now < row.Time("end_at"))
                .Select(row => new JObject
                {
                    ["sp_attack_from"] = code,
                    ["sp_attack_enemy"] = row.Field("sp_attack_enemy"),
                    ["hp"] = row.Field("hp"),
                })
        );
}
