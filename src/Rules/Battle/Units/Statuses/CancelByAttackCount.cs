namespace BattleServer;

/// <summary>Ends a status early, once its unit has taken enough hits above a limit.</summary>
public sealed class CancelByAttackCount(string buff_id, ActiveAbilityEffect effect, System.Action cancel_proc)
{
    /// <summary>Names the status on its unit.</summary>
    public readonly string buff_id = buff_id;

    int current_attack_count;

    public bool is_canceled { get; private set; }

    /// <summary>Counts the hits of one attack, given as negative numbers.</summary>
    public void count_value(int[] damages)
    {
        foreach (var damage in damages)
        {
            if (-damage > effect.required_damage_lower_limit_to_cancel)
                current_attack_count++;
        }
        if (current_attack_count >= effect.required_attack_count_to_cancel)
            effect_cancel();
    }

    /// <summary>Ends the status at once.</summary>
    public void effect_cancel()
    {
        cancel_proc();
        is_canceled = true;
    }
}
