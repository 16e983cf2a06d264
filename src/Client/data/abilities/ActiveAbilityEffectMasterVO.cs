namespace Orvane.VO;

/// <summary>One thing that an active ability does.</summary>
public partial class ActiveAbilityEffectMasterVO
{
    public int kind;
    public int target_kind = (int)TargetKinds.AllyOne;
    public List<int> main_bonus_attrs = [];
    public List<int> sub_bonus_attrs = [];
    public float revenge_hp_ratio;
    public float revenge_damage_ratio;
    public int cancel_condition_kind;
    public int required_damage_lower_limit_to_cancel;
    public int required_attack_count_to_cancel;

    /// <summary>While the user's heals reach all allies, this effect does too.</summary>
    public bool isHealAllBuffTarget =>
        target_kind == (int)TargetKinds.AllyOne && (Kinds)kind is Kinds.Heal or Kinds.Regene or Kinds.Detox or Kinds.Cure;

    /// <summary>While the user's attacks reach all enemies, this effect does too.</summary>
    public bool isAttackAllBuffTarget => target_kind == (int)TargetKinds.EnemyOne && Enum.IsDefined((AttackKinds)kind);

    /// <summary>A unit can carry several buffs of these kinds at once.</summary>
    public static bool isMultipleBuffKind(int buffKind) =>
        (BuffKinds)buffKind
            is BuffKinds.Resist
                or BuffKinds.Speed
                or BuffKinds.Offense
                or BuffKinds.CriticalUp
                or BuffKinds.MaxHp
                or BuffKinds.Double
                or BuffKinds.AttackDamageBuff
                or BuffKinds.DefenseDamageBuff;
}
