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
        return new Entries(10)
        {
            { "player_id", id },
            { "party_index", party_index },
            { "target_index", auto_target_battle_index },
            { "party_type", party_type },
            { "name", name },
            { "waiting", waiting_flag },
            { "knockback", knockback },
            // Players don't come and go in the midst of a battle.
            { "in_out_status", 0 },
            { "units", unit_infos },
            { "special_point", special_point / 10f },
        };
    }
}
