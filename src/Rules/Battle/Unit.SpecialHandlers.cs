namespace BattleServer;

public abstract partial class Unit
{
    internal void ability_attack(ActiveAbilityEffect effect, List<Unit> targets) => _ability_attack(effect, targets, force_critical: false);

    internal void ability_attack_all(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_counter(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_cover(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_parry(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_engage(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_taunt(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_echo_cast(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_fast_special(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_jump(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_maximize(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_prevent_stance(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    /// <summary>The attack that all damaging kinds share; gives the hits on each target.</summary>
    public List<int[]> _ability_attack(ActiveAbilityEffect effect, IReadOnlyList<Unit> targets, bool force_critical) =>
        throw new NotImplementedException();

    /// <summary>Lays a mine under the target.</summary>
    public void add_mine_timer(ActiveAbilityEffect ability_effect, Unit target) => throw new NotImplementedException();

    /// <summary>The mines under this unit go off, once for each of so many hits.</summary>
    public List<MineEffect>? mine_damages(int count, ActiveAbilityEffect? ability_effect, Unit? from_unit, bool poison) =>
        throw new NotImplementedException();

    /// <summary>Makes the unit's abilities ready almost at once.</summary>
    public void immediate_recast() => throw new NotImplementedException();

    /// <summary>Draws whether the unit fends a hit off.</summary>
    public bool parried() => throw new NotImplementedException();

    /// <summary>Ends a jump that can't go on: the unit has fallen, waits or is stunned.</summary>
    public void check_jump() => throw new NotImplementedException();

    /// <summary>A unit in the air lands and strikes; its turn is spent then.</summary>
    public bool jump_action() => throw new NotImplementedException();

    public void stop_invisible_buff() => throw new NotImplementedException();
}
