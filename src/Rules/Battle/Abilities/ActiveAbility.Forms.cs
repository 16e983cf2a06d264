namespace BattleServer;

public sealed partial class ActiveAbility
{
    /// <summary>Puts the switch form in the place of the first ability that this one names and its unit has. Nothing opens it.</summary>
    public void @switch()
    {
        if (active_ability_for_switch == null || switched_active_ability != null)
            return;
        foreach (var target_code in switch_target_codes)
        {
            switched_active_ability = unit.active_abilities.Find(ability => ability.code == target_code);
            if (switched_active_ability == null)
                continue;
            switch_active_ability(target_code, active_ability_for_switch);
            return;
        }
    }

    /// <summary>Puts the ability back whose place the switch form took. Nothing opens it.</summary>
    public void revert_switch()
    {
        if (switched_active_ability == null)
            return;
        switch_active_ability(switch_destination_code, switched_active_ability);
        switched_active_ability = null;
    }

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
