/*
 * Declares the handlers for effects that change a target's stats, one target to a call and without
 * a result. As the bodies stand, each throws NotImplementedException.
 */
namespace BattleServer;

/// <remarks>Each handler runs on the caster.</remarks>
public abstract partial class Unit
{
    internal void ability_attack_damage(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_defence_damage(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_critical(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability__double(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_speed(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    /// <summary>
    /// The sign runs against intuition: select() treats a main_bonus of -20 as raising resistance,
    /// and 20 or 0 as a debuff, to be tested by resistance_down_buff.
    /// </summary>
    internal void ability_resist(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_anti_resist(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_offense(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_mind(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();

    internal void ability_berserker(ActiveAbilityEffect effect, Unit target) => throw new NotImplementedException();
}
