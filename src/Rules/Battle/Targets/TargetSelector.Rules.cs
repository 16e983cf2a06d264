using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer;

/// <remarks>
/// One rule for each family of effects. "Excluded" are the units that have the status already; one on a whole group is worth it as long
/// as somebody lacks it.
/// </remarks>
public sealed partial class TargetSelector
{
    /// <summary>Percent of the HP or MP below which a unit is worth healing.</summary>
    const int HEAL_RATIO = 70;

    /// <summary>Percent of the MP that somebody of a group must have sunk to.</summary>
    const int GROUP_MP_RATIO = 50;

    /// <summary>Percent of the recast after which an ability is as good as ready.</summary>
    const int RECAST_RATIO = 80;

    static readonly Predicate<Unit> poisoned = static unit => unit.dot_timer != null;
    static readonly Predicate<Unit> abnormal = static unit => unit.have_state_abnormal;

    /// <summary>An attack may be there for the hate that it draws, or for the healing that comes along.</summary>
    bool select_for_strike() =>
        ability_effect is { hate: > 0 } ? select_for_hate_attack()
        : ability != null && ability.effects.Exists(static effect => effect.kind == ABILITY_KIND.heal) ? select_for_drain()
        : select_for_attack();

    bool select_for_attack()
    {
        if (battle.is_pvp && player_unit is PartyUnit unit && unit.find_target_to_individual_attack() is { } opponent)
            player_unit.target_battle_index = opponent.id;
        return true;
    }

    bool select_for_hate_attack() =>
        target_kind is TARGET_TYPE.enemy_one or TARGET_TYPE.enemy_all && (force || alive_enemy_units().Count > 0);

    bool select_for_drain() => force || player_unit.damaged_than(1);

    bool select_for_heal() =>
        target_kind switch
        {
            TARGET_TYPE.ally_one => set_target_real_hp_ratio_lowest(self_party(hp_ratio: force ? 100 : HEAL_RATIO)),
            TARGET_TYPE.ally_party => force || self_party(hp_ratio: HEAL_RATIO).Count > 0,
            TARGET_TYPE.ally_all => force || units_on_battle(hp_ratio: HEAL_RATIO).Count > 0,
            TARGET_TYPE.ally_self => (force || player_unit.less_hp(HEAL_RATIO)) && set_target(player_unit),
            _ => false,
        };

    /// <param name="force">Worth it at any time, whatever the selector itself is told.</param>
    public bool select_for_mp_heal(bool force) =>
        target_kind switch
        {
            TARGET_TYPE.ally_one => set_target_real_mp_ratio_lowest(self_party(mp_ratio: force ? 100 : HEAL_RATIO)),
            TARGET_TYPE.ally_party => force || self_party(mp_ratio: GROUP_MP_RATIO).Count > 0,
            TARGET_TYPE.ally_all => force || units_on_battle(mp_ratio: GROUP_MP_RATIO).Count > 0,
            TARGET_TYPE.ally_self => (force || player_unit.less_mp(HEAL_RATIO)) && set_target(player_unit),
            _ => false,
        };

    bool select_for_resurrection() => target_kind == TARGET_TYPE.ally_dead && set_target_hp_highest(units_on_battle(alive: false));

    bool has_sufferer(Predicate<Unit> suffers) =>
        (target_kind == TARGET_TYPE.ally_party ? self_party() : units_on_battle()).Exists(suffers);

    bool select_for_detoxify() => select_for_sufferer(poisoned);

    bool select_for_cure() => select_for_sufferer(abnormal);

    bool select_for_sufferer(Predicate<Unit> suffers) =>
        target_kind switch
        {
            TARGET_TYPE.ally_one => set_target_real_hp_ratio_lowest(force ? units_on_battle() : units_on_battle().FindAll(suffers)),
            TARGET_TYPE.ally_party => set_target_real_hp_ratio_lowest(self_party()),
            TARGET_TYPE.ally_all => set_target_real_hp_ratio_lowest(units_on_battle()),
            _ => false,
        };

    /// <summary>The enemies that don't hate this unit most of all.</summary>
    bool select_for_taunt() =>
        target_kind == TARGET_TYPE.enemy_all
        && set_target_hate_lowest(without(alive_enemy_units(), enemy => enemy.find_highest_hate_unit().unit?.id == player_unit.id));

    bool select_for_resistance_up() => is_for_allies && (force || !player_unit.resistance_up_buff) && set_target(player_unit);

    bool select_for_hp_burst() => (force || player_unit.hp_burst_buff_timer == null) && set_target(player_unit);

    bool select_for_skin()
    {
        Predicate<Unit> excluded = static unit => unit.skin_hp > 0;
        return target_kind == TARGET_TYPE.ally_one
            ? set_targets_defense_lowest(without(units_on_battle(), excluded))
            : select_for_group_or_self(excluded);
    }

    /// <summary>For what restores HP or MP bit by bit: so many units must have at most so many percent left.</summary>
    /// <param name="with_poisoned">Also worth it for those who lose HP meanwhile.</param>
    public bool select_for_hot(int hp_ratio, int mp_ratio, int unit_count, bool by_hp, bool with_poisoned = true)
    {
        var is_passed_over = !with_poisoned && poisoned(player_unit);
        var everybody = with_poisoned || force;
        switch (target_kind)
        {
            case TARGET_TYPE.ally_one:
                if (by_hp ? has_at_most(player_unit, hp_ratio, 100) : has_at_most(player_unit, 100, mp_ratio))
                    return !is_passed_over && set_target(player_unit);
                return hp_ratio > mp_ratio
                    ? set_target_real_mp_ratio_lowest(self_party(mp_ratio: force ? 100 : mp_ratio))
                    : set_target_real_hp_ratio_lowest(self_party(hp_ratio: force ? 100 : hp_ratio, with_poisoned: everybody));
            case TARGET_TYPE.ally_party:
                return force || self_party(hp_ratio, mp_ratio, everybody).Count >= unit_count;
            case TARGET_TYPE.ally_all:
                return force || units_on_battle(true, hp_ratio, mp_ratio, everybody).Count >= unit_count;
            case TARGET_TYPE.ally_self:
                // Here 0 asks nothing of that value.
                return (
                        force || (!is_passed_over && has_at_most(player_unit, hp_ratio < 1 ? 100 : hp_ratio, mp_ratio < 1 ? 100 : mp_ratio))
                    ) && set_target(player_unit);
            default:
                return false;
        }
    }

    /// <summary>For what raises a value when that is good for the target, and lowers it when it is not.</summary>
    bool select_for_change(bool good, Predicate<Unit> excluded) => good ? select_for_buff(excluded) : select_for_debuff(excluded);

    bool select_for_buff(Predicate<Unit> excluded)
    {
        if (target_kind != TARGET_TYPE.ally_one)
            return select_for_group_or_self(excluded);
        var units = without(units_on_battle(), excluded);
        return set_target_random(units.Count > 0 ? units : units_on_battle());
    }

    bool select_for_debuff(Predicate<Unit> excluded)
    {
        if (!is_for_opponents)
            return false;
        var units = without(alive_enemy_units(), excluded);
        if (check_change_status_buff)
            units.RemoveAll(static unit => unit.anti_status_decline_timer != null);
        return set_target_real_hp_ratio_lowest(units);
    }

    bool select_for_maximize(Predicate<Unit> excluded) =>
        target_kind switch
        {
            TARGET_TYPE.ally_one => without(units_on_battle(), excluded).Count > 0,
            TARGET_TYPE.ally_self => force || !excluded(player_unit),
            _ => select_for_group_or_self(excluded),
        };

    /// <summary>For those who have a strong attack at hand, or nearly so.</summary>
    bool select_by_recast(Predicate<Unit> excluded)
    {
        var ratio = force ? 0 : RECAST_RATIO;
        return target_kind switch
        {
            TARGET_TYPE.ally_one => set_target_has_ct_ratio(without(units_on_battle(), excluded), ratio),
            TARGET_TYPE.ally_party => force || without(self_party(), excluded).Exists(unit => has_attack_ready(unit, ratio)),
            TARGET_TYPE.ally_all => force || without(units_on_battle(), excluded).Exists(unit => has_attack_ready(unit, ratio)),
            TARGET_TYPE.ally_self => set_target_has_ct_ratio(without([player_unit], excluded), ratio),
            _ => false,
        };
    }

    bool select_for_fast_special(Predicate<Unit> excluded) =>
        player_unit is PartyUnit unit && unit.side.special_point < MAX_FC_POINT && select_for_buff(excluded);

    bool select_for_silence() => is_for_opponents && set_target_has_have_magic(without(alive_enemy_units(), static unit => unit.silenced));

    bool select_for_mine() => is_for_opponents && set_targets_weakest(alive_enemy_units());

    bool select_for_prevent_stance() =>
        set_target_hp_highest(alive_enemy_units().FindAll(static unit => unit is EnemyUnit { stance_timer: not null }));

    bool select_for_group_or_self(Predicate<Unit> excluded) =>
        target_kind switch
        {
            TARGET_TYPE.ally_party => force || without(self_party(), excluded).Count > 0,
            TARGET_TYPE.ally_all => force || without(units_on_battle(), excluded).Count > 0,
            TARGET_TYPE.ally_self => (force || !excluded(player_unit)) && set_target(player_unit),
            _ => false,
        };

    bool is_for_allies => target_kind is TARGET_TYPE.ally_one or TARGET_TYPE.ally_party or TARGET_TYPE.ally_all or TARGET_TYPE.ally_self;

    bool is_for_opponents => target_kind is TARGET_TYPE.enemy_one or TARGET_TYPE.enemy_all;

    /// <summary>A kind that a unit can be guarded against.</summary>
    bool check_change_status_buff =>
        ability_effect != null && (Unit.is_change_status_buff_key(ability_effect) || Unit.is_change_status_debuff_key(ability_effect));
}
