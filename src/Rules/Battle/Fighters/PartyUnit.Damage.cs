/*
 * Turns an attack into damage numbers and passes each change of this unit's HP on to the hate of
 * its opponents. normal_damage takes the factors that differ by side from its caller, adds the
 * ones both sides share, such as weakness and special matchups, and returns them with the damage.
 * hp_modify wraps the base change: a parry is decided before it, hate is settled after it.
 */
namespace BattleServer;

public abstract partial class PartyUnit
{
    protected const float CRITICAL_FACTOR = 1.5f;

    /// <summary>The damage of a normal hit from the factors in which the two sides differ.</summary>
    protected HitDamage normal_damage(
        int attr,
        Unit target,
        int resistance,
        float critical_factor,
        float attack_bonus,
        float defence_bonus,
        float damage_ratio
    )
    {
        // Percent and bonus are added before they multiply: 20 with a bonus of 0.1 gives 1.3, not
        // 1.32.
        var attack = total_attack_damage_change_value / 100f + 1 + attack_bonus;
        var defence = target.damage_let_through(defence_bonus);
        var weakness = target is EnemyUnit enemy ? enemy.weapon_weakness(weapon_kind) : 1;
        var special = special_attack_ratio(target);
        var ratio = critical_factor * (resistance / 100f) * attack * defence * weakness * special;

        var damage = damage_formula(offensive_power(attr), target.total_defense, ratio);
        // The floor, a random 1 or 2, comes before the ratio below.
        if (damage < 1)
            damage = 1 + battle.random.Range(0, 2);
        // The product is cut to a whole number, so 5 at a ratio of 0.5 gives 2; a ratio of 0 or
        // less changes nothing.
        if (damage_ratio > 0)
            damage = (int)(damage * (double)damage_ratio);
        // Comes last, so that no factor can raise the damage above 1 again.
        if (battle.damage_down)
            damage = 1;
        return new(damage, resistance / 100f, weakness, weapon_kind, special, critical_factor);
    }

    public override float special_attack_ratio(Unit? target)
    {
        var ratio = 1f;
        if (target is EnemyUnit enemy)
        {
            // Matchups add up instead of multiplying: 50 from the unit and 30 from a weapon give
            // 1.8.
            add_matchups(sp_attack_units, enemy, ref ratio);
            add_matchups(sp_attack_weapons, enemy, ref ratio);
        }
        return ratio;
    }

    static void add_matchups(List<SpMaster> masters, EnemyUnit enemy, ref float ratio)
    {
        foreach (var master in masters)
        {
            // A matchup without an enemy code counts against every enemy.
            if (master.sp_attack_enemy.Length == 0 || master.sp_attack_enemy == enemy.code)
                ratio += master.hp / 100f;
        }
    }

    public override int hp_modify(int[] values, Unit? from_unit, ActiveAbilityEffect? ability_effect = null, bool poison = false)
    {
        // parried() is asked last, so only for a loss of HP that isn't poison, while the unit
        // isn't stunned. A parried hit still goes through the base call, as 0.
        if (!poison && !stunned && Mathf.Sum(values) < 0 && parried())
            values = [0];
        var change = base.hp_modify(values, from_unit, ability_effect, poison);
        if (change > 0 && from_unit is PartyUnit healer && healer.player_unit_flg == player_unit_flg)
            anger_opponents(healer, change);
        // Checked after the base call, which may have just felled the unit; the fallen among the
        // opponents forget it too.
        if (dead)
        {
            for (var i = 0; i < opponents.Count; i++)
                opponents[i].clear_hate(this);
        }
        return change;
    }

    void anger_opponents(PartyUnit healer, int healed)
    {
        for (var i = 0; i < opponents.Count; i++)
        {
            if (opponents[i].alive)
                opponents[i].hate_modify(healer, healed);
        }
    }
}
