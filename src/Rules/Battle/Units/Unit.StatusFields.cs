namespace BattleServer;

/// <remarks>A status whose schedule is none is off. Times are battle time.</remarks>
public abstract partial class Unit
{
    // Stacked by ability code: the strongest three count. Damage and speed in percent, critical and double in per mille.
    public readonly StackedStatuses attack_damage_buff_timers = new();
    public readonly StackedStatuses attack_damage_debuff_timers = new();
    public readonly StackedStatuses defence_damage_buff_timers = new();
    public readonly StackedStatuses defence_damage_debuff_timers = new();
    public readonly StackedStatuses critical_buff_timers = new();
    public readonly StackedStatuses critical_debuff_timers = new();
    public readonly StackedStatuses _double_buff_timers = new();
    public readonly StackedStatuses _double_debuff_timers = new();
    public readonly StackedStatuses speed_buff_timers = new();
    public readonly StackedStatuses speed_debuff_timers = new();

    /// <summary>By ability code and element.</summary>
    public readonly StackedStatuses resist_buff_timers = new();
    public readonly StackedStatuses resist_debuff_timers = new();

    /// <summary>Percent that the resistance statuses add for each element.</summary>
    public readonly AttributeValues<int> resistance_bonuses = new();

    public readonly AttributeValues<BattleTimer.Schedule> offense_buff_timers = new();
    public readonly AttributeValues<BattleTimer.Schedule> offense_debuff_timers = new();
    public readonly AttributeValues<int> offense_buff_values = new();
    public readonly AttributeValues<int> offense_debuff_values = new();

    public BattleTimer.Schedule? anti_hot_timer;
    public bool anti_hot_flag;
    public int anti_hot_reduce_ratio;

    public BattleTimer.Schedule? anti_status_decline_timer;
    public BattleTimer.Schedule? attack_all_timer;

    public BattleTimer.Schedule? berserker_timer;
    public bool berserker_flg;

    public BattleTimer.Schedule? collapse_timer;
    public int hp_down_ratio;

    public BattleTimer.Schedule? counter_timer;
    public bool counter_flg;
    public ActiveAbility? counter_ability;

    public BattleTimer.Schedule? cover_timer;
    public bool cover_flg;
    public ActiveAbility? cover_ability;

    public BattleTimer.Schedule? echo_cast_timer;
    public BattleTimer.Schedule? engage_timer;

    public BattleTimer.Schedule? fast_recast_timer;
    public float fast_recast_ratio = 1;

    public BattleTimer.Schedule? fast_special_timer;
    public float fast_special_ratio = 1;

    /// <summary>Per mille by which the unit's own attacks miss.</summary>
    public BattleTimer.Schedule? fog_timer;
    public int physical_hit_down_ratio;

    public BattleTimer.Schedule? heal_all_timer;

    public BattleTimer.Schedule? hp_burst_buff_timer;
    public int hp_burst_delta;

    /// <summary>In the air and out of sight; the strike that ends it; the ability it strikes with.</summary>
    public bool jump;
    public bool jump_attack;
    public ActiveAbility? jump_active_ability;

    /// <summary>0 when off.</summary>
    public float _maximized_ratio;
    public bool _is_maximized_by_itself;

    /// <summary>Percent; the sum of both sides.</summary>
    public int mind_bonus;
    public BattleTimer.Schedule? mind_buff_timer;
    public int mind_buff_value;
    public BattleTimer.Schedule? mind_debuff_timer;
    public int mind_debuff_value;

    /// <summary>Oldest first.</summary>
    public readonly List<ActiveMineStructure> ActiveMines = [];

    public BattleTimer.Schedule? parry_timer;
    public ActiveAbilityEffect? ability_effect_for_parry;

    public BattleTimer.Schedule? physic_drain_timer;
    public bool physic_drain_flag;
    public float physic_drain_ratio;
    public int physic_drain_upper_limit;

    public BattleTimer.Schedule? protect_buff_timer;

    public BattleTimer.Schedule? rebirth_timer;
    public bool rebirth_flg;
    public ActiveAbilityEffect? rebirth_ability;

    public BattleTimer.Schedule? revive_timer;
    public ActiveAbilityEffect? revive_ability;
    public int revive_hp;

    public BattleTimer.Schedule? silence_timer;
    public BattleTimer.Schedule? stun_timer;

    // The ticks, and the schedule that ends them.
    public BattleTimer.Schedule? hot_timer;
    public BattleTimer.Schedule? hot_finish_timer;
    public BattleTimer.Schedule? mp_hot_timer;
    public BattleTimer.Schedule? mp_hot_finish_timer;
    public BattleTimer.Schedule? dot_timer;
    public BattleTimer.Schedule? dot_finish_timer;

    /// <summary>The latest notice of a running status for each ability code, as clients that join late are told.</summary>
    public readonly Dictionary<string, Document> buff_memories = [];

    /// <summary>A mine under this unit, with the damage worked out when it was laid.</summary>
    public sealed record ActiveMineStructure(BattleTimer.Schedule mine_timer, ActiveAbilityEffect ability_effect_for_mine, int damage);
}
