using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer;

public sealed partial class ActiveAbilityEffect
{
    // The kinds as plain numbers.
    public int kind_key => (int)kind;
    public int target_kind_key => (int)target_kind;

    public bool damage => is_damage_kind(kind);

    public bool coverable => COVERABLE_KIND_KEYS.Contains(kind);

    public bool mode_ability => MODE_ABILITY_KINDS.Contains(kind);

    public bool is_kind_resist => kind == ABILITY_KIND.resist;

    /// <summary>Enough hits can end its status early.</summary>
    public bool enable_cancel_condition => cancel_condition_kind != EFFECT_CANCEL_CONDITION_KIND.none;

    /// <summary>It deals damage by one of the attributes 1 to 3, which are no elements.</summary>
    public bool physical_attack => damage && (main_bonus_attr_key is >= 1 and <= 3 || sub_bonus_attr_key is >= 1 and <= 3);

    /// <summary>It strikes one enemy or all. What goes by parties or by chance counts as <see cref="target_player"/>.</summary>
    public bool target_enemy => target_kind is TARGET_TYPE.enemy_one or TARGET_TYPE.enemy_all;

    public bool target_player => !target_enemy;

    public bool target_single_player => target_kind is TARGET_TYPE.ally_one or TARGET_TYPE.ally_self or TARGET_TYPE.ally_dead;

    /// <summary>The first element of the main value; 0 when it has none.</summary>
    public int main_bonus_attr_key => main_bonus_attrs.Count > 0 ? main_bonus_attrs[0] : 0;

    public int sub_bonus_attr_key => sub_bonus_attrs.Count > 0 ? sub_bonus_attrs[0] : 0;

    public bool is_main_bonus_attrs(int attr) => main_bonus_attrs.Contains(attr);

    public bool is_sub_bonus_attrs(int attr) => sub_bonus_attrs.Contains(attr);

    public bool bonus_attrs(int attr) => is_main_bonus_attrs(attr) || is_sub_bonus_attrs(attr);

    /// <summary>The main value in per mille, for the kinds that change a chance.</summary>
    public int main_bonus_as_ratio => kind is ABILITY_KIND.critical or ABILITY_KIND._double ? main_bonus * 10 : 0;
}
