using static BattleServer.PassiveAbilityConst;

namespace BattleServer;

public abstract partial class PartyUnit
{
    /// <summary>A normal attack on whom the unit picks by itself; gives those it aimed at.</summary>
    IReadOnlyList<Unit> auto_attack() =>
        battle.is_pvp ? attack_to(find_target_to_individual_attack()?.battle_index ?? 0) : attack_to(side.auto_target_battle_index);

    /// <summary>A normal attack; gives those it aimed at. Without anyone to strike the turn is spent all the same.</summary>
    public IReadOnlyList<Unit> attack_to(int battle_index)
    {
        // The search can bring the next wave in, so it comes first.
        var target = find_opponent(battle_index);
        List<Unit> targets =
            attack_all ? alive_opponents
            : target != null ? [target]
            : [];
        if (targets.Count == 0)
        {
            action();
            return targets;
        }

        var struck = targets;
        if (battle.election.lot(physical_hit_down_ratio, 1000))
        {
            foreach (var unit in targets)
            {
                unit.clear_hp_mp_value();
                unit.set_effect_info(
                    new Effect
                    {
                        effect_name = default_battle_effect,
                        miss = true,
                        hp_type = VALUE_TYPE.damage,
                    }
                );
            }
        }
        else
        {
            struck = new List<Unit>(targets.Count + 1);
            foreach (var unit in targets)
                attack_proc(unit, cover: false, struck);
            change_auto_target(struck);
        }
        action();
        publish_attack(struck);
        return targets;
    }

    /// <summary>One hit, or such a share of it, with all that comes after it. Those it changes are added to the list.</summary>
    public void attack_proc(Unit target, bool cover, List<Unit> struck, float damage_ratio = 1)
    {
        var (hit, how, over_critical) = normal_attack(target, damage_ratio);
        reduce_recast(TARGET_ACTIONS.attack);
        var damages = strike(target, hit, how, over_critical, cover);
        target.after_attacked(damages);
        struck.Add(target);
        if (physic_drain_proc(Mathf.Sum(damages)) > 0)
            struck.Add(this);
    }

    /// <summary>Works a normal hit out, which earns its special points by that.</summary>
    public (HitDamage hit, DamageInfo how, bool over_critical) normal_attack(Unit target, float damage_ratio = 1)
    {
        var (critical, over_critical) = is_critical();
        var how = new DamageInfo(critical, battle.election.lot(double_ratio, 1000));
        var hit = calc_damage(attack_attr, target, how, over_critical, damage_ratio);
        battle.special_ability_manager.add_point(this, special_point_normal_attack);
        return (hit, how, over_critical);
    }

    /// <summary>Deals a hit, or the same twice; gives them as negative numbers.</summary>
    int[] strike(Unit target, in HitDamage hit, DamageInfo how, bool over_critical, bool cover = false)
    {
        int[] damages = how._double ? [-hit.damage, -hit.damage] : [-hit.damage];
        var effect = new Effect(hit)
        {
            effect_name = default_battle_effect,
            critical = how.critical,
            over_critical = over_critical,
            _double = how._double,
            counter = how.counter,
            cover = cover,
        };
        target.damageProc(damages, effect, this);
        return damages;
    }

    public override void try_counter_to(Unit attacker)
    {
        // Comrades don't strike back at each other.
        if (!counter() || dead || stunned || (this is PlayerUnit && attacker is PlayerUnit))
            return;
        counter_attack(attacker, by_passive: !counter_flg);
    }

    /// <summary>Strikes back, outside the turn. Comrades follow up only when the unit stood ready for it.</summary>
    void counter_attack(Unit target, bool by_passive)
    {
        var (critical, over_critical) = is_counter_critical();
        var how = new DamageInfo(critical, battle.election.lot(double_ratio, 1000), counter: true);
        var damages = strike(target, calc_damage(attribute_kind, target, how, over_critical), how, over_critical);
        physic_drain_proc(Mathf.Sum(damages));
        publish_attack([target], "反撃");
        if (!by_passive)
            cover_attack([target]);
    }

    /// <summary>The covering units of the party follow an attack up with a hit of their own on each of its targets.</summary>
    void cover_attack(IReadOnlyList<Unit> targets)
    {
        if (targets.Count == 0)
            return;
        foreach (var unit in side.units)
        {
            if (unit == this || unit.dead || !unit.cover_flg || unit.stunned || unit.jump || unit.party_index != party_index)
                continue;
            // An ability with several effects names its targets once for each.
            foreach (var target in targets.Distinct())
            {
                if (target.player_unit_flg == player_unit_flg || target.dead)
                    continue;
                var struck = new List<Unit>(2);
                unit.attack_proc(target, cover: true, struck);
                unit.publish_attack(struck);
            }
        }
    }

    void publish_attack(IReadOnlyList<Unit> struck, string name = "") =>
        battle.instance.publish_info(Action.generate(this, "attack", struck, name));

    /// <summary>Against waves: whoever aimed at one of the fallen aims at the next enemy.</summary>
    void change_auto_target(List<Unit> struck)
    {
        if (battle.is_pvp)
            return;
        foreach (var unit in struck)
        {
            if (unit.dead && unit is not PlayerUnit)
                battle.next_auto_target_change(unit.battle_index);
        }
    }

    /// <summary>The element of a normal attack.</summary>
    protected virtual int attack_attr => attribute_kind;

    protected virtual (bool critical, bool over_critical) is_counter_critical() => is_critical();

    /// <summary>Passives can let an action of the unit bring its abilities back sooner.</summary>
    protected virtual void reduce_recast(TARGET_ACTIONS action_kind) { }
}
