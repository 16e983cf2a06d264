namespace BattleServer;

/// <remarks>Whoever waits off the field gains nothing there, and no tribe is struck harder than others: nothing is to be done here.</remarks>
public abstract partial class PartyUnit
{
    public void add_on_wait_mp_hot_timer(int value, float per_sec) { }

    public void clear_on_wait_mp_hot_timer() { }

    public void tribe_attack(ActiveAbility ability, List<Unit> targets) { }
}
