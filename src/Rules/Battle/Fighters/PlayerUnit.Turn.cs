/*
 * Fills in what PartyUnit leaves open for the human player's units: who their opponents are, which
 * factors go into their damage, and what casting costs. The shared casting code first asks
 * is_usable and has_special_points, then calls proc_abiltiy, and afterwards reduce_recast.
 */
using static BattleServer.PassiveAbilityConst;

namespace BattleServer;

public sealed partial class PlayerUnit
{
    /// <summary>
    /// A command already given, steering by hand or a player without AI each keep the unit from
    /// choosing an ability itself.
    /// </summary>
    protected override bool can_cast_auto_ability => battle_command == UNIT_BATTLE_CMD.auto && !manual && side.use_ai;

    protected override PlayerBase? opposing_side => battle.is_pvp ? battle.pvprival[0] : null;

    protected override IReadOnlyList<Unit> opponents => battle.enemy_units;

    protected override List<Unit> alive_opponents => battle.alive_enemy_units();

    protected override Unit? find_opponent(int battle_index) => battle.target_enemy(battle_index);

    public override HitDamage calc_damage(int attr, Unit target, DamageInfo how, bool over_critical = false, float damage_ratio = 1)
    {
        var factor = how.critical ? CRITICAL_FACTOR : 1;
        // Critical ratio beyond 1000 becomes extra damage: 1400 adds 0.1, so a critical hit counts
        // 1.6 instead of 1.5.
        if (over_critical)
            factor += (critical_ratio - 1000) / 4000f;
        var attack_bonus = passive_bonus(EFFECT_KINDS.attack_damage_buff, null, how, target);
        // Only a target that is a PlayerUnit brings its defence passives in here; for others the
        // bonus is 0.
        var defence_bonus = target is PlayerUnit ? target.passive_bonus(EFFECT_KINDS.defense_damage_buff, null, how, this) : 0;
        return normal_damage(attr, target, target.resistance(attr), factor, attack_bonus, defence_bonus, damage_ratio);
    }

    protected override void reduce_recast(TARGET_ACTIONS action_kind)
    {
        // The amounts are looked up by the action just done, then by the kind of each ability; a
        // kind without an entry loses 0 seconds.
        if (recast_amount_when_actions is not { } amounts || !amounts.TryGetValue(action_kind, out var seconds))
            return;
        reduce(active_abilities);
        reduce(special_abilities);

        void reduce(List<ActiveAbility> abilities)
        {
            foreach (var ability in abilities)
                ability.until_recast_msec -= seconds.GetValueOrDefault(ability_position_adjust_kind(ability)) * 1000;
        }
    }

    /// <summary>The strike that ends a jump is always due, though the recast of its ability is running by then.</summary>
    protected override bool is_usable(ActiveAbility ability, bool use_mp) => can_jump_attack || can_use_ability(ability);

    /// <summary>
    /// The strike that ends a jump passes without a check, because the points were paid when the
    /// jump began.
    /// </summary>
    protected override bool has_special_points(ActiveAbility ability) =>
        !ability.special || can_jump_attack || side.special_point >= ability.special_point_cost;

    protected override List<Unit> proc_abiltiy(ActiveAbility ability, bool use_mp)
    {
        // Costs are taken before the cast and the recast starts after it. An echo runs all of this
        // a second time, so it pays again; without use_mp only the MP is spared.
        if (use_mp)
            mp_modify(-ability.restricted_reduce_mp_ratio);
        reduce_hp(ability);
        consume_buff(ability);
        var targets = cast_ability(ability);
        ability.next_recast(false);
        return targets;
    }

    /// <summary>
    /// Negative when passives shorten the recast: 8 seconds instead of 10 gives -2.
    /// </summary>
    protected override int recast_difference(ActiveAbility ability) => ability.restricted_recast_sec - ability.recast_sec_wihout_passive;

    protected override void note_previous(ActiveAbility next, ActiveAbility previous) => next.prev_active_ability_code = previous.code;
}
