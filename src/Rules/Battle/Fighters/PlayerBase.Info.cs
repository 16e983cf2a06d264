/*
 * Builds the message that describes one side to clients, with each unit's own info, abilities
 * included, nested in the order of the units list. The subclass supplies only the word for the
 * side.
 */
namespace BattleServer;

public abstract partial class PlayerBase
{
    /// <summary>The word for this side in messages.</summary>
    protected abstract string party_type { get; }

    /// <summary>The player and the units as clients see them.</summary>
    public Document info(bool is_first_after_passive = false)
    {
        var unit_infos = new DocumentList(units.Count);
        foreach (var unit in units)
            unit_infos.Add(unit.info(with_abilities: true, is_first_after_passive: is_first_after_passive));
        // The status goes out as its number, and dividing by 10f keeps the fraction: 1255 special
        // points are sent as 125.5.
        return new Entries(10)
        {
            { "player_id", id },
            { "party_index", party_index },
            { "target_index", auto_target_battle_index },
            { "party_type", party_type },
            { "name", name },
            { "waiting", waiting_flag },
            { "knockback", knockback },
            { "in_out_status", (int)in_out_status },
            { "units", unit_infos },
            { "special_point", special_point / 10f },
        };
    }
}
