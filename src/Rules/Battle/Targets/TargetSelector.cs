using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer;

/// <summary>Judges one effect of an ability: is it worth using now, and on whom.</summary>
public sealed partial class TargetSelector(Battle battle, Unit unit, ActiveAbilityEffect? ability_effect, ActiveAbility? ability)
{
    readonly Battle battle = battle;
    readonly Unit player_unit = unit;
    readonly ActiveAbilityEffect? ability_effect = ability_effect;
    readonly ActiveAbility? ability = ability;

    /// <summary>Whether the effect is needed doesn't matter.</summary>
    bool force;

    string code => ability?.code ?? "";

    TARGET_TYPE target_kind => ability_effect?.target_kind ?? TARGET_TYPE.NONE;

    /// <summary>The effect raises a value of its target, and doesn't lower it.</summary>
    bool raises => ability_effect is { main_bonus: > 0 };

    /// <summary>Finds a target even where the effect isn't needed.</summary>
    public bool select_force()
    {
        force = true;
        return select();
    }

    /// <summary>Whether the effect is worth using now. Most kinds set the unit's target, also when the answer is no.</summary>
    public bool select()
    {
        if (ability_effect == null)
            return false;
        switch (ability_effect.kind)
        {
            case ABILITY_KIND.attack:
            case ABILITY_KIND.jump:
            case ABILITY_KIND.critical_attack:
            case ABILITY_KIND.random_attack:
                return ability_effect.hate > 0 ? select_for_hate_attack()
                    : ability != null && ability.effects.Exists(effect => effect.kind == ABILITY_KIND.heal) ? select_for_drain()
                    : select_for_attack();
            case ABILITY_KIND.drain:
                return select_for_drain();
            case ABILITY_KIND.immediate_recast:
            case ABILITY_KIND.attack_all:
                return true;
            case ABILITY_KIND.mine:
                return select_for_mine();
            case ABILITY_KIND.prevent_stance:
                return select_for_prevent_stance();
            case ABILITY_KIND.taunt:
                return select_for_taunt();

            case ABILITY_KIND.heal:
            case ABILITY_KIND.sometimes_party_heal:
                return ability is { damage: true } ? select_for_drain() : select_for_heal();
            case ABILITY_KIND.all_ally_heal:
                return set_target_real_hp_ratio_lowest(units_on_battle(hp_ratio: force ? 100 : HEAL_RATIO));
            case ABILITY_KIND.regene:
                return select_for_hot(75, 100, 1, by_hp: true);
            case ABILITY_KIND.refresh:
                return select_for_hot(100, 80, 2, by_hp: false);
            case ABILITY_KIND.mp_averaging:
                return select_for_hot(100, 50, 1, by_hp: false);
            case ABILITY_KIND.mp_heal:
                return select_for_mp_heal();
            case ABILITY_KIND.resurrection:
                return select_for_resurrection();
            case ABILITY_KIND.detoxify:
                return has_sufferer(poisoned) ? select_for_cure(poisoned) : select_for_heal();
            case ABILITY_KIND.cure:
                return has_sufferer(abnormal) ? select_for_cure(abnormal) : select_for_heal();
            case ABILITY_KIND.condition_recovery:
                return select_for_cure(abnormal);
            case ABILITY_KIND.hp_burst:
                return select_for_hp_burst();
            case ABILITY_KIND.skin:
                return select_for_skin();

            case ABILITY_KIND.speed:
                return select_for_change(raises, unit => unit.speed_buff_timers.Has(code) || unit.speed_debuff_timers.Has(code));
            case ABILITY_KIND.defence_damage:
                return select_for_change(!raises, unit =>
                    unit.defence_damage_buff_timers.Has(code) || unit.defence_damage_debuff_timers.Has(code)
                );
            case ABILITY_KIND.attack_damage:
                return select_for_change(raises, unit =>
                    (raises ? unit.attack_damage_buff_timers : unit.attack_damage_debuff_timers).Has(code)
                );
            case ABILITY_KIND._double:
                return select_for_change(raises, unit => (raises ? unit._double_buff_timers : unit._double_debuff_timers).Has(code));
            case ABILITY_KIND.offense:
                return select_for_change(raises, unit => raises ? unit.offense_up_buff : unit.offense_down_buff);
            case ABILITY_KIND.mind:
                return select_for_change(raises, unit => (raises ? unit.mind_buff_timer : unit.mind_debuff_timer) != null);
            case ABILITY_KIND.resist:
                return ability_effect.main_bonus < 0
                    ? select_for_resistance_up()
                    : select_for_debuff(static unit => unit.resistance_down_buff);
            case ABILITY_KIND.critical:
                return select_for_buff(unit => unit.critical_buff_timers.Has(code) || unit.critical_debuff_timers.Has(code));

            case ABILITY_KIND.counter:
                return select_for_buff(static unit => unit.counter_flg);
            case ABILITY_KIND.physic_drain:
                return select_for_buff(static unit => unit.physic_drain_flag);
            case ABILITY_KIND.protect:
                return select_for_buff(static unit => unit.protect);
            case ABILITY_KIND.rebirth:
                return select_for_buff(static unit => unit.rebirth_flg);
            case ABILITY_KIND.cover:
                return select_for_buff(static unit => unit.cover_flg);
            case ABILITY_KIND.engage:
                return select_for_buff(static unit => unit.engage_timer != null);
            case ABILITY_KIND.parry:
                return select_for_buff(static unit => unit.parry_timer != null);
            case ABILITY_KIND.fast_recast:
                return select_for_buff(static unit => unit.fast_recast_timer != null);
            case ABILITY_KIND.heal_all:
                return select_for_buff(static unit => unit.heal_all_timer != null);
            case ABILITY_KIND.anti_status_decline:
                return select_for_buff(static unit => unit.anti_status_decline_timer != null);
            case ABILITY_KIND.fast_special:
                return select_for_fast_special(static unit => unit.fast_special_timer != null);
            case ABILITY_KIND.maximize:
                return select_for_maximize(static unit => unit.maximized);
            case ABILITY_KIND.echo_cast:
                return select_by_recast(static unit => unit.echo_casting);

            case ABILITY_KIND.poison:
            case ABILITY_KIND.threshold_poison:
                return select_for_debuff(poisoned);
            case ABILITY_KIND.stun:
            case ABILITY_KIND.threshold_stun:
                return select_for_debuff(static unit => unit.stunned);
            case ABILITY_KIND.silence:
            case ABILITY_KIND.threshold_silence:
                return select_for_silence();
            case ABILITY_KIND.fog:
                return select_for_debuff(static unit => unit.fog_timer != null);
            case ABILITY_KIND.anti_regene:
                return select_for_debuff(static unit => unit.anti_hot_flag);
            case ABILITY_KIND.anti_resist:
                return select_for_debuff(static unit => unit.resistance_up_buff);
            default:
                return false;
        }
    }
}
