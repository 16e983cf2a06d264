/*
 * Carries out the effects that change HP, MP or skin at once, each called on the caster with its
 * effect and targets. Most call clear_hp_mp_value on the target first, since hp_modify and
 * mp_modify then note the new change there, and end with set_effect_info_by, which takes the
 * outcome. Where the circle of those affected changes, as in ability_drain and
 * ability_sometimes_party_heal, the caller's own target list is edited.
 */
using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer;

/// <remarks>What gives or takes life and mana at once. The handlers run on the caster.</remarks>
public abstract partial class Unit
{
    internal void ability_mp_heal(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_hp_mp_value();
        target.mp_modify(mp_heal_calc(effect));
        target.set_effect_info_by(effect, new Effect { mp_type = VALUE_TYPE.heal });
    }

    internal void ability_mp_damage(ActiveAbilityEffect effect, List<Unit> targets)
    {
        foreach (var target in targets)
        {
            target.clear_hp_mp_value();
            // The product is a long so that a large maximum cannot overflow. The division cuts
            // toward zero: 15 percent of 250 MP takes 37.
            target.mp_modify((int)(-(long)target.max_mp * effect.main_bonus / 100));
            target.set_effect_info_by(effect, new Effect { mp_type = VALUE_TYPE.damage });
        }
    }

    internal void ability_mp_averaging(ActiveAbilityEffect effect, List<Unit> targets)
    {
        // The list must not be empty, since its count is the divisor. The remainder is dropped:
        // 10, 20 and 25 MP give 18 each, which mp_modify then caps at each unit's own maximum.
        var average = (int)(targets.Sum(target => (long)target.real_mp) / targets.Count);
        foreach (var target in targets)
        {
            target.mp_modify(average, absolute: true);
            target.set_effect_info_by(effect);
        }
    }

    /// <summary>The caster, whom the damage heals, joins the targets.</summary>
    internal void ability_drain(ActiveAbilityEffect effect, List<Unit> targets)
    {
        var life = 0;
        var stood = alive;
        foreach (var damages in _ability_attack(effect, targets, force_critical: false))
        {
            // Each hit's share is cut to an integer by itself: at a ratio of 0.5, two hits of 5
            // give 4, not 5.
            foreach (var damage in damages)
                life = Mathf.Add(life, (int)(effect.drain_ratio * Math.Abs(damage)));
        }
        // Those whom it struck have struck back.
        if (stood && dead)
            return;
        clear_hp_mp_value();
        hp_modify([life], this);
        set_effect_info_by(effect, new Effect { hp_type = VALUE_TYPE.heal });
        // Joins only after the attack, which would otherwise have had the caster among its
        // targets.
        targets.Add(this);
    }

    /// <summary>With luck the caster's whole party takes the target's place.</summary>
    internal void ability_sometimes_party_heal(ActiveAbilityEffect effect, List<Unit> targets)
    {
        if (battle.election.lot(effect.activation_ratio, 1000))
        {
            targets.Clear();
            targets.AddRange(TargetSelector.targets_for(this, TARGET_TYPE.ally_party, effect));
        }
        foreach (var target in targets)
            _ability_heal(effect, target);
    }

    /// <summary>Whoever still stands will rise when he falls.</summary>
    internal void ability_revive(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_hp_mp_value();
        var granted = target is not EnemyUnit && target.alive;
        if (granted)
            target.add_revive_buff_timer(effect, resurrection_hp_calc(effect, target));
        target.set_effect_info_by(effect, new Effect { miss = !granted });
    }

    internal void ability_resurrection(ActiveAbilityEffect effect, Unit target)
    {
        target.clear_hp_mp_value();
        var raised = target is not EnemyUnit && target.dead;
        if (raised)
            target.hp_modify([resurrection_hp_calc(effect, target)], this);
        target.set_effect_info_by(effect, new Effect { miss = !raised, hp_type = VALUE_TYPE.heal });
    }

    internal void ability_skin(ActiveAbilityEffect effect, Unit target)
    {
        // Assigned, not added: a new skin replaces whatever the old one had left.
        target.skin_hp = skin_calc(effect);
        note_alone(effect, target);
        target.publish_buff(BUFF_KINDS.skin, start: true, buff: true);
    }
}
