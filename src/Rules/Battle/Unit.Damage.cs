namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>Strikes the target with an ability; gives the hits it dealt, as negative numbers.</summary>
    public int[] ability_hp_damage(ActiveAbilityEffect ability_effect, Unit target, bool force_critical, int mineCount = 0) =>
        throw new NotImplementedException();

    public HitDamage calc_ability_damage(
        ActiveAbilityEffect ability_effect,
        Unit target,
        bool critical,
        bool over_critical,
        bool _double
    ) => throw new NotImplementedException();

    /// <summary>The damage of a normal or counter attack.</summary>
    public virtual HitDamage calc_damage(
        int attr,
        Unit target,
        bool critical,
        bool over_critical,
        float damage_ratio,
        bool _double,
        bool counter
    ) => new(0, 1, 1, 0, 1, 0);

    public int damage_formula(int o, int d, float r) => throw new NotImplementedException();

    /// <summary>Holds an amount within the bounds that the ability names.</summary>
    public static int adjust_damage_to_limiter(int damage, ActiveAbility ability) => throw new NotImplementedException();

    /// <summary>Takes a list of hits: HP, mines, and the effect record for the clients.</summary>
    public void damageProc(int[] damages, Effect effectParam, Unit fromUnit, ActiveAbilityEffect? activeAbilityEffect = null) =>
        throw new NotImplementedException();

    /// <summary>Draws whether a hit is critical.</summary>
    public (bool critical, bool over_critical) is_critical(bool force_critical = false) => throw new NotImplementedException();

    /// <summary>Per mille.</summary>
    public int critical_ratio => throw new NotImplementedException();

    /// <summary>Per mille.</summary>
    public int double_ratio => throw new NotImplementedException();

    /// <summary>Draws whether the unit strikes back.</summary>
    public bool counter() => throw new NotImplementedException();

    /// <summary>The percentage of an element's damage that reaches the unit.</summary>
    public int resistance(int attr) => throw new NotImplementedException();

    /// <summary>Percent by which statuses change the damage dealt.</summary>
    public int total_attack_damage_change_value => throw new NotImplementedException();

    /// <summary>Percent by which statuses change the damage taken.</summary>
    public int total_defence_damage_change_value => throw new NotImplementedException();

    public int offensive_power(int attr) => attr != 0 ? total_offense : 0;

    /// <summary>The factor of special matchups.</summary>
    public virtual float special_attack_ratio(Unit? target) => throw new NotImplementedException();

    public int heal_calc(ActiveAbilityEffect ability_effect) => throw new NotImplementedException();

    public int skin_calc(ActiveAbilityEffect ability_effect) => throw new NotImplementedException();

    public int mp_heal_calc(ActiveAbilityEffect ability_effect) => throw new NotImplementedException();

    public int resurrection_hp_calc(ActiveAbilityEffect ability_effect, Unit target) => throw new NotImplementedException();

    /// <summary>Per mille, as the other two.</summary>
    public virtual int stun_resistance_ratio => throw new NotImplementedException();

    public virtual int poison_resistance_ratio => throw new NotImplementedException();

    public virtual int silence_resistance_ratio => throw new NotImplementedException();
}
