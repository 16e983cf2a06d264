using static BattleServer.ActiveAbilityConst;
using static BattleServer.PassiveAbilityConst;

namespace BattleServer;

/// <remarks>Factors are single floats, multiplied in the order written.</remarks>
public abstract partial class Unit
{
    const int NEUTRAL_RESISTANCE = 100;

    /// <summary>In a duel both sides have the strength of players, and few HP.</summary>
    const int DUEL_DAMAGE_DIVISOR = 12;
    const int TUTORIAL_SPECIAL_DAMAGE = 999999;

    /// <summary>Strikes the target with an ability; gives the hits it dealt, as negative numbers.</summary>
    /// <param name="mineCount">From 2 on, each hit deals its damage so many times.</param>
    public int[] ability_hp_damage(ActiveAbilityEffect ability_effect, Unit target, bool force_critical = false, int mineCount = 0)
    {
        var ability = ability_effect.active_ability;
        var (critical, over_critical) = is_critical(force_critical);
        var _double = !ability.magic_flg && battle.election.lot(double_ratio, 1000);
        var hit = calc_ability_damage(ability_effect, target, new DamageInfo(critical, _double), over_critical);
        var damage = (int)Math.Min((long)hit.damage * Math.Max(mineCount, 1), int.MaxValue);

        var damages = new int[Math.Max(ability.attack_count, 1) + (_double ? 1 : 0)];
        Array.Fill(damages, -adjust_damage_to_limiter(damage, ability));
        damages[0] = -adjust_damage_to_limiter(Mathf.Add(damage, ability_effect.revision_bonus), ability);
        if (_double)
            damages[^1] = -calc_damage(attribute_kind, target, new DamageInfo(critical), over_critical).damage;
        if (ability.special && this is PlayerUnit { side.limit_break_tutorial: true })
        {
            // Nothing resists the lesson's blow, and it is not said to.
            damages = [-TUTORIAL_SPECIAL_DAMAGE];
            hit = hit with { attr_ratio = Math.Max(hit.attr_ratio, 1) };
        }

        var effect = new Effect(hit)
        {
            critical = critical,
            over_critical = over_critical,
            _double = _double,
        };
        target.damageProc(damages, effect, this, ability_effect);
        return damages;
    }

    public HitDamage calc_ability_damage(
        ActiveAbilityEffect ability_effect,
        Unit target,
        DamageInfo how = default,
        bool over_critical = false
    )
    {
        var attr = ability_effect.main_bonus_attr_key;

        var over_critical_ratio = how.critical ? 1.5f : 1;
        if (over_critical)
            over_critical_ratio += (critical_ratio + (ability_effect.kind == ABILITY_KIND.critical_attack ? 1000 : 0) - 1000) / 4000f;

        var attr_ratio = target.resistance(attr) / 100f;
        var attack = total_attack_damage_change_value / 100f + 1;
        attack += passive_bonus(EFFECT_KINDS.attack_damage_buff, ability_effect, how, target);
        var defence = target.damage_let_through(
            target is PlayerUnit ? target.passive_bonus(EFFECT_KINDS.defense_damage_buff, ability_effect, how, this) : 0
        );
        var (weakness, weapon_attr) =
            target is EnemyUnit enemy && this is PartyUnit { weapon_kind: var kind } ? (enemy.weapon_weakness(kind), kind) : (1, 0);
        var special = special_attack_ratio(target);

        var damage = damage_formula(offensive_power(attr), target.total_defense, attr_ratio * attack * defence * weakness * special);
        var scale = ability_effect.damage_ratio * ability_effect.conditional_damage_ratio_for(target, how);
        damage = (int)(Mathf.Max(scale, 0) * damage);

        var owner = ability_effect.active_ability.unit;
        var total =
            over_critical_ratio * damage * ability_effect.active_ability.chain_ratio * (owner.maximized ? owner._maximized_ratio : 1);
        if (ability_effect.revenge_hp_ratio > 0 && real_hp <= (long)max_hp * ability_effect.revenge_hp_ratio / 100)
            total = total * ability_effect.revenge_damage_ratio / 100;
        return new HitDamage((int)total, attr_ratio, weakness, weapon_attr, special, over_critical_ratio);
    }

    /// <summary>The damage of a normal or counter attack, or such a share of it.</summary>
    public virtual HitDamage calc_damage(int attr, Unit target, DamageInfo how, bool over_critical = false, float damage_ratio = 1) =>
        new(0, 1, 1, 0, 1, 0);

    /// <summary>What offense does against defense, by a factor.</summary>
    public int damage_formula(int o, int d, float r)
    {
        var damage = o - 0.25f * d;
        if (r < 0 || damage < 0)
            return 0;
        damage *= r;
        return Mathf.RoundToInt(battle.is_pvp ? damage / DUEL_DAMAGE_DIVISOR : damage);
    }

    /// <summary>Holds an amount within the bounds that the ability names, or within such shares of them.</summary>
    public static int adjust_damage_to_limiter(int damage, ActiveAbility ability, float lower_ratio = 1, float upper_ratio = 1)
    {
        var lower = ability.value_lower_limiter * (double)lower_ratio;
        if (damage < lower)
            return (int)lower;
        return ability.value_upper_limiter != 0 ? (int)Math.Min(damage, ability.value_upper_limiter * (double)upper_ratio) : damage;
    }

    /// <summary>Takes a list of hits: HP, mines, and the effect record for the clients.</summary>
    public void damageProc(int[] damages, Effect effectParam, Unit fromUnit, ActiveAbilityEffect? activeAbilityEffect = null)
    {
        clear_hp_mp_value();
        // Barriers ask for the effect: only their own element wears them down.
        hp_modify(damages, fromUnit, activeAbilityEffect);
        effectParam.mine_effects = mine_damages(damages.Length, fromUnit);
        if (activeAbilityEffect != null)
            set_effect_info_by(activeAbilityEffect, effectParam);
        else
            set_effect_info(effectParam);
    }

    /// <summary>Draws whether a hit is critical. What the chance has beyond certainty can make it stronger still.</summary>
    public (bool critical, bool over_critical) is_critical(bool force_critical = false)
    {
        var ratio = critical_ratio + (force_critical ? 1000 : 0);
        return ratio > 1000 ? (true, battle.election.lot(ratio - 1000, 2000)) : (battle.election.lot(ratio, 1000), false);
    }

    /// <summary>Per mille.</summary>
    public int critical_ratio =>
        (int)(passive_bonus(EFFECT_KINDS.critical) + total_critical_ratio + critical_up_ratio + critical_down_ratio);

    /// <summary>Per mille.</summary>
    public int double_ratio =>
        (int)(passive_bonus(EFFECT_KINDS.@double) + total_double_ratio + bonus_double_up_ratio + bonus_double_down_ratio);

    /// <summary>Draws whether the unit strikes back.</summary>
    public bool counter() => counter_flg || battle.election.lot((int)(passive_bonus(EFFECT_KINDS.counter) + total_counter_ratio), 1000);

    /// <summary>The percentage of an element's damage that reaches the unit.</summary>
    public int resistance(int attr)
    {
        var tenths = attr switch
        {
            10 => total_resistance_attr10,
            11 => total_resistance_attr11,
            12 => total_resistance_attr12,
            20 => total_resistance_attr20,
            21 => total_resistance_attr21,
            _ => (int?)null,
        };
        return tenths is { } total ? (int)(total / 10f + resistance_bonus[attr]) : NEUTRAL_RESISTANCE;
    }

    /// <summary>The name by which the element is known, or the number of what is none.</summary>
    public static string adjust_attr_to_s(int attr) => ((BONUS_ATTRIBUTE)attr).ToString();

    /// <summary>Percent by which statuses change the damage dealt.</summary>
    public int total_attack_damage_change_value => attack_damage_buff_timers.SumOfStrongest + attack_damage_debuff_timers.SumOfStrongest;

    /// <summary>Percent by which statuses change the damage taken: here a low value is the buff.</summary>
    public int total_defence_damage_change_value => defence_damage_buff_timers.SumOfStrongest + defence_damage_debuff_timers.SumOfStrongest;

    /// <summary>What statuses and passive abilities leave of a blow, as a factor.</summary>
    public float damage_let_through(float passive_bonus) => total_defence_damage_change_value / 100f + 1 + passive_bonus;

    public int offensive_power(int attr) => attr != 0 ? total_offense : 0;

    /// <summary>The factor of special matchups. By itself a monster has none, but fighters can be hardened against it.</summary>
    public virtual float special_attack_ratio(Unit? target)
    {
        var ratio = 1f;
        if (this is EnemyUnit enemy && target is PartyUnit defender)
        {
            subtract_matchups(defender.sp_defense_units, enemy, ref ratio);
            subtract_matchups(defender.sp_defense_weapons, enemy, ref ratio);
        }
        return ratio;
    }

    static void subtract_matchups(List<SpMaster> masters, EnemyUnit enemy, ref float ratio)
    {
        foreach (var master in masters)
        {
            if (master.sp_attack_enemy.Length == 0 || master.sp_attack_enemy == enemy.code)
                ratio -= master.hp / 100f;
        }
    }

    static int heal_calc(ActiveAbilityEffect ability_effect) => (int)ability_effect.revision_value;

    static int skin_calc(ActiveAbilityEffect ability_effect) => ability_effect.revision_bonus;

    /// <summary>What the offense gives back: MP at once, or HP or MP with each tick.</summary>
    int mp_heal_calc(ActiveAbilityEffect ability_effect)
    {
        var offense = (int)((ability_effect.main_bonus + 100L) * total_offense / 100);
        var amount = Mathf.Add((int)(ability_effect.damage_ratio * offense), ability_effect.revision_bonus);
        return adjust_damage_to_limiter(amount, ability_effect.active_ability);
    }

    int resurrection_hp_calc(ActiveAbilityEffect ability_effect, Unit target) =>
        Math.Min(Mathf.Add(ability_effect.revision_bonus, (int)(ability_effect.main_bonus / 100f * target.max_hp)), target.max_hp);

    /// <summary>Per mille, as the other two.</summary>
    public virtual int stun_resistance_ratio => protect ? 1000 : Math.Clamp(total_stun_resistance_ratio, 0, 1000);

    /// <summary>Below 0 the unit is poisoned more easily.</summary>
    public virtual int poison_resistance_ratio => protect ? 1000 : Math.Min(total_poison_resistance_ratio, 1000);

    public virtual int silence_resistance_ratio => protect ? 1000 : Math.Clamp(total_silence_resistance_ratio, 0, 1000);
}
