/*
 * Applies the effects that raise or lower a target's numbers, choosing the buff or the debuff side
 * from the effect's bonus. Most stacking kinds go to add_stacked on the target, which replaces
 * only what the same ability code left in the same family; resistance and offense are kept by
 * element instead. Mind holds one buff and one debuff whose sum is mind_bonus. Berserker and
 * offense exclude each other: starting the first wipes the second, and ability_offense refuses
 * while berserker_flg is set.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>Each handler runs on the caster.</remarks>
public abstract partial class Unit
{
    internal void ability_attack_damage(ActiveAbilityEffect effect, Unit target)
    {
        // A bonus of 20 is a buff and -20 a debuff; 0 falls on the debuff side.
        target.add_stacked(effect.main_bonus < 1 ? target.attack_damage_debuffs : target.attack_damage_buffs, effect.main_bonus, effect);
        note_alone(effect, target);
    }

    internal void ability_defence_damage(ActiveAbilityEffect effect, Unit target)
    {
        // The sides are the reverse of attack damage: -20 takes damage off and is a buff, 20 is a
        // debuff, and 0 counts as a buff.
        target.add_stacked(effect.main_bonus < 1 ? target.defence_damage_buffs : target.defence_damage_debuffs, effect.main_bonus, effect);
        note_alone(effect, target);
    }

    internal void ability_critical(ActiveAbilityEffect effect, Unit target)
    {
        // The per mille value is tested against 0, not 1, so a value of 0 goes to the buffs.
        var value = effect.main_bonus_as_ratio;
        target.add_stacked(value < 0 ? target.critical_debuffs : target.critical_buffs, value, effect);
        target.set_effect_info_by(effect);
    }

    internal void ability__double(ActiveAbilityEffect effect, Unit target)
    {
        var value = effect.main_bonus_as_ratio;
        target.add_stacked(value < 0 ? target.double_debuffs : target.double_buffs, value, effect);
        target.set_effect_info_by(effect);
    }

    /// <remarks>Slowing a unit also ends the haste that the same ability gave it.</remarks>
    internal void ability_speed(ActiveAbilityEffect effect, Unit target)
    {
        var slower = effect.main_bonus < 1;
        // add_stacked clears only within the family it adds to, so the haste under the same code
        // has to be removed here or both would count in the speed.
        if (slower)
            target.clear_stacked(target.speed_buffs, effect.active_ability.code);
        target.add_stacked(slower ? target.speed_debuffs : target.speed_buffs, effect.main_bonus, effect);
        note_alone(effect, target);
    }

    internal void ability_resist(ActiveAbilityEffect effect, Unit target)
    {
        // Resistance is the change in damage taken, so a negative bonus helps the target and is
        // the buff; 0 is a debuff.
        target.add_resistance(effect, buff: effect.main_bonus < 0);
        note_alone(effect, target);
    }

    internal void ability_anti_resist(ActiveAbilityEffect effect, Unit target)
    {
        // Buffs on these elements go, whichever ability gave them, while resistance debuffs stay.
        foreach (var attr in effect.main_bonus_attrs)
            target.clear_resistance_buff(attr);
        note_alone(effect, target);
    }

    internal void ability_offense(ActiveAbilityEffect effect, Unit target)
    {
        // A berserk target takes no offense status, and the effect is noted as a miss.
        if (!target.berserker_flg)
            target.add_offense(effect, buff: effect.main_bonus >= 1);
        note_alone(effect, target, miss: target.berserker_flg);
    }

    internal void ability_mind(ActiveAbilityEffect effect, Unit target)
    {
        // The chance is per mille: an activation_ratio of 300 succeeds 300 times in 1000. A failed
        // draw changes no mind value but is still noted, as a miss.
        var taken = battle.election.lot(effect.activation_ratio, 1000);
        if (taken && effect.main_bonus < 1)
            target.add_mind_debuff_timer(effect);
        else if (taken)
            target.add_mind_buff_timer(effect);
        target.set_effect_info_by(effect, new Effect { miss = !taken });
    }

    internal void ability_berserker(ActiveAbilityEffect effect, Unit target)
    {
        target.add_berserker_timer(effect);
        target.clear_hp_mp_value();
    }

    /// <summary>Notes the effect on the target, without the changes that came before it.</summary>
    static void note_alone(ActiveAbilityEffect effect, Unit target, bool miss = false)
    {
        target.clear_hp_mp_value();
        target.set_effect_info_by(effect, new Effect { miss = miss });
    }

    void add_mind_buff_timer(ActiveAbilityEffect effect)
    {
        clear_mind_buff_timer();
        mind_buff_value = effect.main_bonus;
        // Both sides add up: a buff of 30 beside a debuff of -10 gives 20. The sum is taken after
        // the new value is stored, or it would miss it.
        mind_bonus = mind_buff_value + mind_debuff_value;
        mind_buff_timer = start_status(effect, BUFF_KINDS.mind, clear_mind_buff_timer, value: effect.main_bonus);
    }

    void add_mind_debuff_timer(ActiveAbilityEffect effect)
    {
        clear_mind_debuff_timer();
        mind_debuff_value = effect.main_bonus;
        mind_bonus = mind_buff_value + mind_debuff_value;
        mind_debuff_timer = start_status(effect, BUFF_KINDS.mind, clear_mind_debuff_timer, value: effect.main_bonus, buff: false);
    }

    /// <summary>The unit attacks on its own, and no offense status holds on it.</summary>
    void add_berserker_timer(ActiveAbilityEffect effect)
    {
        clear_berserker_timer();
        berserker_flg = true;
        // Both sides are emptied for each element; clear_offense copes with an element that has no
        // schedule.
        foreach (var attr in AttributeValues.Codes)
        {
            clear_offense(attr, buff: true);
            end_offense(attr, buff: false);
        }
        berserker_timer = start_status(effect, BUFF_KINDS.berserker, clear_berserker_timer, buff: false);
    }
}
