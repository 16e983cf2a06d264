using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <summary>Ends a status early, once its unit has taken enough hits above a limit.</summary>
public sealed class CancelByAttackCount(string buff_id, ActiveAbilityEffect effect, System.Action cancel_proc)
{
    ActiveAbilityEffect? active_ability_effect = effect;
    System.Action? cancel_proc = cancel_proc;
    int current_attack_count;

    /// <summary>Names the status on its unit.</summary>
    public string? buff_id { get; private set; } = buff_id;

    public EFFECT_CANCEL_CONDITION_KIND cancelConditionKind => active_ability_effect?.cancel_condition_kind ?? default;

    public bool is_canceled { get; private set; }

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

    /// <summary>Ends the status at once.</summary>
    public void effect_cancel()
    {
        if (cancel_proc == null)
            return;
        cancel_proc();
        is_canceled = true;
    }

    /// <summary>Lets go of the status, which no hit ends any more.</summary>
    public void finalize()
    {
        buff_id = null;
        active_ability_effect = null;
        cancel_proc = null;
        current_attack_count = 0;
        is_canceled = false;
    }
}
