namespace BattleServer;

/// <remarks>Moments that nothing is to be done in: what would change then is worked out where it is asked for, or never starts.</remarks>
public abstract partial class Unit
{
    public void add_fast_recast_timer() { }

    public void clear_fast_recast_timer() { }

    public void activate_switch_ability_mode() { }

    public void inactivate_switch_ability_mode() { }

    public void inactivate_mode_ability() { }

    public void change_mode_ability(ActiveAbility next_ability) { }

    public int offense_bonus(int attr) => 0;

    public void set_offense_bonus(int attr, int value) { }
}
