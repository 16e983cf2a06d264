/*
 * Boosts to a unit's own abilities are held in Status slots, apart from maximizing, which is a
 * plain ratio with a flag. Handlers run on the caster, fill the target's slot through its add_
 * methods and report the effect. The slots end through their clear_ methods. Maximizing has no
 * timer: it ends through spend_maximizing or a cancel condition, and both lead to
 * cancel_maximizing.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>What makes a unit's own abilities do more. The handlers run on the caster.</remarks>
public abstract partial class Unit
{
    /// <summary>
    /// Kept apart from the debuff, so both can run at once and mind_bonus adds them: 20 and -15
    /// give 5.
    /// </summary>
    public Status? mind_buff_timer;
    int mind_buff_value => mind_buff_timer?.value ?? 0;

    public Status? mind_debuff_timer;
    int mind_debuff_value => mind_debuff_timer?.value ?? 0;

    /// <summary>Percent.</summary>
    public int mind_bonus => mind_buff_value + mind_debuff_value;

    public Status? attack_all_timer;
    public bool attack_all => attack_all_timer != null;

    public Status? heal_all_timer;

    public Status? echo_cast_timer;
    public bool echo_casting => echo_cast_timer != null;

    // Told to clients and asked for, but no ability starts either of them.
    public Status? fast_special_timer;
    public Status? fast_recast_timer;

    /// <summary>By this the unit earns more special points.</summary>
    public float fast_special_ratio => 1 + (fast_special_timer?.value ?? 0) / 100f;
    /// <summary>
    /// A factor, so 1 changes nothing.
    /// </summary>
    public float fast_recast_ratio = 1;

    /// <summary>0 when off. No time ends it.</summary>
    public float _maximized_ratio;
    public bool maximized => _maximized_ratio > 0;
    /// <summary>
    /// True from the moment the boost is given until set_is_maximized_by_itself_to_false is called.
    /// Until then spend_maximizing leaves the boost alone, so the ability that gave it cannot use
    /// it up.
    /// </summary>
    public bool _is_maximized_by_itself;
    bool is_not_maximized_by_itself => !_is_maximized_by_itself;

    internal void ability_mind(ActiveAbilityEffect effect, Unit target)
    {
        // One draw decides for both directions, and no resistance of the target is taken into
        // account.
        var taken = battle.election.lot(effect.activation_ratio, 1000);
        // A bonus of 0 goes to the debuff slot; only 1 and above count as a buff.
        if (taken && effect.main_bonus < 1)
            target.add_mind_debuff_timer(effect);
        else if (taken)
            target.add_mind_buff_timer(effect);
        target.set_effect_info_by(effect, new Effect { miss = !taken });
    }

    internal void ability_attack_all(ActiveAbilityEffect effect, Unit target)
    {
        target.add_attack_all_buff_timer(effect);
        target.set_effect_info_by(effect);
    }

    internal void ability_heal_all(ActiveAbilityEffect effect, Unit target)
    {
        target.add_heal_all_buff_timer(effect);
        target.set_effect_info_by(effect);
    }

    internal void ability_echo_cast(ActiveAbilityEffect effect, Unit target)
    {
        target.add_echo_cast_timer(effect);
        target.set_effect_info_by(effect);
    }

    /// <remarks>Shown to the clients, without an effect on the special points.</remarks>
    internal void ability_fast_special(ActiveAbilityEffect effect, Unit target) => target.set_effect_info_by(effect);

    internal void ability_maximize(ActiveAbilityEffect effect, Unit target)
    {
        // A main_bonus of 50 gives 1.5. A second boost replaces the ratio and does not add to it.
        target._maximized_ratio = effect.main_bonus / 100f + 1;
        target._is_maximized_by_itself = true;
        // This boost does not go through start, so its cancel condition and its message to clients
        // are set up by hand. Registering under the same name drops the older condition, and the
        // count of hits begins again.
        target.add_effect_cancel_condition("maximize_buff", effect, target.cancel_maximizing);
        target.publish_buff(BUFF_KINDS.maximize, start: true, buff: true, value: effect.main_bonus);
        target.set_effect_info_by(effect);
    }

    /// <summary>From now on a damaging ability ends the boost.</summary>
    protected void set_is_maximized_by_itself_to_false() => _is_maximized_by_itself = false;

    /// <summary>The boost ends with the first damaging ability after the one that gave it.</summary>
    protected void spend_maximizing(bool was_maximized, ActiveAbility ability)
    {
        // The caller passes in whether the unit was maximized earlier; the boost must also still
        // be on, because hits may have ended it meanwhile. Abilities without damage leave it for
        // later.
        if (was_maximized && maximized && ability.damage && is_not_maximized_by_itself)
            cancel_maximizing();
    }

    void cancel_maximizing()
    {
        // Spending the boost does not remove its cancel condition, so hits may still call this
        // afterwards. The early return keeps clients from being told of the end twice.
        if (!maximized)
            return;
        _maximized_ratio = 0;
        publish_buff(BUFF_KINDS.maximize, start: false, buff: true);
    }

    /// <summary>
    /// The bonus is also passed on as the value to show, since clients are to see how strong the
    /// status is and not just that it runs.
    /// </summary>
    void add_mind_buff_timer(ActiveAbilityEffect effect) =>
        start(ref mind_buff_timer, new(BUFF_KINDS.mind, effect), clear_mind_buff_timer, shown_value: effect.main_bonus);

    void clear_mind_buff_timer() => end(ref mind_buff_timer);

    /// <summary>
    /// Shares its kind with the buff; only the buff flag tells clients which of the two began or
    /// ended.
    /// </summary>
    void add_mind_debuff_timer(ActiveAbilityEffect effect) =>
        start(ref mind_debuff_timer, new(BUFF_KINDS.mind, effect, buff: false), clear_mind_debuff_timer, shown_value: effect.main_bonus);

    void clear_mind_debuff_timer() => end(ref mind_debuff_timer);

    void add_attack_all_buff_timer(ActiveAbilityEffect effect) =>
        start(ref attack_all_timer, new(BUFF_KINDS.attack_all, effect), clear_attack_all_buff_timer);

    void clear_attack_all_buff_timer() => end(ref attack_all_timer);

    void add_heal_all_buff_timer(ActiveAbilityEffect effect) =>
        start(ref heal_all_timer, new(BUFF_KINDS.heal_all, effect), clear_heal_all_buff_timer);

    void clear_heal_all_buff_timer() => end(ref heal_all_timer);

    void add_echo_cast_timer(ActiveAbilityEffect effect) =>
        start(ref echo_cast_timer, new(BUFF_KINDS.echo_cast, effect), clear_echo_cast_timer, "echo_cast_buff");

    void clear_echo_cast_timer() => end(ref echo_cast_timer);

    public void add_fast_special_timer(ActiveAbilityEffect effect) =>
        start(ref fast_special_timer, new(BUFF_KINDS.fast_special, effect), clear_fast_special_timer, shown_value: effect.main_bonus);

    void clear_fast_special_timer() => end(ref fast_special_timer);
}
