using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public sealed partial class ActiveAbilityEffect
{
    /// <summary>The raw strength that some statuses take from their caster.</summary>
    public int gross_offense
    {
        get
        {
            var value = 0;
            foreach (var attr in main_bonus_attrs)
                value = Mathf.Add(value, active_ability.unit.offensive_power(attr));
            if (damage_ratio != 0)
                value = (int)(damage_ratio * value);
            value = Mathf.Add(value, revision_bonus);
            if (active_ability.value_lower_limiter != 0)
                value = Math.Max(value, active_ability.value_lower_limiter);
            if (active_ability.value_upper_limiter != 0)
                value = Math.Min(value, active_ability.value_upper_limiter);
            return value;
        }
    }

    /// <summary>Points added to the effect, a share of one of the caster's stats.</summary>
    public int revision_bonus => Mathf.RoundToInt(revision_value);

    /// <summary>The effect's value before it is made an integer, which heals do in another way.</summary>
    public float revision_value
    {
        get
        {
            var unit = active_ability.unit;
            var (status, bonus) = revision_attr switch
            {
                BONUS_STATUS.strength => (unit.total_strength, unit.strength_bonus),
                BONUS_STATUS.intellect => (unit.total_intellect, unit.intellect_bonus),
                BONUS_STATUS.dexterity => (unit.total_dexterity, unit.dexterity_bonus),
                BONUS_STATUS.agility => (unit.total_agility, unit.agility_bonus),
                BONUS_STATUS.mind => (unit.total_mind, unit.mind_bonus),
                BONUS_STATUS.offense => (unit.total_offense, 0),
                BONUS_STATUS.defense => (unit.total_defense, 0),
                _ => (0, 0),
            };
            return revision_ratio * ((bonus / 100f + 1) * status);
        }
    }

    /// <summary>The factor for a target in the right state; else 1.</summary>
    public float conditional_damage_ratio_for(Unit target, DamageInfo how)
    {
        var holds = conditional_damage_kind switch
        {
            CONDITIONAL_DAMAGE_KINDS.critical => how.critical,
            CONDITIONAL_DAMAGE_KINDS._double => how._double,
            CONDITIONAL_DAMAGE_KINDS.poison => target.dot_timer != null,
            CONDITIONAL_DAMAGE_KINDS.stun => target.stunned,
            CONDITIONAL_DAMAGE_KINDS.stance => target is EnemyUnit { stance_timer: not null },
            _ => false,
        };
        return holds && conditional_damage_ratio > 0 ? conditional_damage_ratio : 1;
    }
}
