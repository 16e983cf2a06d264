namespace BattleServer;

/// <remarks>The units that the rules choose among, and the ways to choose one. Every list is a new one.</remarks>
public sealed partial class TargetSelector
{
    /// <summary>The unit's own side: the living or the fallen in sight, with at most so many percent of HP and MP.</summary>
    List<Unit> units_on_battle(bool alive = true, int hp_ratio = 100, int mp_ratio = 100, bool with_poisoned = true) =>
        select_units_in(
            player_unit is PlayerUnit ? battle.find_player_units_on_battle : battle.alive_enemy_units(),
            alive,
            hp_ratio,
            mp_ratio,
            with_poisoned
        );

    /// <summary>The living in sight of the unit's party. Monsters have none.</summary>
    List<Unit> self_party(int hp_ratio = 100, int mp_ratio = 100, bool with_poisoned = true) =>
        player_unit is PartyUnit unit ? select_units_in(Battle.find_party_units_for(unit), true, hp_ratio, mp_ratio, with_poisoned) : [];

    /// <summary>The enemies on the field; in a duel the other side.</summary>
    List<Unit> alive_enemy_units() =>
        battle.is_pvp && player_unit is not PlayerUnit ? battle.alive_player_units : battle.alive_enemy_units_in_current_group;

    static List<Unit> select_units_in(List<Unit> units, bool alive, int hp_ratio, int mp_ratio, bool with_poisoned)
    {
        units.RemoveAll(unit =>
            !unit.visible || unit.alive != alive || !has_at_most(unit, hp_ratio, mp_ratio) || (!with_poisoned && poisoned(unit))
        );
        return units;
    }

    /// <summary>100 percent lets everyone pass, whatever the rounding.</summary>
    static bool has_at_most(Unit unit, int hp_ratio, int mp_ratio) =>
        (hp_ratio >= 100 || unit.less_hp(hp_ratio)) && (mp_ratio >= 100 || unit.less_mp(mp_ratio));

    /// <summary>Takes the excluded units out, unless a target must be found at any rate.</summary>
    List<Unit> without(List<Unit> units, Predicate<Unit> excluded)
    {
        if (!force)
            units.RemoveAll(excluded);
        return units;
    }

    // The setters aim at the chosen unit. Without anyone to choose from they say no and leave the aim as it is.

    bool set_target(Unit? unit)
    {
        if (unit == null)
            return false;
        player_unit.target_battle_index = unit.battle_index;
        return unit.battle_index != 0;
    }

    bool set_target_real_hp_ratio_lowest(List<Unit> units) => set_target(lowest(units, static unit => (float)unit.real_hp / unit.max_hp));

    /// <summary>Who has no MP at all lacks none.</summary>
    bool set_target_real_mp_ratio_lowest(List<Unit> units) =>
        set_target(lowest(units, static unit => unit.max_mp == 0 ? 1 : (float)unit.real_mp / unit.max_mp));

    bool set_targets_defense_lowest(List<Unit> units) => set_target(lowest(units, static unit => unit.total_defense));

    bool set_target_hp_highest(List<Unit> units) => set_target(highest(units, static unit => unit.max_hp));

    public bool set_target_real_hp_highest(List<Unit> units) => set_target(highest(units, static unit => unit.real_hp));

    bool set_targets_weakest(List<Unit> units)
    {
        var attr = ability_effect?.main_bonus_attr_key ?? 0;
        return set_target(lowest(units, unit => unit.resistance(attr)));
    }

    bool set_target_has_ct_ratio(List<Unit> units, int ratio) => set_target_random(units.FindAll(unit => has_attack_ready(unit, ratio)));

    /// <summary>The unit with the most HP among those who know a spell that strikes, or of all.</summary>
    bool set_target_has_have_magic(List<Unit> units)
    {
        var mages = units.FindAll(static unit => unit.attack_active_abilities.Any(ability => ability.silence_flg));
        return set_target_hp_highest(mages.Count > 0 ? mages : units);
    }

    /// <summary>The unit that is hated least by any one of the enemies.</summary>
    bool set_target_hate_lowest(List<Unit> units)
    {
        (int battle_index, float hate)? least = null;
        foreach (var unit in units)
        {
            if (unit is EnemyUnit enemy && enemy.find_lowest_hate_unit() is { } entry && (least == null || entry.hate < least.Value.hate))
                least = entry;
        }
        return least != null && set_target(battle.find_player_unit(least.Value.battle_index));
    }

    /// <summary>Says yes to anybody who was drawn, whatever his number.</summary>
    public bool set_target_random(List<Unit> units)
    {
        var drawn = pick_random(battle, units);
        set_target(drawn);
        return drawn != null;
    }

    /// <summary>The unit itself, if it is among them.</summary>
    public bool set_target_prior_self(List<Unit> units) => units.Contains(player_unit) ? set_target(player_unit) : set_target_random(units);

    /// <summary>Anybody but the unit itself, if there is anybody.</summary>
    public bool set_target_prior_others(List<Unit> units)
    {
        var others = units.FindAll(unit => unit != player_unit);
        return set_target_random(others.Count > 0 ? others : units);
    }

    static bool has_attack_ready(Unit unit, int ratio) => unit.attack_active_abilities.Any(ability => ability.recast_ratio >= ratio);

    static Unit? pick_random(Battle battle, List<Unit> units) => units.Count == 0 ? null : units[battle.random.Range(0, units.Count)];

    /// <summary>The first of equal ones.</summary>
    static Unit? lowest(List<Unit> units, Func<Unit, double> value)
    {
        Unit? found = null;
        var least = 0.0;
        foreach (var unit in units)
        {
            var own = value(unit);
            if (found != null && own >= least)
                continue;
            found = unit;
            least = own;
        }
        return found;
    }

    /// <summary>The last of equal ones.</summary>
    static Unit? highest(List<Unit> units, Func<Unit, int> value)
    {
        Unit? found = null;
        foreach (var unit in units)
        {
            if (found == null || value(unit) >= value(found))
                found = unit;
        }
        return found;
    }
}
