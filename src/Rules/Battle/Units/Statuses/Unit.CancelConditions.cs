using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    readonly List<CancelByAttackCount> ability_effect_cancel_conditions = [];

    /// <summary>Lets enough hits end a status early, if its effect says so. A status that starts anew counts from 0.</summary>
    public void add_effect_cancel_condition(string buffId, ActiveAbilityEffect activeAbilityEffect, System.Action cancelProc)
    {
        remove_effect_condition(buffId);
        switch (activeAbilityEffect.cancel_condition_kind)
        {
            case EFFECT_CANCEL_CONDITION_KIND.none:
                break;
            case EFFECT_CANCEL_CONDITION_KIND.attack_count:
                var condition = new CancelByAttackCount();
                condition.initialize(buffId, activeAbilityEffect, cancelProc);
                ability_effect_cancel_conditions.Add(condition);
                break;
            default:
                battle.instance.log_error(
                    new InvalidOperationException("存在しないkindのアビリティキャンセルアクションを用意しようとしている")
                );
                break;
        }
    }

    /// <summary>No hits end the status early any more.</summary>
    public void remove_effect_condition(string buffId)
    {
        for (var i = ability_effect_cancel_conditions.Count - 1; i >= 0; i--)
        {
            if (ability_effect_cancel_conditions[i].getBuffId == buffId)
                ability_effect_cancel_conditions.RemoveAt(i);
        }
    }

    /// <summary>Counts the hits that the unit took towards the end of its statuses.</summary>
    public void after_attacked(int[] damages)
    {
        if (ability_effect_cancel_conditions.Count == 0)
            return;
        foreach (var condition in ability_effect_cancel_conditions)
            condition.count_value(damages);
        cleanup_conditions_list();
    }

    void cleanup_conditions_list() => ability_effect_cancel_conditions.RemoveAll(condition => condition.is_canceled);
}
