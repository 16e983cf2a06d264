using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <summary>What can end a status of a unit before its time is over.</summary>
public abstract class BaseActiveAbilityEffectCancelCondition
{
    System.Action? cancel_proc;

    protected ActiveAbilityEffect? active_ability_effect { get; private set; }

    /// <summary>Names the status on its unit.</summary>
    public string? getBuffId { get; private set; }

    public EFFECT_CANCEL_CONDITION_KIND cancelConditionKind => active_ability_effect?.cancel_condition_kind ?? default;

    public bool is_canceled { get; private set; }

    /// <summary>Watches over a status that has just begun.</summary>
    public virtual void initialize(string buffId, ActiveAbilityEffect activeAbilityEffect, System.Action cancelProc) =>
        (getBuffId, active_ability_effect, cancel_proc, is_canceled) = (buffId, activeAbilityEffect, cancelProc, false);

    /// <summary>Lets go of the status, which it ends no more.</summary>
    public virtual void finalize() => (getBuffId, active_ability_effect, cancel_proc, is_canceled) = (null, null, null, false);

    /// <summary>Ends the status at once.</summary>
    public void effect_cancel()
    {
        if (cancel_proc == null)
            return;
        cancel_proc();
        is_canceled = true;
    }
}
