/*
 * Decides whether one ability effect is worth using now, and aims the unit by writing its
 * target_battle_index. select() switches on the effect's kind and hands most kinds to a
 * select_for_ method, often with a predicate that tests a unit for the status in question. A kind
 * without an arm, or no effect at all, gives false. The sign of main_bonus steers the stat kinds:
 * attack_damage passes raises, but defence_damage passes !raises, so a bonus of -20 arrives there
 * as true. select_force() takes the same path with force set, which widens the choice of units.
 */
using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer;

/// <summary>Judges one effect of an ability: is it worth using now, and on whom.</summary>
public sealed partial class TargetSelector(Battle battle, Unit unit, ActiveAbilityEffect? ability_effect, ActiveAbility? ability)
{
    /// <summary>
    /// Supplies the lists of units to choose among and the random draw in pick_random.
    /// </summary>
    readonly Battle battle = battle;
    /// <summary>
    /// The unit that is to act, which can be a monster too. Its type decides which units count as
    /// its own side and whether it has a party, and the setters write their choice into it.
    /// </summary>
    readonly Unit player_unit = unit;
    /// <summary>
    /// Can be null: then select() gives false, target_kind is NONE, raises is false, and
    /// set_targets_weakest compares the resistance to attribute 0.
    /// </summary>
    readonly ActiveAbilityEffect? ability_effect = ability_effect;
    /// <summary>
    /// Can be null: then the heal kinds go to select_for_heal, since only an ability with damage
    /// set sends them to select_for_drain.
    /// </summary>
    readonly ActiveAbility? ability = ability;

    /// <summary>Whether the effect is needed doesn't matter.</summary>
    bool force;

    /// <summary>
    /// The key for the timer collections in the speed, defence_damage, attack_damage, _double and
    /// critical arms. The offense and mind arms test a flag or a timer without it.
    /// </summary>
    string code => ability?.code ?? "";

    /// <summary>
    /// Without an effect this is NONE, for which both IsEnemyType and IsPartyType give false.
    /// </summary>
    TARGET_TYPE target_kind => ability_effect?.target_kind ?? TARGET_TYPE.NONE;

    /// <summary>The effect raises a value of its target, and doesn't lower it.</summary>
    bool raises => ability_effect is { main_bonus: > 0 };

    /// <summary>Finds a target even where the effect isn't needed.</summary>
    public bool select_force()
    {
        // Must be set before select() runs, because the arms read it on the way: all_ally_heal
        // then passes 100 instead of HEAL_RATIO, so no unit drops out for its HP, and without()
        // leaves its list whole. The answer can still be no, as when the list is empty. Nothing
        // here sets the flag back, so a later select() on the same object is forced as well.
        force = true;
        return select();
    }

    /// <summary>Whether the effect is worth using now. Most kinds set the unit's target, also when the answer is no.</summary>
    public bool select() =>
        ability_effect?.kind switch
        {
            ABILITY_KIND.attack or ABILITY_KIND.jump or ABILITY_KIND.critical_attack or ABILITY_KIND.random_attack => select_for_strike(),
            ABILITY_KIND.drain => select_for_drain(),
            ABILITY_KIND.immediate_recast or ABILITY_KIND.attack_all => true,
            ABILITY_KIND.mine => select_for_mine(),
            ABILITY_KIND.prevent_stance => select_for_prevent_stance(),
            ABILITY_KIND.taunt => select_for_taunt(),

            ABILITY_KIND.heal or ABILITY_KIND.sometimes_party_heal => ability is { damage: true } ? select_for_drain() : select_for_heal(),
            ABILITY_KIND.all_ally_heal => set_target_real_hp_ratio_lowest(units_on_battle(hp_ratio: force ? 100 : HEAL_RATIO)),
            ABILITY_KIND.regene => select_for_hot(75, 100, 1, by_hp: true),
            ABILITY_KIND.refresh => select_for_hot(100, 80, 2, by_hp: false),
            ABILITY_KIND.mp_averaging => select_for_hot(100, 50, 1, by_hp: false),
            ABILITY_KIND.mp_heal => select_for_mp_heal(force: true),
            ABILITY_KIND.resurrection => select_for_resurrection(),
            ABILITY_KIND.detoxify => has_sufferer(poisoned) ? select_for_detoxify() : select_for_heal(),
            ABILITY_KIND.cure => has_sufferer(abnormal) ? select_for_cure() : select_for_heal(),
            ABILITY_KIND.condition_recovery => select_for_cure(),
            ABILITY_KIND.hp_burst => select_for_hp_burst(),
            ABILITY_KIND.skin => select_for_skin(),

            ABILITY_KIND.speed => select_for_change(raises, unit => unit.speed_buff_timers.Has(code) || unit.speed_debuff_timers.Has(code)),
            ABILITY_KIND.defence_damage => select_for_change(!raises, unit =>
                unit.defence_damage_buff_timers.Has(code) || unit.defence_damage_debuff_timers.Has(code)
            ),
            ABILITY_KIND.attack_damage => select_for_change(raises, unit =>
                (raises ? unit.attack_damage_buff_timers : unit.attack_damage_debuff_timers).Has(code)
            ),
            ABILITY_KIND._double => select_for_change(raises, unit =>
                (raises ? unit._double_buff_timers : unit._double_debuff_timers).Has(code)
            ),
            ABILITY_KIND.offense => select_for_change(raises, unit => raises ? unit.offense_up_buff : unit.offense_down_buff),
            ABILITY_KIND.mind => select_for_change(raises, unit => (raises ? unit.mind_buff_timer : unit.mind_debuff_timer) != null),
            ABILITY_KIND.resist => ability_effect.main_bonus < 0
                ? select_for_resistance_up()
                : select_for_debuff(static unit => unit.resistance_down_buff),
            ABILITY_KIND.critical => select_for_buff(unit => unit.critical_buff_timers.Has(code) || unit.critical_debuff_timers.Has(code)),

            ABILITY_KIND.counter => select_for_buff(static unit => unit.counter_flg),
            ABILITY_KIND.physic_drain => select_for_buff(static unit => unit.physic_drain_flag),
            ABILITY_KIND.protect => select_for_buff(static unit => unit.protect),
            ABILITY_KIND.rebirth => select_for_buff(static unit => unit.rebirth_flg),
            ABILITY_KIND.cover => select_for_buff(static unit => unit.cover_flg),
            ABILITY_KIND.engage => select_for_buff(static unit => unit.engage_timer != null),
            ABILITY_KIND.parry => select_for_buff(static unit => unit.parry_timer != null),
            ABILITY_KIND.fast_recast => select_for_buff(static unit => unit.fast_recast_timer != null),
            ABILITY_KIND.heal_all => select_for_buff(static unit => unit.heal_all_timer != null),
            ABILITY_KIND.anti_status_decline => select_for_buff(static unit => unit.anti_status_decline_timer != null),
            ABILITY_KIND.fast_special => select_for_fast_special(static unit => unit.fast_special_timer != null),
            ABILITY_KIND.maximize => select_for_maximize(static unit => unit.maximized),
            ABILITY_KIND.echo_cast => select_by_recast(static unit => unit.echo_casting),

            ABILITY_KIND.poison or ABILITY_KIND.threshold_poison => select_for_debuff(poisoned),
            ABILITY_KIND.stun or ABILITY_KIND.threshold_stun => select_for_debuff(static unit => unit.stunned),
            ABILITY_KIND.silence or ABILITY_KIND.threshold_silence => select_for_silence(),
            ABILITY_KIND.fog => select_for_debuff(static unit => unit.fog_timer != null),
            ABILITY_KIND.anti_regene => select_for_debuff(static unit => unit.anti_hot_flag),
            ABILITY_KIND.anti_resist => select_for_debuff(static unit => unit.resistance_up_buff),
            _ => false,
        };
}
