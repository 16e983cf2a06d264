namespace BattleServer;

public sealed partial class ActiveAbility
{
    /// <summary>Puts the special form in this ability's place, if it has one.</summary>
    public void do_special()
    {
        if (active_ability_for_special != null)
            switch_active_ability(code, active_ability_for_special);
    }

    /// <summary>Puts the ability back for which this special form stands in.</summary>
    public void revert_special()
    {
        if (switched_special_ability != null)
            switch_active_ability(code, switched_special_ability);
    }

    /// <summary>Whether the ability has been used so often that the next one of its chain takes its place.</summary>
    public bool is_used_untill_next_change_count(int count) =>
        next_active_ability_code.Length > 0 && next_change_count > 0 && count >= next_change_count;

    void switch_active_ability(string target_code, ActiveAbility destination)
    {
        List<ActiveAbility> abilities = [.. unit.active_abilities];
        for (var i = 0; i < abilities.Count; i++)
        {
            if (abilities[i].code == target_code)
                abilities[i] = destination;
        }
        unit.active_abilities = abilities;
        // What costs special points waits for its player's order.
        if (!destination.special)
            (unit as PartyUnit)?.ai?.reload_active_abilities();
    }
}
