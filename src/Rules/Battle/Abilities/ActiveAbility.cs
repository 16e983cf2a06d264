using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <summary>One skill of a unit: its record, its costs, its recast, and the abilities that it can turn into.</summary>
public sealed partial class ActiveAbility
{
    public readonly Unit unit;

    /// <summary>The place in the unit's list, from 0.</summary>
    public readonly int position;

    public string code = "";
    public string name = "";
    public string kind_name = "";

    /// <summary>The name of the effect that clients show.</summary>
    public string effect = "";
    public bool magic_flg;

    /// <summary>A silenced unit can't use it.</summary>
    public bool silence_flg;

    /// <summary>Paid with special points.</summary>
    public bool special;
    public int attack_count;
    public int hate;
    public CHARGE_TYPE charge_type;

    /// <summary>Seconds that the statuses of this ability last, and between their ticks.</summary>
    public int duration_sec;
    public int dot_per_sec;

    /// <summary>Bounds of what the ability deals or heals; 0 for none.</summary>
    public int value_lower_limiter;
    public int value_upper_limiter;

    /// <summary>Per cent that it strikes harder as the second or third special skill of a chain, and how many seconds others may join it.</summary>
    public int chain_bonus1;
    public int chain_bonus2;
    public int chain_duration_sec;

    /// <summary>Multiplies the damage of this use: 1, or more when it follows others in a chain of special skills.</summary>
    public float chain_ratio = 1;

    // What the passives have made of the costs. The bounded values below are those to be paid.
    public int mp;
    public int reduce_hp_ratio;
    public int reduce_special_point;
    public int recast_sec;

    // The same as the record has them.
    public readonly int reduce_mp_ratio_wihout_passive;
    public readonly int reduce_hp_ratio_wihout_passive;
    public readonly int reduce_sp_ratio_wihout_passive;
    public readonly int recast_sec_wihout_passive;
    public readonly int duration_sec_wihout_passive;

    /// <summary>Special points that its use earns.</summary>
    public int special_point;
    public int additional_special_point;

    /// <summary>An enemy first holds a stance of this name; so much damage breaks it.</summary>
    public string stance_name = "";
    public int break_hp;

    public List<string> switch_target_codes = [];
    public string switch_destination_code = "";
    public string special_ability_code = "";
    public string break_ability_code = "";
    public ActiveAbility? active_ability_for_switch;
    public ActiveAbility? active_ability_for_special;
    public ActiveAbility? active_ability_for_break;

    /// <summary>Whose place the switch form has taken.</summary>
    public ActiveAbility? switched_active_ability;

    /// <summary>What this special form stands in for.</summary>
    public ActiveAbility? switched_special_ability;

    /// <summary>The ability that takes this one's place after so many uses; 0 for never.</summary>
    public string next_active_ability_code = "";
    public int next_change_count;
    public string prev_active_ability_code = "";

    /// <summary>The statuses that the unit must hold, and uses up.</summary>
    public List<string> required_buff_codes = [];
    public int required_buff_amount;
    public bool required_buff_is_total;

    /// <summary>In the order in which they are cast; never empty.</summary>
    public readonly List<ActiveAbilityEffect> effects = [];

    /// <summary>The first effect of the record, whatever is cast first.</summary>
    public readonly ActiveAbilityEffect main_effect;

    /// <summary>Milliseconds until the ability is ready; it is when they are 0 or less.</summary>
    public int until_recast_msec;

    /// <summary>The recast runs.</summary>
    public bool in_charging = true;

    /// <summary>The next use is followed by no wait.</summary>
    public bool fast_recast;
}
