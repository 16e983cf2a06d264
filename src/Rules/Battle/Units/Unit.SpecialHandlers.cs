/*
 * Applies ability effects that deal damage, guard, counter, draw hate or change how a unit fights;
 * the caster runs the handler, and status fields are written on the target. Timed handlers share
 * one order: clear the status that may still run, write its fields, then keep the schedule from
 * start_status, which gets the same clear method as its end. They finish by noting the effect on
 * the target, some through note_alone, which first drops the HP and MP values noted before. Damage
 * runs through _ability_attack, which settles all hits before drain and counters.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>Each handler runs on the caster.</remarks>
public abstract partial class Unit
{
    internal void ability_attack(ActiveAbilityEffect effect, List<Unit> targets) => _ability_attack(effect, targets, force_critical: false);

    internal void ability_attack_all(ActiveAbilityEffect effect, Unit target)
    {
        // Clearing comes first so that it acts on the old status; after start_status it would meet
        // the schedule just stored.
        target.clear_attack_all_buff_timer();
        target.attack_all_timer = target.start_status(effect, BUFF_KINDS.attack_all, target.clear_attack_all_buff_timer);
        target.set_effect_info_by(effect);
    }

    internal void ability_counter(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_counter_buff_timer();
        target.counter_flg = true;
        target.counter_ability = effect.active_ability;
        target.counter_timer = target.start_status(effect, BUFF_KINDS.counter, target.clear_counter_buff_timer, "counter_buff");
        // Only a bonus above 0 adds the reflection_up notice; at 0 the counter status runs without
        // it.
        if (effect.main_bonus > 0)
            target.publish_buff(BUFF_KINDS.reflection_up, start: true, buff: true);
        note_alone(effect, target);
    }

    internal void ability_cover(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_cover_buff_timer();
        target.cover_flg = true;
        target.cover_ability = effect.active_ability;
        target.cover_timer = target.start_status(effect, BUFF_KINDS.cover, target.clear_cover_buff_timer);
        target.set_effect_info_by(effect);
    }

    internal void ability_parry(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_parry_timer();
        // Once parry_timer is set, parried reads main_bonus from this effect without a null check,
        // so both have to be set together. A main_bonus of 30 is drawn as 30 in 100.
        target.ability_effect_for_parry = effect;
        target.parry_timer = target.start_status(effect, BUFF_KINDS.parry, target.clear_parry_timer);
        target.set_effect_info_by(effect);
    }

    internal void ability_engage(ActiveAbilityEffect effect, Unit target)
    {
        if (this is PlayerUnit)
        {
            // The hate goes to the caster, whoever receives the engage status. An enemy's cast
            // skips this step and only starts the status.
            foreach (var enemy in battle.alive_enemy_units(in_current_group: true))
                draw_hate_of(enemy, effect);
        }
        target.clear_engage_buff_timer();
        target.engage_timer = target.start_status(effect, BUFF_KINDS.engage, target.clear_engage_buff_timer, "engage_buff");
        target.set_effect_info_by(effect);
    }

    internal void ability_taunt(ActiveAbilityEffect effect, Unit target)
    {
        // The ability's hate is added to the highest the target holds, units in the air left out:
        // with 500 at the top and 100 from the ability, hate_fix gets 600 for the caster.
        draw_hate_of(target, effect);
        note_alone(effect, target);
    }

    internal void ability_echo_cast(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_echo_cast_timer();
        target.echo_cast_timer = target.start_status(effect, BUFF_KINDS.echo_cast, target.clear_echo_cast_timer, "echo_cast_buff");
        target.set_effect_info_by(effect);
    }

    /// <remarks>Shown to the clients, without an effect on the special points.</remarks>
    internal void ability_fast_special(ActiveAbilityEffect effect, Unit target) => target.set_effect_info_by(effect);

    internal void ability_maximize(ActiveAbilityEffect effect, Unit target)
    {
        // A main_bonus of 50 gives 50 / 100f + 1 = 1.5. The field holds the whole factor, so even
        // a bonus of 0 gives 1, apart from the 0 that means off.
        target._maximized_ratio = effect.main_bonus / 100f + 1;
        target._is_maximized_by_itself = true;
        // No schedule is kept here as in the timed handlers; cancel_maximizing is registered as
        // the way to end the status.
        target.add_effect_cancel_condition("maximize_buff", effect, target.cancel_maximizing);
        target.publish_buff(BUFF_KINDS.maximize, start: true, buff: true, value: effect.main_bonus);
        target.set_effect_info_by(effect);
    }

    internal void ability_prevent_stance(ActiveAbilityEffect effect, Unit target)
    {
        (target as EnemyUnit)?.clear_stance_timer();
        target.set_effect_info_by(effect);
        battle.instance.publish_info(Action.generate_prevent_stance(target, break_flg: false));
    }

    /// <summary>The attack that all damaging kinds share; gives the hits on each target.</summary>
    public List<int[]> _ability_attack(ActiveAbilityEffect effect, IReadOnlyList<Unit> targets, bool force_critical)
    {
        // Entry i belongs to target i, so the order of the targets must not change on the way.
        var hits = new List<int[]>(targets.Count);
        var sum = 0;
        for (var i = 0; i < targets.Count; i++)
        {
            var damages = ability_hp_damage(effect, targets[i], force_critical);
            hits.Add(damages);
            targets[i].after_attacked(damages);
            sum = Mathf.Add(sum, Mathf.Sum(damages));
        }
        // The drain gets the total of all targets in one call: hits of 120 and 80 make one drain
        // on 200. Magic abilities skip it.
        if (!effect.active_ability.magic_flg)
            physic_drain_proc(sum);
        // Counters wait until each target is hit and the drain is done, so that no strike back
        // changes the caster while damage is still being worked out.
        for (var i = 0; i < targets.Count; i++)
            targets[i].try_counter_to(this);
        return hits;
    }

    /// <summary>Makes the unit's abilities ready almost at once: their seconds count as milliseconds.</summary>
    public void immediate_recast()
    {
        foreach (var ability in active_abilities)
        {
            // A recast of 30 seconds leaves 30 milliseconds. The ability in
            // switched_special_ability has a recast of its own, so it is set too.
            ability.until_recast_msec = ability.restricted_recast_sec;
            if (ability.switched_special_ability is { } covered)
                covered.until_recast_msec = covered.restricted_recast_sec;
        }
    }

    /// <summary>Draws whether the unit fends a hit off.</summary>
    public bool parried() => parry_timer != null && battle.election.lot(ability_effect_for_parry!.main_bonus, 100);

    /// <summary>Makes the unit hate the caster more than anyone else.</summary>
    void draw_hate_of(Unit unit, ActiveAbilityEffect effect) =>
        unit.hate_fix(this, effect.active_ability.hate + unit.find_highest_hate_unit().hate);
}
