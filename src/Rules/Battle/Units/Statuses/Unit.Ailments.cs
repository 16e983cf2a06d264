/*
 * Ailments sit in one Status slot per kind on the afflicted unit, and a null slot means that the
 * unit is free of it. An ability_ handler runs on the caster, decides by draw, comparison or not
 * at all whether the ailment takes hold, and then calls the target's add_ method. That hands the
 * slot to start together with the clear_ method that ends it, so timeouts and cures share one way
 * out. Flags and ratios are read from the slots when asked for, but max_hp is stored, so a
 * collapse must call set_hp_value both when it begins and when it ends.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>What ails a unit, and what cures it. The handlers run on the caster.</remarks>
public abstract partial class Unit
{
    /// <summary>
    /// The damage of a tick is not in this status's value, which holds the effect's main_bonus;
    /// add_dot_timer keeps it in the tick callback.
    /// </summary>
    public Status? dot_timer;
    BattleTimer.Schedule? dot_finish_timer => dot_timer?.finish;

    public Status? stun_timer;
    public bool stunned => stun_timer != null;

    public Status? silence_timer;
    public bool silenced => silence_timer != null;

    /// <summary>
    /// Its value is in percent, and physical_hit_down_ratio turns it into per mille: 30 becomes
    /// 300.
    /// </summary>
    public Status? fog_timer;

    /// <summary>Per mille by which the unit's own attacks miss.</summary>
    public int physical_hit_down_ratio => (fog_timer?.value ?? 0) * 10;

    /// <summary>
    /// Its value is negative: -30 on an org_max_hp of 1000 leaves 700 before hp_burst_delta is
    /// added.
    /// </summary>
    public Status? collapse_timer;

    /// <summary>Percent, below 0.</summary>
    int hp_down_ratio => collapse_timer?.value ?? 0;

    /// <summary>Regeneration gives less, by so many percent.</summary>
    public Status? anti_hot_timer;
    public bool anti_hot_flag => anti_hot_timer != null;
    int anti_hot_reduce_ratio => anti_hot_timer?.value ?? 0;
    BattleTimer.Schedule? anti_hot_finish_timer => anti_hot_timer?.finish;

    /// <summary>The unit attacks on its own, and no offense status holds on it.</summary>
    public Status? berserker_timer;
    public bool berserker_flg => berserker_timer != null;

    /// <summary>
    /// Reduced regeneration and berserker do not count as abnormal here, though they are sent as
    /// debuffs too.
    /// </summary>
    public bool have_state_abnormal =>
        dot_timer != null || stun_timer != null || fog_timer != null || collapse_timer != null || silence_timer != null;

    /// <summary>The maximum HP under the statuses that run: a collapse, a burst.</summary>
    int current_max_hp => Math.Max(Mathf.Add((int)Math.Ceiling(org_max_hp * (hp_down_ratio + 100L) / 100.0), hp_burst_delta), 1);

    /// <summary>Works the maximum HP out anew after a change; the HP keep their share of it.</summary>
    public void set_hp_value()
    {
        // Reads the collapse and burst as they stand now, so the slot has to be changed before
        // this method is called.
        var maximum = current_max_hp;
        // With 500 of 1000 HP and a new maximum of 700, the unit keeps 350. Rounding up leaves a
        // unit with 1 HP alive, and the cap stops rounding from passing the maximum. The old
        // max_hp is needed here, so it is replaced only afterwards.
        real_hp = Math.Min(Mathf.Ceil(real_hp / (float)max_hp * maximum), maximum);
        max_hp = maximum;
    }

    internal void ability_poison(ActiveAbilityEffect effect, Unit target) =>
        add_poison(effect, target, drawn(effect, target.poison_resistance_ratio));

    /// <summary>
    /// No luck is involved: 501 against a resistance of 500 takes hold, 500 against 500 misses.
    /// </summary>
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
        // The draw comes before the look at protect, so a protected target still uses one up. No
        // resistance lowers the chance.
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

    internal void ability_anti_regene(ActiveAbilityEffect effect, Unit target)
    {
        // The draw is turned round: it is made on the target's resistance, and winning it means a
        // miss. The effect's activation_ratio plays no part.
        var resisted = battle.election.lot(target.anti_regene_resistance_ratio, 1000);
        if (!resisted)
            target.add_anti_hot_timer(effect);
        note_alone(effect, target, miss: resisted);
    }

    internal void ability_berserker(ActiveAbilityEffect effect, Unit target)
    {
        // There is no draw and no miss; berserker takes hold whenever the handler runs.
        target.add_berserker_timer(effect);
        target.clear_hp_mp_value();
    }

    internal void ability_condition_recovery(ActiveAbilityEffect effect, Unit target)
    {
        // Fog and collapse stay, unlike in ability_cure. The heal type is reported without any HP
        // being given here.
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
        // Ended before the heal, so that the maximum HP has been worked out anew by the time HP
        // are given.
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

    /// <summary>Draws whether an ailment takes hold against a resistance in per mille.</summary>
    bool drawn(ActiveAbilityEffect effect, int resistance_ratio)
    {
        // An effect of 600 against a resistance of 200 has 400 chances in 1000. At 0 or below it
        // fails without a draw, and 1200 against 100 is capped at 1000.
        var chance = effect.activation_ratio - resistance_ratio;
        return chance >= 1 && battle.election.lot(Math.Min(chance, 1000), 1000);
    }

    void add_poison(ActiveAbilityEffect effect, Unit target, bool taken)
    {
        if (taken)
        {
            // Worked out once, with the caster's and target's state at this moment; later changes
            // to either do not alter the ticks.
            var hit = calc_ability_damage(effect, target);
            target.add_dot_timer(adjust_damage_to_limiter(hit.damage, effect.active_ability), effect);
        }
        // Reported whether or not the poison took hold, so a miss is seen as well.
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

    /// <summary>
    /// The damage is fixed in the callback, and each tick names the unit of the ability as its
    /// source.
    /// </summary>
    void add_dot_timer(int damage, ActiveAbilityEffect effect) =>
        start(ref dot_timer, new(BUFF_KINDS.poison, effect, buff: false), clear_dot_timer, tick: () =>
            dot_proc(damage, effect.active_ability.unit)
        );

    void clear_dot_timer() => end(ref dot_timer);

    void add_stun_timer(ActiveAbilityEffect effect)
    {
        // The pending command and an enemy's stance are dropped before the stun begins, so neither
        // outlasts it.
        reset_command();
        (this as EnemyUnit)?.clear_stance_timer();
        start(ref stun_timer, new(BUFF_KINDS.stun, effect, buff: false), clear_stun_timer);
    }

    /// <summary>The unit wakes up, and waits a full turn from now.</summary>
    void clear_stun_timer() => end(ref stun_timer, static unit => unit.action());

    void add_silence_timer(ActiveAbilityEffect effect) =>
        start(ref silence_timer, new(BUFF_KINDS.silence, effect, buff: false), clear_silence_timer);

    void clear_silence_timer() => end(ref silence_timer);

    void add_fog_timer(ActiveAbilityEffect effect) => start(ref fog_timer, new(BUFF_KINDS.fog, effect, buff: false), clear_fog_timer);

    void clear_fog_timer() => end(ref fog_timer);

    /// <remarks>Clients know a collapse as a buff.</remarks>
    void add_collapse_timer(ActiveAbilityEffect effect) =>
        start(ref collapse_timer, new(BUFF_KINDS.collapse, effect), clear_collapse_timer, changed: static unit => unit.set_hp_value());

    /// <summary>
    /// By then the slot must be empty, so that hp_down_ratio reads 0 and the maximum rises again.
    /// </summary>
    void clear_collapse_timer() => end(ref collapse_timer, static unit => unit.set_hp_value());

    void add_anti_hot_timer(ActiveAbilityEffect effect) =>
        start(ref anti_hot_timer, new(BUFF_KINDS.anti_regene, effect, buff: false), clear_anti_hot_timer);

    void clear_anti_hot_timer() => end(ref anti_hot_timer);

    void add_berserker_timer(ActiveAbilityEffect effect)
    {
        // An older berserker is ended first, so its timer cannot end the new one.
        clear_berserker_timer();
        end_all_offense(buff: true);
        // Raised offense is ended only where it runs, but this loop calls end_offense for all five
        // elements, so clients are told of an end even where no debuff ran. While berserker runs,
        // ability_offense refuses new ones.
        foreach (var attr in AttributeValues.Codes)
            end_offense(attr, buff: false);
        start(ref berserker_timer, new(BUFF_KINDS.berserker, effect, buff: false), clear_berserker_timer);
    }

    void clear_berserker_timer() => end(ref berserker_timer);
}
