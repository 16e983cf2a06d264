namespace BattleServer;

/// <remarks>Attacks, and what changes the next ones at once. The handlers run on the caster.</remarks>
public abstract partial class Unit
{
    internal void ability_attack(ActiveAbilityEffect effect, List<Unit> targets) => _ability_attack(effect, targets, force_critical: false);

    internal void ability_critical_attack(ActiveAbilityEffect effect, List<Unit> targets) =>
        _ability_attack(effect, targets, force_critical: true);

    /// <summary>Spreads the hits of the ability over the opponents by chance, each hit on its own. Whoever is hit takes the target's place.</summary>
    internal void ability_random_attack(ActiveAbilityEffect effect, List<Unit> targets)
    {
        var ability = effect.active_ability;
        var count = ability.attack_count;
        targets.Clear();
        targets.AddRange(draw_opponents(count));
        // Each strikes as one with a single hit, also for the passives that ask for the number.
        ability.attack_count = 1;
        try
        {
            ability_attack(effect, targets);
        }
        finally
        {
            ability.attack_count = count;
        }
    }

    /// <summary>The attack that all damaging kinds share; gives the hits on each target.</summary>
    List<int[]> _ability_attack(ActiveAbilityEffect effect, IReadOnlyList<Unit> targets, bool force_critical)
    {
        var hits = new List<int[]>(targets.Count);
        var sum = 0;
        for (var i = 0; i < targets.Count; i++)
        {
            var damages = ability_hp_damage(effect, targets[i], force_critical);
            hits.Add(damages);
            targets[i].after_attacked(damages);
            sum = Mathf.Add(sum, Mathf.Sum(damages));
        }
        if (!effect.active_ability.magic_flg)
            physic_drain_proc(sum);
        for (var i = 0; i < targets.Count; i++)
            targets[i].try_counter_to(this);
        return hits;
    }

    internal void ability_taunt(ActiveAbilityEffect effect, Unit target)
    {
        draw_hate_of(target, effect);
        note_alone(effect, target);
    }

    internal void ability_prevent_stance(ActiveAbilityEffect effect, Unit target)
    {
        (target as EnemyUnit)?.clear_stance_timer();
        target.set_effect_info_by(effect);
        battle.instance.publish_info(Action.generate_prevent_stance(target, break_flg: false));
    }

    internal void ability_immediate_recast(ActiveAbilityEffect effect, Unit target)
    {
        target.immediate_recast();
        target.set_effect_info_by(effect);
    }

    /// <summary>Makes the unit's abilities, and those whose place they took, ready almost at once: their seconds count as milliseconds.</summary>
    public void immediate_recast()
    {
        foreach (var ability in active_abilities)
        {
            make_ready(ability);
            make_ready(ability.switched_active_ability);
            make_ready(ability.switched_special_ability);
        }

        static void make_ready(ActiveAbility? ability)
        {
            if (ability != null)
                ability.until_recast_msec = ability.restricted_recast_sec;
        }
    }

    /// <summary>Makes the unit hate the caster more than anyone else.</summary>
    void draw_hate_of(Unit unit, ActiveAbilityEffect effect) =>
        unit.hate_fix(this, effect.active_ability.hate + unit.find_highest_hate_unit().hate);
}
