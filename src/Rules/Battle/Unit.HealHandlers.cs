namespace BattleServer;

public abstract partial class Unit
{
    internal void ability_regene(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_refresh(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_mp_heal(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_mp_damage(ActiveAbilityEffect effect, List<Unit> targets) => throw new NotImplementedException();

    internal void ability_mp_averaging(ActiveAbilityEffect effect, List<Unit> targets) => throw new NotImplementedException();

    /// <summary>The caster, whom the damage heals, joins the targets.</summary>
    internal void ability_drain(ActiveAbilityEffect effect, List<Unit> targets) => throw new NotImplementedException();

    internal void ability_physic_drain(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_hp_burst(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_rebirth(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_resurrection(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_skin(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_heal_all(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    /// <summary>Heals the attacker by a share of what one attack dealt, the sum of its hits; gives the healing.</summary>
    public int physic_drain_proc(int damage) => throw new NotImplementedException();

    /// <summary>Turns a deadly list of hits into one that leaves 1 HP, if the unit's guard allows.</summary>
    public int[] rebirth_modify(int[] damages) => throw new NotImplementedException();

    /// <summary>The unit will rise again with so many HP.</summary>
    public void add_revive_buff_timer(ActiveAbilityEffect ability_effect, int revive_hp) => throw new NotImplementedException();

    /// <summary>Raises a fallen unit that was promised a revival.</summary>
    public void revive_action() => throw new NotImplementedException();
}
