/*
 * Declares the handlers for effects that ail a target, guard it or relieve it. Each takes the
 * effect and a single target and returns nothing, so a caller with several targets has to call
 * once for each. As the bodies stand, a call ends in NotImplementedException and changes neither
 * unit.
 */
namespace BattleServer;

public abstract partial class Unit
{
    internal void ability_poison(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    /// <summary>
    /// select() tests for this kind with the same poisoned predicate as for plain poison, but the
    /// two have separate handlers.
    /// </summary>
    internal void ability_threshold_poison(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_stun(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_threshold_stun(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_silence(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_threshold_silence(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_fog(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_collapse(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_anti_regene(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_protect(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_anti_status_decline(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_condition_recovery(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    /// <summary>
    /// The target needn't have an ailment: when has_sufferer(abnormal) finds nobody, select()
    /// chooses as for a heal.
    /// </summary>
    internal void ability_cure(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    /// <summary>
    /// As with cure, select() falls back to the choice for a heal when nobody is poisoned.
    /// </summary>
    internal void ability_detoxify(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_dispel(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    /// <summary>Works the maximum HP out anew after a change; the HP keep their share of it.</summary>
    public void set_hp_value() => throw new NotImplementedException();
}
