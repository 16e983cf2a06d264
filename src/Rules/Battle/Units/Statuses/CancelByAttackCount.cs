namespace BattleServer;

/// <summary>Ends a status early, once its unit has taken enough hits above a limit.</summary>
public sealed class CancelByAttackCount : BaseActiveAbilityEffectCancelCondition
{
    int current_attack_count;

    public override void initialize(string buffId, ActiveAbilityEffect activeAbilityEffect, System.Action cancelProc)
    {
        base.initialize(buffId, activeAbilityEffect, cancelProc);
        current_attack_count = 0;
    }

    public override void finalize()
    {
        base.finalize();
        current_attack_count = 0;
    }

    /// <summary>Counts the hits of one attack, given as negative numbers.</summary>
    public void count_value(int[] damages)
    {
        if (active_ability_effect is not { } effect)
            return;
        foreach (var damage in damages)
        {
            if (-damage > effect.required_damage_lower_limit_to_cancel)
                current_attack_count++;
        }
        if (current_attack_count >= effect.required_attack_count_to_cancel)
            effect_cancel();
    }
}
