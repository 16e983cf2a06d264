/*
 * Takes a copy of a unit's numbers when it is constructed, so that what is told later still shows
 * that one moment, even if the unit has changed since. The optional parts are set from outside
 * after construction and are read only when the document is listed, so they must be in place by
 * then.
 */
namespace BattleServer;

/// <summary>A unit as clients see it at one moment.</summary>
public class UnitInfo(Unit unit, long serial) : Document
{
    /// <summary>
    /// The time comes from the battle's instance, and the serial from the caller; together they let
    /// two infos with the same time be told apart.
    /// </summary>
    readonly long info_unixTime = unit.battle.instance.now;
    readonly long info_unixTime_serial = serial;
    readonly int unit_type = (int)unit.unit_type;
    readonly int id = unit.id;
    readonly int battle_index = unit.battle_index;
    readonly int until_next_turn = unit.until_next_turn_for_client_notify;
    readonly int atb_total_msec = unit.atb_total_msec;
    readonly int real_hp = unit.real_hp;
    readonly int real_mp = unit.real_mp;
    readonly int max_hp = unit.max_hp;
    readonly int max_mp = unit.max_mp;
    readonly long total_be_damage = unit.total_be_damage;
    readonly int party_index = unit.party_index;
    readonly int attribute_kind = unit.attribute_kind;

    // Told only where somebody needs them.
    internal DocumentList? buffs;
    /// <summary>
    /// Kept as plain records and turned into a document list only in the listing.
    /// </summary>
    internal RecastInfo[]? abilities;
    internal RecastInfo[]? special_abilities;
    internal DocumentList? effects;

    protected override Entries listed()
    {
        var document = new Entries(24)
        {
            { "info_unixTime", info_unixTime },
            { "info_unixTime_serial", info_unixTime_serial },
            { "unit_type", unit_type },
            { "id", id },
            { "battle_index", battle_index },
            { "until_next_turn", until_next_turn },
            { "atb_total_msec", atb_total_msec },
            { "real_hp", real_hp },
            { "real_mp", real_mp },
            { "max_hp", max_hp },
            { "max_mp", max_mp },
            { "total_be_damage", total_be_damage },
            { "party_index", party_index },
            { "attribute_kind", attribute_kind },
        };
        // Null leaves a key out, but an empty list is still told. Fourteen fixed keys and these
        // four make eighteen at most, within the capacity of 24.
        if (buffs != null)
            document.Add("buffs", buffs);
        if (abilities != null)
            document.Add("ability_info", RecastInfo.ToList(abilities));
        if (special_abilities != null)
            document.Add("special_ability_info", RecastInfo.ToList(special_abilities));
        if (effects != null)
            document.Add("effect_infos", effects);
        return document;
    }
}
