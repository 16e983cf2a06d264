using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer;

/// <summary>One thing that an ability does, and to whom. What the numbers mean depends on the kind.</summary>
public sealed partial class ActiveAbilityEffect
{
    static readonly RecordBinder<ActiveAbilityEffect> attrs = new()
    {
        { "kind", static effect => ref effect.kind },
        { "target_kind", static effect => ref effect.target_kind },
        { "main_bonus_attrs", static effect => ref effect.main_bonus_attrs },
        { "main_bonus", static effect => ref effect.main_bonus },
        { "sub_bonus_attrs", static effect => ref effect.sub_bonus_attrs },
        { "sub_bonus", static effect => ref effect.sub_bonus },
        { "damage_ratio", static effect => ref effect.damage_ratio },
        { "drain_ratio", static effect => ref effect.drain_ratio },
        { "revision_attr", static effect => ref effect.revision_attr },
        { "revision_ratio", static effect => ref effect.revision_ratio },
        { "conditional_damage_kind", static effect => ref effect.conditional_damage_kind },
        { "conditional_damage_ratio", static effect => ref effect.conditional_damage_ratio },
        { "activation_ratio", static effect => ref effect.activation_ratio },
        { "revenge_hp_ratio", static effect => ref effect.revenge_hp_ratio },
        { "revenge_damage_ratio", static effect => ref effect.revenge_damage_ratio },
        { "cancel_condition_kind", static effect => ref effect.cancel_condition_kind },
        { "required_damage_lower_limit_to_cancel", static effect => ref effect.required_damage_lower_limit_to_cancel },
        { "required_attack_count_to_cancel", static effect => ref effect.required_attack_count_to_cancel },
    };

    public readonly ActiveAbility active_ability;

    public ABILITY_KIND kind;
    public TARGET_TYPE target_kind;
    public List<int> main_bonus_attrs = [];
    public int main_bonus;
    public List<int> sub_bonus_attrs = [];
    public int sub_bonus;
    public float damage_ratio;
    public float drain_ratio;

    /// <summary>The stat of the unit that adds to the effect, and how much of it.</summary>
    public BONUS_STATUS revision_attr;
    public float revision_ratio;
    public CONDITIONAL_DAMAGE_KINDS conditional_damage_kind;
    public float conditional_damage_ratio;

    /// <summary>Per mille.</summary>
    public int activation_ratio;

    /// <summary>Records carry none, so it stays 0.</summary>
    public int hate;
    public int revenge_hp_ratio;
    public int revenge_damage_ratio;

    /// <summary>What ends the status early: hits of at least this damage, up to a number of them.</summary>
    public EFFECT_CANCEL_CONDITION_KIND cancel_condition_kind;
    public int required_damage_lower_limit_to_cancel;
    public int required_attack_count_to_cancel;

    public ActiveAbilityEffect(ActiveAbility active_ability, JObject param)
    {
        this.active_ability = active_ability;
        attrs.Bind(this, param);
    }
}
