using static BattleServer.PassiveAbilityConst;

namespace BattleServer;

/// <remarks>A rival's abilities cost what passives make of them, without a bound, and use up no buffs; its special skills need no points.</remarks>
public sealed partial class EnemyPlayerUnit
{
    protected override bool can_cast_auto_ability => true;

    protected override PlayerBase? opposing_side => battle.players[0];

    protected override IReadOnlyList<Unit> opponents => battle.player_units;

    protected override List<Unit> alive_opponents => battle.alive_player_units;

    protected override Unit? find_opponent(int battle_index) => battle.target_player(battle_index);

    /// <summary>The element of the weapon, written as "attr11"; the unit's own where that can't be read.</summary>
    protected override int attack_attr
    {
        get
        {
            var number = weapon_attr.AsSpan(weapon_attr.StartsWith("attr", StringComparison.Ordinal) ? 4 : 0);
            return int.TryParse(number, out var attr) ? attr : attribute_kind;
        }
    }

    protected override (bool critical, bool over_critical) is_counter_critical() => (battle.election.lot(critical_ratio, 1000), false);

    public override HitDamage calc_damage(int attr, Unit target, DamageInfo how, bool over_critical = false, float damage_ratio = 1)
    {
        var defence_bonus = target.passive_ability != null ? target.passive_bonus(EFFECT_KINDS.defense_damage_buff, null, how, this) : 0;
        var hit = normal_damage(
            attr,
            target,
            target.resistance(attribute_kind),
            how.critical ? CRITICAL_FACTOR : 1,
            attack_bonus: 0,
            defence_bonus,
            damage_ratio
        );
        // Clients are not told a rival's critical factor.
        return hit with { over_critical_ratio = 1 };
    }

    protected override bool is_usable(ActiveAbility ability, bool use_mp)
    {
        if (!ability.can_cast && !jump)
            return false;
        var cost = ability.reduce_hp_ratio;
        if ((!use_mp || real_mp >= ability.mp) && (cost < 1 || real_hp >= (long)max_hp * cost / 100))
            return true;
        use_active_ability = null;
        return false;
    }

    protected override List<Unit> proc_abiltiy(ActiveAbility ability, bool use_mp)
    {
        if (use_mp)
            mp_modify(-ability.mp);
        var targets = cast_ability(ability);
        reduce_hp(ability);
        ability.next_recast(false);
        return targets;
    }
}
