using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>What gives a unit life or mana as long as it runs. The handlers run on the caster.</remarks>
public abstract partial class Unit
{
    public Status? hot_timer;
    BattleTimer.Schedule? hot_finish_timer => hot_timer?.finish;

    public Status? mp_hot_timer;
    BattleTimer.Schedule? mp_hot_finish_timer => mp_hot_timer?.finish;

    public Status? physic_drain_timer;
    public bool physic_drain_flag => physic_drain_timer != null;
    float physic_drain_ratio => (physic_drain_timer?.value ?? 0) / 100f;

    /// <summary>0 when there is none.</summary>
    int physic_drain_upper_limit => physic_drain_timer?.effect?.active_ability.value_upper_limiter ?? 0;

    public Status? hp_burst_buff_timer;
    int hp_burst_delta => hp_burst_buff_timer?.value ?? 0;

    /// <summary>A fighter keeps the regeneration that it has; everyone else gets the new one.</summary>
    internal void ability_regene(ActiveAbilityEffect effect, Unit target)
    {
        if (target is PlayerUnit { hot_timer: not null })
        {
            target.set_effect_info_by(effect, new Effect { miss = true });
            return;
        }
        target.add_hot_buff(mp_heal_calc(effect), effect, this);
        note_alone(effect, target);
    }

    internal void ability_refresh(ActiveAbilityEffect effect, Unit target)
    {
        target.add_mp_hot_buff(mp_heal_calc(effect), effect);
        note_alone(effect, target);
    }

    internal void ability_physic_drain(ActiveAbilityEffect effect, Unit target)
    {
        target.add_physic_drain_buff_timer(effect);
        note_alone(effect, target);
    }

    internal void ability_hp_burst(ActiveAbilityEffect effect, Unit target)
    {
        if (target.gone)
            return;
        target.add_hp_burst_buff_timer(effect.gross_offense, effect);
        target.set_effect_info_by(effect);
    }

    /// <summary>Heals the attacker by a share of what one attack dealt, the sum of its hits; gives the healing.</summary>
    protected int physic_drain_proc(int damage)
    {
        if (damage > 0 || !physic_drain_flag)
            return 0;
        var life = -(float)damage * physic_drain_ratio;
        if (physic_drain_upper_limit > 0)
            life = Mathf.Min(life, physic_drain_upper_limit);
        var healed = hp_modify([(int)life], this);
        clear_hp_mp_value();
        battle.instance.publish_info(Action.generate_hot(this, healed));
        return healed;
    }

    void add_hot_buff(int value, ActiveAbilityEffect effect, Unit from_unit) =>
        start(ref hot_timer, new(BUFF_KINDS.regene, effect), clear_hot_timer, "hot_buff", tick: () => hot_proc(value, from_unit));

    protected void clear_hot_timer() => end(ref hot_timer);

    void add_mp_hot_buff(int value, ActiveAbilityEffect effect) =>
        start(ref mp_hot_timer, new(BUFF_KINDS.refresh, effect), clear_mp_hot_timer, "mp_hot_buff", tick: () => mp_hot_proc(value));

    void clear_mp_hot_timer() => end(ref mp_hot_timer);

    void add_physic_drain_buff_timer(ActiveAbilityEffect effect) =>
        start(ref physic_drain_timer, new(BUFF_KINDS.physic_drain, effect), clear_physic_drain_buff_timer);

    void clear_physic_drain_buff_timer() => end(ref physic_drain_timer);

    void add_hp_burst_buff_timer(int delta, ActiveAbilityEffect effect)
    {
        start(
            ref hp_burst_buff_timer,
            new(BUFF_KINDS.hp_burst, effect) { value = delta },
            clear_hp_burst_buff_timer,
            changed: static unit => unit.set_hp_by_burst()
        );
        battle.instance.publish_info(Action.generate_hp_burst(this, delta, effect.active_ability.kind_name));
    }

    void clear_hp_burst_buff_timer() => end(ref hp_burst_buff_timer, static unit => unit.set_hp_by_burst());

    /// <remarks>A maximum that a passive has raised falls back to the unit's own, and may come out lower than before.</remarks>
    void set_hp_by_burst()
    {
        max_hp = current_max_hp;
        real_hp = Math.Min(Mathf.Add(real_hp, hp_burst_delta), max_hp);
    }
}
