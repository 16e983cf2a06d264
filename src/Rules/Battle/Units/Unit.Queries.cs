using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    public bool alive => real_hp > 0;

    public bool dead => real_hp < 1;

    public bool stunned => stun_timer != null;

    public bool silenced => silence_timer != null;

    public bool protect => protect_buff_timer != null;

    public bool attack_all => attack_all_timer != null;

    public bool echo_casting => echo_cast_timer != null;

    public bool maximized => _maximized_ratio > 0;

    public bool is_not_maximized_by_itself => !_is_maximized_by_itself;

    /// <summary>On the ground, where others can aim at it.</summary>
    public bool visible => !jump;

    /// <summary>In the air, and striking from there right now.</summary>
    public bool can_jump_attack => jump && jump_attack;

    /// <summary>It draws the enemies' attacks.</summary>
    public bool engaged => engage_timer != null && alive && !jump;

    public bool inop => dead || waiting || stunned;

    public bool have_state_abnormal =>
        dot_timer != null || stun_timer != null || fog_timer != null || collapse_timer != null || silence_timer != null;

    public bool offense_up_buff => AttributeValues.Codes.Any(attr => offense_buff_values[attr] > 0);

    public bool offense_down_buff => AttributeValues.Codes.Any(attr => offense_debuff_values[attr] > 0);

    public bool resistance_up_buff => resist_buff_timers.Count > 0;

    public bool resistance_down_buff => resist_debuff_timers.Count > 0;

    /// <summary>Not in the battle, since its player waits outside.</summary>
    public virtual bool waiting => false;

    /// <summary>At most so many percent of the HP are left.</summary>
    public bool less_hp(int ratio) => max_hp * (float)ratio / 100 >= real_hp;

    public bool less_mp(int ratio) => max_mp * (float)ratio / 100 >= real_mp;

    public bool damaged_than(int damage) => max_hp - damage >= real_hp;

    /// <summary>The active abilities that deal damage.</summary>
    public IEnumerable<ActiveAbility> attack_active_abilities =>
        active_abilities.Where(ability => ability.effects.Any(effect => is_damage_kind(effect.kind)));
}
