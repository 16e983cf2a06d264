/*
 * Goes through the effects of the active skills and reports those of a hurting kind whose
 * main_bonus_attrs is null or empty. A skill without effects gives no problem.
 */
using static BattleServer.ActiveAbilityConst;

namespace Orvane.VO.Checks;

/// <summary>What hurts has an element: without one the battle engine lets it do nothing, however strong its row says it is.</summary>
public sealed class DamageHasAnElement : IMasterCheck
{
    /// <summary>
    /// The index belongs to the skill, not to the effect: if the first skill's second and third
    /// effects lack an element, both are reported for row 1.
    /// </summary>
    public IEnumerable<MasterProblem> Run(MasterContent content) =>
        content.Store.active_ability_masters.SelectMany(
            static (skill, index) =>
                (skill.effects ?? [])
                    .Where(static effect => Hurts((ABILITY_KIND)effect.kind) && effect.main_bonus_attrs is not { Count: > 0 })
                    .Select(effect => new MasterProblem(
                        "active_ability_masters",
                        index + 1,
                        $"an effect of kind {effect.kind} hurts nobody without main_bonus_attrs"
                    ))
        );

    /// <summary>
    /// A kind left out here is not checked, so a new hurting kind has to be added.
    /// </summary>
    private static bool Hurts(ABILITY_KIND kind) =>
        kind
            is ABILITY_KIND.attack
                or ABILITY_KIND.drain
                or ABILITY_KIND.poison
                or ABILITY_KIND.jump
                or ABILITY_KIND.mine
                or ABILITY_KIND.critical_attack
                or ABILITY_KIND.threshold_poison
                or ABILITY_KIND.random_attack;
}
