/*
 * Ties each kind of ability effect to the Unit method that carries it out. Kinds whose method
 * works on the targets together stand in for_all, those whose method takes a single target in
 * for_one, and no kind stands in both. Whoever casts an effect looks its kind up and passes the
 * caster, the effect, and the target or the list. The lambdas capture nothing, so the same two
 * tables serve all units and battles. A new ABILITY_KIND needs an entry in one of them, or it
 * joins those that do nothing: fast_recast, stack_buff and switch_ability_mode.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <summary>
/// What carries out each kind of ability effect, on the caster. A kind that is in neither table does nothing.
/// </summary>
static class AbilityHandlers
{
    /// <summary>
    /// Returns nothing and is not given the list of targets, so a handler of this shape can't tell
    /// its caller whom it reached: what it does shows only in the units that it changes. An effect
    /// on three targets takes three calls. Whatever has to happen once for the whole effect, or has
    /// to compare the targets, needs the shape of ForAll instead.
    /// </summary>
    public delegate void ForOne(Unit caster, ActiveAbilityEffect effect, Unit target);

    /// <summary>May change the list: it ends as those whom the effect has reached.</summary>
    public delegate void ForAll(Unit caster, ActiveAbilityEffect effect, List<Unit> targets);

    /// <summary>
    /// Since a handler may alter the list, pass one made for this effect: a list that others hold
    /// would change for them too. Being here is not the same as dealing damage. Of
    /// DAMAGE_KIND_KEYS, attack, drain, critical_attack and random_attack are here but jump is in
    /// for_one, while sometimes_party_heal, mp_averaging and mp_damage are here and are no damage
    /// kinds. So is_damage_kind can't tell which table to ask.
    /// </summary>
    public static readonly Dictionary<ABILITY_KIND, ForAll> for_all = new()
    {
        [ABILITY_KIND.attack] = (caster, effect, targets) => caster.ability_attack(effect, targets),
        [ABILITY_KIND.critical_attack] = (caster, effect, targets) => caster.ability_critical_attack(effect, targets),
        [ABILITY_KIND.random_attack] = (caster, effect, targets) => caster.ability_random_attack(effect, targets),
        [ABILITY_KIND.drain] = (caster, effect, targets) => caster.ability_drain(effect, targets),
        [ABILITY_KIND.sometimes_party_heal] = (caster, effect, targets) => caster.ability_sometimes_party_heal(effect, targets),
        [ABILITY_KIND.mp_averaging] = (caster, effect, targets) => caster.ability_mp_averaging(effect, targets),
        [ABILITY_KIND.mp_damage] = (caster, effect, targets) => caster.ability_mp_damage(effect, targets),
    };

    /// <summary>
    /// A kind's place follows the signature of its method, not its name: attack_all takes one
    /// target. heal and all_ally_heal share _ability_heal, so a change there touches both, and only
    /// the effect passed in can tell them apart. The entries are set through the indexer: a kind
    /// listed twice raises no error, and the later line wins. The field is readonly but its entries
    /// are not, so a write at run time would change that kind for all battles in the process.
    /// </summary>
    public static readonly Dictionary<ABILITY_KIND, ForOne> for_one = new()
    {
        [ABILITY_KIND.resist] = (caster, effect, target) => caster.ability_resist(effect, target),
        [ABILITY_KIND.heal] = (caster, effect, target) => caster._ability_heal(effect, target),
        [ABILITY_KIND.all_ally_heal] = (caster, effect, target) => caster._ability_heal(effect, target),
        [ABILITY_KIND.regene] = (caster, effect, target) => caster.ability_regene(effect, target),
        [ABILITY_KIND.speed] = (caster, effect, target) => caster.ability_speed(effect, target),
        [ABILITY_KIND.counter] = (caster, effect, target) => caster.ability_counter(effect, target),
        [ABILITY_KIND.offense] = (caster, effect, target) => caster.ability_offense(effect, target),
        [ABILITY_KIND.revive] = (caster, effect, target) => caster.ability_revive(effect, target),
        [ABILITY_KIND.resurrection] = (caster, effect, target) => caster.ability_resurrection(effect, target),
        [ABILITY_KIND.poison] = (caster, effect, target) => caster.ability_poison(effect, target),
        [ABILITY_KIND.detoxify] = (caster, effect, target) => caster.ability_detoxify(effect, target),
        [ABILITY_KIND.stun] = (caster, effect, target) => caster.ability_stun(effect, target),
        [ABILITY_KIND.fog] = (caster, effect, target) => caster.ability_fog(effect, target),
        [ABILITY_KIND.berserker] = (caster, effect, target) => caster.ability_berserker(effect, target),
        [ABILITY_KIND.silence] = (caster, effect, target) => caster.ability_silence(effect, target),
        [ABILITY_KIND.taunt] = (caster, effect, target) => caster.ability_taunt(effect, target),
        [ABILITY_KIND.skin] = (caster, effect, target) => caster.ability_skin(effect, target),
        [ABILITY_KIND.refresh] = (caster, effect, target) => caster.ability_refresh(effect, target),
        [ABILITY_KIND.mp_heal] = (caster, effect, target) => caster.ability_mp_heal(effect, target),
        [ABILITY_KIND.anti_regene] = (caster, effect, target) => caster.ability_anti_regene(effect, target),
        [ABILITY_KIND.physic_drain] = (caster, effect, target) => caster.ability_physic_drain(effect, target),
        [ABILITY_KIND.protect] = (caster, effect, target) => caster.ability_protect(effect, target),
        [ABILITY_KIND.critical] = (caster, effect, target) => caster.ability_critical(effect, target),
        [ABILITY_KIND.hp_burst] = (caster, effect, target) => caster.ability_hp_burst(effect, target),
        [ABILITY_KIND.rebirth] = (caster, effect, target) => caster.ability_rebirth(effect, target),
        [ABILITY_KIND.cover] = (caster, effect, target) => caster.ability_cover(effect, target),
        [ABILITY_KIND.engage] = (caster, effect, target) => caster.ability_engage(effect, target),
        [ABILITY_KIND.jump] = (caster, effect, target) => caster.ability_jump(effect, target),
        [ABILITY_KIND.parry] = (caster, effect, target) => caster.ability_parry(effect, target),
        [ABILITY_KIND.maximize] = (caster, effect, target) => caster.ability_maximize(effect, target),
        [ABILITY_KIND.echo_cast] = (caster, effect, target) => caster.ability_echo_cast(effect, target),
        [ABILITY_KIND.heal_all] = (caster, effect, target) => caster.ability_heal_all(effect, target),
        [ABILITY_KIND.mind] = (caster, effect, target) => caster.ability_mind(effect, target),
        [ABILITY_KIND.prevent_stance] = (caster, effect, target) => caster.ability_prevent_stance(effect, target),
        [ABILITY_KIND.fast_special] = (caster, effect, target) => caster.ability_fast_special(effect, target),
        [ABILITY_KIND.dispel] = (caster, effect, target) => caster.ability_dispel(effect, target),
        [ABILITY_KIND._double] = (caster, effect, target) => caster.ability__double(effect, target),
        [ABILITY_KIND.attack_all] = (caster, effect, target) => caster.ability_attack_all(effect, target),
        [ABILITY_KIND.collapse] = (caster, effect, target) => caster.ability_collapse(effect, target),
        [ABILITY_KIND.cure] = (caster, effect, target) => caster.ability_cure(effect, target),
        [ABILITY_KIND.condition_recovery] = (caster, effect, target) => caster.ability_condition_recovery(effect, target),
        [ABILITY_KIND.anti_resist] = (caster, effect, target) => caster.ability_anti_resist(effect, target),
        [ABILITY_KIND.anti_status_decline] = (caster, effect, target) => caster.ability_anti_status_decline(effect, target),
        [ABILITY_KIND.attack_damage] = (caster, effect, target) => caster.ability_attack_damage(effect, target),
        [ABILITY_KIND.defence_damage] = (caster, effect, target) => caster.ability_defence_damage(effect, target),
        [ABILITY_KIND.mine] = (caster, effect, target) => caster.ability_mine(effect, target),
        [ABILITY_KIND.immediate_recast] = (caster, effect, target) => caster.ability_immediate_recast(effect, target),
        [ABILITY_KIND.threshold_poison] = (caster, effect, target) => caster.ability_threshold_poison(effect, target),
        [ABILITY_KIND.threshold_stun] = (caster, effect, target) => caster.ability_threshold_stun(effect, target),
        [ABILITY_KIND.threshold_silence] = (caster, effect, target) => caster.ability_threshold_silence(effect, target),
    };
}
