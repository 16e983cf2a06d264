using Newtonsoft.Json.Linq;
using static BattleServer.PassiveAbilityConst;

namespace BattleServer;

/// <summary>One bonus of a passive ability, and when it counts.</summary>
public sealed class PassiveAbilityEffect
{
    static readonly RecordBinder<PassiveAbilityEffect> ATTRS = new()
    {
        { "target_actions", static effect => ref effect.target_actions },
        { "condition_kind", static effect => ref effect.condition_kind },
        { "condition_details", static effect => ref effect.condition_details },
        { "kind", static effect => ref effect.kind },
        { "ratio", static effect => ref effect.ratio },
        { "amount", static effect => ref effect.amount },
        { "passive_timer", static effect => ref effect.passive_timer },
    };

    public readonly PassiveAbility passive_ability;

    /// <summary>The actions it works for, by their numbers; 0 means any.</summary>
    public List<int> target_actions = [];
    public CONDITION_KIND condition_kind;
    public List<int> condition_details = [];
    public EFFECT_KINDS kind;
    public int ratio;
    public int amount;

    /// <summary>Seconds after which it begins to count, or, below 0, until which it counts; 0 for always.</summary>
    public int passive_timer;

    public PassiveAbilityEffect(PassiveAbility passive_ability, JObject param)
    {
        this.passive_ability = passive_ability;
        ATTRS.Bind(this, param);
    }

    /// <summary>The names of what it raises and of when it counts; none for numbers that mean nothing.</summary>
    public string? kind_key => Enum.GetName(kind);
    public string? condition_kind_key => Enum.GetName(condition_kind);

    public bool target_actions_none => target_actions.Contains((int)TARGET_ACTIONS.none);

    public bool on_passive_timer(long total_time)
    {
        var seconds = total_time / 1000;
        return passive_timer switch
        {
            > 0 => seconds > passive_timer,
            0 => true,
            _ => seconds < -(long)passive_timer,
        };
    }
}
