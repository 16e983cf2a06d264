namespace BattleServer;

public sealed partial class ActiveAbilityEffect
{
    /// <summary>The raw strength that some statuses take from their caster.</summary>
    public int gross_offense => throw new NotImplementedException();

    /// <summary>What a stat of the caster adds.</summary>
    public int revision_bonus => throw new NotImplementedException();

    /// <summary>The factor for a target in the right state; else 1.</summary>
    public float conditional_damage_ratio_for(Unit target, bool is_critical, bool is_double) => throw new NotImplementedException();
}
