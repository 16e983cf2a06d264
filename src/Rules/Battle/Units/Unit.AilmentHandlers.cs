/*
 * Decides whether an ailment takes hold on a target, starts it there, and also holds the handlers
 * that guard against ailments or remove them. Handlers run on the caster: they draw a lot or
 * compare ratios, call an add method on the target if it succeeds, and note the effect with a miss
 * if it doesn't. Each add method clears the running status of its kind before it stores the new
 * one, so a unit has one of each at a time. Collapse also changes the maximum HP, through
 * hp_down_ratio and set_hp_value.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    internal void ability_poison(ActiveAbilityEffect effect, Unit target) =>
        add_poison(effect, target, drawn(effect, target.poison_resistance_ratio));

    /// <summary>
    /// No lot is drawn: the activation ratio must be above the resistance. 500 against 499 always
    /// takes hold, 500 against 500 misses.
    /// </summary>
    internal void ability_threshold_poison(ActiveAbilityEffect effect, Unit target) =>
        add_poison(effect, target, effect.activation_ratio > target.poison_resistance_ratio);

    internal void ability_stun(ActiveAbilityEffect effect, Unit target) =>
        add_stun(effect, target, drawn(effect, target.stun_resistance_ratio));

    /// <summary>
    /// Certain or impossible, as with the threshold poison; equal ratios miss.
    /// </summary>
    internal void ability_threshold_stun(ActiveAbilityEffect effect, Unit target) =>
        add_stun(effect, target, effect.activation_ratio > target.stun_resistance_ratio);

    internal void ability_silence(ActiveAbilityEffect effect, Unit target) =>
        add_silence(effect, target, drawn(effect, target.silence_resistance_ratio));

    internal void ability_threshold_silence(ActiveAbilityEffect effect, Unit target) =>
        add_silence(effect, target, effect.activation_ratio > target.silence_resistance_ratio);

    internal void ability_fog(ActiveAbilityEffect effect, Unit target)
    {
        // The lot comes first and is drawn for a protected target too, so protection doesn't
        // change how many draws the battle makes. No resistance is subtracted.
        var taken = battle.election.lot(effect.activation_ratio, 1000) && !target.protect;
        if (taken)
            target.add_fog_timer(effect);
        note_alone(effect, target, miss: !taken);
    }

    internal void ability_collapse(ActiveAbilityEffect effect, Unit target)
    {
        var taken = battle.election.lot(effect.activation_ratio, 1000) && !target.protect;
        if (taken)
            target.add_collapse_timer(effect);
        note_alone(effect, target, miss: !taken);
    }

    /// <summary>
    /// The lot is on the target's resistance, so winning it means a miss: a resistance of 300 fends
    /// off 300 cases in 1000. The activation ratio plays no part.
    /// </summary>
    internal void ability_anti_regene(ActiveAbilityEffect effect, Unit target)
    {
        var resisted = battle.election.lot(target.anti_regene_resistance_ratio, 1000);
        if (!resisted)
            target.add_anti_hot_timer(effect);
        note_alone(effect, target, miss: resisted);
    }

    internal void ability_protect(ActiveAbilityEffect effect, Unit target)
    {
        target.add_protect_buff_timer(effect);
        target.set_effect_info_by(effect);
    }

    internal void ability_anti_status_decline(ActiveAbilityEffect effect, Unit target)
    {
        target.add_anti_status_decline_timer(effect);
        target.set_effect_info_by(effect);
    }

    /// <summary>
    /// Leaves fog and collapse in place, unlike ability_cure, and restores no HP although the
    /// record has the heal type.
    /// </summary>
    internal void ability_condition_recovery(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_dot_timer();
        target.clear_stun_timer();
        target.clear_silence_timer();
        target.set_effect_info_by(effect, new Effect { hp_type = VALUE_TYPE.heal });
    }

    internal void ability_cure(ActiveAbilityEffect effect, Unit target)
    {
        // Drops the changes noted before, so that the record shows this heal alone.
        target.clear_hp_mp_value();
        target.clear_dot_timer();
        target.clear_stun_timer();
        target.clear_fog_timer();
        target.clear_collapse_timer();
        target.clear_silence_timer();
        // Comes after the ailments are cleared, so the heal meets the unit without them.
        _ability_heal(effect, target);
    }

    internal void ability_detoxify(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_dot_timer();
        _ability_heal(effect, target);
    }

    internal void ability_dispel(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_hp_mp_value();
        // Reaches beyond ailments: lowered damage, defence, speed, critical, double and
        // resistances end as well, and so do the mines under the unit.
        target.clear_all_debuff_timers();
        target.set_effect_info_by(effect);
    }

    /// <summary>The maximum HP under the statuses that run: a collapse, a burst.</summary>
    public int current_max_hp => Math.Max(Mathf.Add((int)Math.Ceiling(org_max_hp * (hp_down_ratio + 100L) / 100.0), hp_burst_delta), 1);

    /// <summary>Works the maximum HP out anew after a change; the HP keep their share of it.</summary>
    public void set_hp_value()
    {
        var maximum = current_max_hp;
        // Needs the old max_hp, so that is overwritten last. With 500 of 1000 HP and a new maximum
        // of 700, this gives 350. Rounding up keeps a living unit from dropping to 0.
        real_hp = Math.Min(Mathf.Ceil(real_hp / (float)max_hp * maximum), maximum);
        max_hp = maximum;
    }

    /// <summary>Draws whether an ailment takes hold against a resistance in per mille.</summary>
    bool drawn(ActiveAbilityEffect effect, int resistance_ratio)
    {
        // With 300 against 100 the chance is 200 in 1000. At 300 against 300 it is 0, and no lot
        // is drawn. 1500 against 200 gives 1300, which is capped at 1000.
        var chance = effect.activation_ratio - resistance_ratio;
        return chance >= 1 && battle.election.lot(Math.Min(chance, 1000), 1000);
    }

    void add_poison(ActiveAbilityEffect effect, Unit target, bool taken)
    {
        if (taken)
        {
            // Worked out once, by the caster and for this target; each tick then uses the same
            // limited damage.
            var hit = calc_ability_damage(effect, target);
            target.add_dot_timer(adjust_damage_to_limiter(hit.damage, effect.active_ability), effect);
        }
        note_alone(effect, target, miss: !taken);
    }

    static void add_stun(ActiveAbilityEffect effect, Unit target, bool taken)
    {
        if (taken)
            target.add_stun_timer(effect);
        note_alone(effect, target, miss: !taken);
    }

    static void add_silence(ActiveAbilityEffect effect, Unit target, bool taken)
    {
        if (taken)
            target.add_silence_timer(effect);
        note_alone(effect, target, miss: !taken);
    }

    void add_dot_timer(int damage, ActiveAbilityEffect effect)
    {
        var ability = effect.active_ability;
        // Must precede the assignments, or the former tick timer would run on with nothing left to
        // cancel it by.
        clear_dot_timer();
        // Added before the finishing timer, so that a tick due at the same moment as the end comes
        // first, as in start.
        dot_timer = battle.timer.add(ability.dot_per_sec, periodic: true, () => dot_proc(damage, ability.unit));
        dot_finish_timer = start_status(effect, BUFF_KINDS.poison, clear_dot_timer, buff: false);
    }

    void add_stun_timer(ActiveAbilityEffect effect)
    {
        // The pending command is reset and an enemy's stance ended even if the unit is stunned
        // already; for other units the cast gives null and the call is skipped.
        reset_command();
        (this as EnemyUnit)?.clear_stance_timer();
        clear_stun_timer();
        stun_timer = start_status(effect, BUFF_KINDS.stun, clear_stun_timer, buff: false);
    }

    void add_silence_timer(ActiveAbilityEffect effect)
    {
        clear_silence_timer();
        silence_timer = start_status(effect, BUFF_KINDS.silence, clear_silence_timer, buff: false);
    }

    void add_fog_timer(ActiveAbilityEffect effect)
    {
        clear_fog_timer();
        // Set after the clear, so that ending a former fog can't touch the new value. A bonus of
        // 20 is stored as 200.
        physical_hit_down_ratio = effect.main_bonus * 10;
        fog_timer = start_status(effect, BUFF_KINDS.fog, clear_fog_timer, buff: false);
    }

    void add_collapse_timer(ActiveAbilityEffect effect)
    {
        clear_collapse_timer();
        // Has to be set before set_hp_value, which reads it through current_max_hp. A bonus of -30
        // leaves 70 percent of org_max_hp, before any burst is added.
        hp_down_ratio = effect.main_bonus;
        set_hp_value();
        collapse_timer = start_status(effect, BUFF_KINDS.collapse, clear_collapse_timer);
    }

    void add_anti_hot_timer(ActiveAbilityEffect effect)
    {
        clear_anti_hot_timer();
        // Flag and ratio follow the clear, so that the end of the former status can't undo them.
        anti_hot_flag = true;
        anti_hot_reduce_ratio = effect.main_bonus;
        anti_hot_timer = start_status(effect, BUFF_KINDS.anti_regene, clear_anti_hot_timer, buff: false);
    }

    void add_protect_buff_timer(ActiveAbilityEffect effect)
    {
        clear_protect_buff_timer();
        protect_buff_timer = start_status(effect, BUFF_KINDS.protect, clear_protect_buff_timer, "protect_buff");
    }

    void add_anti_status_decline_timer(ActiveAbilityEffect effect)
    {
        clear_anti_status_decline_timer();
        anti_status_decline_timer = start_status(
            effect,
            BUFF_KINDS.anti_status_decline,
            clear_anti_status_decline_timer,
            "anti_status_decline_buff"
        );
    }
}
