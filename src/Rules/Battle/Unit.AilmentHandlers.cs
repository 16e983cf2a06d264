using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    internal void ability_poison(ActiveAbilityEffect effect, Unit target) =>
        add_poison(effect, target, drawn(effect, target.poison_resistance_ratio));

    internal void ability_threshold_poison(ActiveAbilityEffect effect, Unit target) =>
        add_poison(effect, target, effect.activation_ratio > target.poison_resistance_ratio);

    internal void ability_stun(ActiveAbilityEffect effect, Unit target) =>
        add_stun(effect, target, drawn(effect, target.stun_resistance_ratio));

    internal void ability_threshold_stun(ActiveAbilityEffect effect, Unit target) =>
        add_stun(effect, target, effect.activation_ratio > target.stun_resistance_ratio);

    internal void ability_silence(ActiveAbilityEffect effect, Unit target) =>
        add_silence(effect, target, drawn(effect, target.silence_resistance_ratio));

    internal void ability_threshold_silence(ActiveAbilityEffect effect, Unit target) =>
        add_silence(effect, target, effect.activation_ratio > target.silence_resistance_ratio);

    internal void ability_fog(ActiveAbilityEffect effect, Unit target)
    {
        var taken = battle.election.lot(effect.activation_ratio, 1000) && !target.protect;
        if (taken)
            target.add_fog_timer(effect.main_bonus * 10, effect.active_ability.duration_sec);
        note_alone(effect, target, miss: !taken);
    }

    internal void ability_collapse(ActiveAbilityEffect effect, Unit target)
    {
        var taken = battle.election.lot(effect.activation_ratio, 1000) && !target.protect;
        if (taken)
            target.add_collapse_timer(effect);
        note_alone(effect, target, miss: !taken);
    }

    internal void ability_anti_regene(ActiveAbilityEffect effect, Unit target)
    {
        var resisted = battle.election.lot(target.anti_regene_resistance_ratio, 1000);
        if (!resisted)
            target.add_anti_hot_timer(effect.active_ability.duration_sec, effect.main_bonus);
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

    internal void ability_condition_recovery(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_dot_timer();
        target.clear_stun_timer();
        target.clear_silence_timer();
        target.set_effect_info_by(effect, new Effect { hp_type = VALUE_TYPE.heal });
    }

    internal void ability_cure(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_hp_mp_value();
        target.clear_dot_timer();
        target.clear_stun_timer();
        target.clear_fog_timer();
        target.clear_collapse_timer();
        target.clear_silence_timer();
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
        target.clear_all_debuff_timers();
        target.set_effect_info_by(effect);
    }

    /// <summary>The maximum HP under the statuses that run: a collapse, a burst.</summary>
    public int current_max_hp => Math.Max((int)Math.Ceiling(org_max_hp * (hp_down_ratio + 100L) / 100.0) + hp_burst_delta, 1);

    /// <summary>Works the maximum HP out anew after a change; the HP keep their share of it.</summary>
    public void set_hp_value()
    {
        var maximum = current_max_hp;
        real_hp = Math.Min(Mathf.Ceil(real_hp / (float)max_hp * maximum), maximum);
        max_hp = maximum;
    }

    /// <summary>Draws whether an ailment takes hold against a resistance in per mille.</summary>
    bool drawn(ActiveAbilityEffect effect, int resistance_ratio)
    {
        var chance = effect.activation_ratio - resistance_ratio;
        return chance >= 1 && battle.election.lot(Math.Min(chance, 1000), 1000);
    }

    void add_poison(ActiveAbilityEffect effect, Unit target, bool taken)
    {
        if (taken)
        {
            var ability = effect.active_ability;
            var hit = calc_ability_damage(effect, target, critical: false, over_critical: false, _double: false);
            target.add_dot_timer(adjust_damage_to_limiter(hit.damage, ability), ability.duration_sec, ability.dot_per_sec, ability.unit);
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

    void add_dot_timer(int damage, int duration_sec, int per_sec, Unit caster)
    {
        clear_dot_timer();
        dot_timer = battle.timer.add(per_sec, periodic: true, () => dot_proc(damage, caster));
        dot_finish_timer = battle.timer.add(duration_sec, periodic: true, clear_dot_timer);
        publish_buff(BUFF_KINDS.poison, start: true, buff: false);
    }

    void add_stun_timer(ActiveAbilityEffect effect)
    {
        reset_command();
        (this as EnemyUnit)?.clear_stance_timer();
        clear_stun_timer();
        stun_timer = battle.timer.add(effect.active_ability.duration_sec, periodic: true, clear_stun_timer);
        publish_buff(BUFF_KINDS.stun, start: true, buff: false);
    }

    void add_silence_timer(ActiveAbilityEffect effect)
    {
        clear_silence_timer();
        silence_timer = battle.timer.add(effect.active_ability.duration_sec, periodic: true, clear_silence_timer);
        publish_buff(BUFF_KINDS.silence, start: true, buff: false);
    }

    void add_fog_timer(int physical_hit_down_ratio, int duration_sec)
    {
        clear_fog_timer();
        this.physical_hit_down_ratio = physical_hit_down_ratio;
        fog_timer = battle.timer.add(duration_sec, periodic: true, clear_fog_timer);
        publish_buff(BUFF_KINDS.fog, start: true, buff: false);
    }

    void add_collapse_timer(ActiveAbilityEffect effect)
    {
        clear_collapse_timer();
        collapse_timer = battle.timer.add(effect.active_ability.duration_sec, periodic: true, clear_collapse_timer);
        hp_down_ratio = effect.main_bonus;
        set_hp_value();
        publish_buff(BUFF_KINDS.collapse, start: true, buff: true);
    }

    void add_anti_hot_timer(int duration_sec, int reduce_ratio)
    {
        clear_anti_hot_timer();
        anti_hot_flag = true;
        anti_hot_reduce_ratio = reduce_ratio;
        anti_hot_timer = battle.timer.add(duration_sec, periodic: true, clear_anti_hot_timer);
        publish_buff(BUFF_KINDS.anti_regene, start: true, buff: false);
    }

    void add_protect_buff_timer(ActiveAbilityEffect effect)
    {
        clear_protect_buff_timer();
        protect_buff_timer = battle.timer.add(effect.active_ability.duration_sec, periodic: true, clear_protect_buff_timer);
        publish_buff(BUFF_KINDS.protect, start: true, buff: true);
        add_effect_cancel_condition("protect_buff", effect, clear_protect_buff_timer);
    }

    void add_anti_status_decline_timer(ActiveAbilityEffect effect)
    {
        clear_anti_status_decline_timer();
        anti_status_decline_timer = battle.timer.add(effect.active_ability.duration_sec, periodic: true, clear_anti_status_decline_timer);
        publish_buff(BUFF_KINDS.anti_status_decline, start: true, buff: true);
        add_effect_cancel_condition("anti_status_decline_buff", effect, clear_anti_status_decline_timer);
    }
}
