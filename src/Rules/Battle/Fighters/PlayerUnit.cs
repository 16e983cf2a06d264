/*
 * Builds a player's fighter from its JSON record. The record is bound first, since the steps after
 * it read the bound fields: the weapon kind is parsed from its text and the weapons' passive
 * abilities are made from their codes. The lists of special matchups are read straight from the
 * record.
 */
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>A fighter of the player.</summary>
public sealed partial class PlayerUnit : PartyUnit
{
    /// <summary>
    /// Extends the bindings of COMMON_ATTRS, so one Bind call fills both the shared fields and
    /// these four.
    /// </summary>
    static readonly RecordBinder<PlayerUnit> ATTRS = COMMON_ATTRS.And(
        new RecordBinder<PlayerUnit>
        {
            { "kind", static unit => ref unit.kind },
            { "player_id", static unit => ref unit.player_id },
            { "total_mind_without_weapons", static unit => ref unit.total_mind_without_weapons },
            { "weapon_passive_ability_codes", static unit => ref unit.weapon_passive_ability_codes },
        }
    );

    public int player_id;

    /// <summary>The weapon kind as decimal text.</summary>
    public string kind = "0";
    public List<string> weapon_passive_ability_codes = [];

    /// <summary>The special points as the record has them, without passives.</summary>
    public readonly int sp_by_damage_without_passive;
    public readonly int sp_noramal_attack_without_passive;

    public PlayerUnit(Battle battle, Player player, JObject record)
        : base(battle, player)
    {
        player_unit_flg = true;
        ATTRS.Bind(this, record);
        load();
        battle.player_units.Add(this);
        // These copies are taken before this constructor adds any passive ability to the unit's
        // list.
        sp_by_damage_without_passive = special_point_by_damage;
        sp_noramal_attack_without_passive = special_point_normal_attack;
        // Text that is no integer counts as kind 0: "12" gives 12, "x" gives 0, while
        // weapon_kind_code still returns "x".
        weapon_kind = int.TryParse(kind, out var number) ? number : 0;
        weapon_passive_abilities = [.. weapon_passive_ability_codes.Select(code => new PassiveAbility(this, code))];
        // The unit's own passive, if it has one, comes before those of its weapons.
        if (passive_ability != null)
            passive_abilities.Add(passive_ability);
        passive_abilities.AddRange(weapon_passive_abilities);
        recast_amount_when_actions = [];
        sp_attack_units = SpMaster.list_from(record["sp_attack_units"]);
        sp_attack_weapons = SpMaster.list_from(record["sp_attack_weapons"]);
        sp_defense_units = SpMaster.list_from(record["sp_defense_units"]);
        sp_defense_weapons = SpMaster.list_from(record["sp_defense_weapons"]);
    }

    public override int weapon_kind { get; }

    public override string weapon_kind_code => kind;
}
