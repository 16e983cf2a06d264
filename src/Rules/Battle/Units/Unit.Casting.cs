using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>Lets the ability work on its targets; gives those it reached, in order, some more than once.</summary>
    public List<Unit> cast_ability(ActiveAbility ability, bool miss = false)
    {
        var missed = miss || battle.election.lot(physical_hit_down_ratio, 1000);
        SortAbillityType(ability);
        var reached = new List<Unit>();
        List<Unit>? follow_targets = null;
        var previous_kind = TARGET_TYPE.NONE;
        // Whoever falls on the way, to a counter attack, ends it there. A fighter who lies there before may still raise himself.
        for (var i = 0; i < ability.effects.Count && (alive || (i == 0 && !gone)); i++)
        {
            var effect = ability.effects[i];
            if (!aims_at_named(effect))
                new TargetSelector(battle, this, effect, ability).select();
            var same_kind = effect.target_kind == previous_kind;
            var targets = cast_ability_effect(effect, missed, same_kind ? follow_targets : null);
            if (i + 1 < ability.effects.Count && (follow_targets == null || same_kind))
            {
                previous_kind = effect.target_kind;
                // A drain reports its caster among the targets, who is none for what follows.
                follow_targets = alive_of(targets, besides: effect.kind == ABILITY_KIND.drain ? this : null);
            }
            if (targets.Count == 0)
                continue;
            reached.AddRange(targets);
            if (targets.TrueForAll(static unit => unit.dead))
                break;
        }
        return reached;
    }

    static List<Unit> alive_of(List<Unit> units, Unit? besides)
    {
        var alive = new List<Unit>(units.Count);
        foreach (var unit in units)
        {
            if (unit.alive && unit != besides)
                alive.Add(unit);
        }
        return alive;
    }

    public bool ability_has_targets(ActiveAbility ability) => ability.effects.Exists(effect => targets_for(effect).Count > 0);

    /// <summary>Whoever gave the order has named whom the effect is for, and it can still reach him.</summary>
    protected virtual bool aims_at_named(ActiveAbilityEffect effect) => false;

    /// <summary>The plain heal that several kinds share; gives its amount.</summary>
    public int _ability_heal(ActiveAbilityEffect ability_effect, Unit target)
    {
        if (target.gone)
            return 0;
        var heal = heal_calc(ability_effect);
        target.clear_hp_mp_value();
        target.hp_modify([heal], this);
        target.set_effect_info_by(ability_effect, new Effect { hp_type = VALUE_TYPE.heal });
        return heal;
    }

    /// <summary>A monster that has fallen is off the field. HP would leave it there, out of reach.</summary>
    bool gone => this is EnemyUnit { dead: true };

    /// <summary>Revivals come first, so that they hold already when the rest of the ability strikes. The ability keeps the order.</summary>
    static void SortAbillityType(ActiveAbility ability)
    {
        var effects = ability.effects;
        var revivals = 0;
        for (var i = 0; i < effects.Count; i++)
        {
            var effect = effects[i];
            if (effect.kind != ABILITY_KIND.revive)
                continue;
            if (i != revivals)
            {
                effects.RemoveAt(i);
                effects.Insert(revivals, effect);
            }
            revivals++;
        }
    }

    List<Unit> cast_ability_effect(ActiveAbilityEffect effect, bool miss, List<Unit>? follow_targets)
    {
        List<Unit> targets = follow_targets != null ? [.. follow_targets] : targets_for(effect);
        if (targets.Count == 0 || effect.kind == 0)
            return targets;
        if (miss)
            return miss_ability_effect(effect, targets);
        if (AbilityHandlers.for_all.TryGetValue(effect.kind, out var on_all))
            on_all(this, effect, targets);
        else if (AbilityHandlers.for_one.TryGetValue(effect.kind, out var on_one))
        {
            foreach (var target in targets)
            {
                if (!is_anti_status_decline(effect, target))
                    on_one(this, effect, target);
            }
        }
        return targets;
    }

    /// <summary>Whom the effect strikes. Some statuses of the caster widen it from one unit to a group.</summary>
    List<Unit> targets_for(ActiveAbilityEffect effect)
    {
        var target_kind = effect.target_kind switch
        {
            TARGET_TYPE.ally_one when heal_all_timer != null && can_heal_all(effect.kind) => TARGET_TYPE.ally_party,
            TARGET_TYPE.enemy_one when attack_all && effect.damage => TARGET_TYPE.enemy_all,
            var kind => kind,
        };
        return TargetSelector.targets_for(this, target_kind, effect);
    }

    static bool can_heal_all(ABILITY_KIND kind) =>
        kind
            is ABILITY_KIND.heal
                or ABILITY_KIND.regene
                or ABILITY_KIND.detoxify
                or ABILITY_KIND.cure
                or ABILITY_KIND.sometimes_party_heal
                or ABILITY_KIND.condition_recovery;

    /// <summary>Shows the miss on the targets of an attack. Everything else just fails to happen.</summary>
    List<Unit> miss_ability_effect(ActiveAbilityEffect effect, List<Unit> targets)
    {
        if (!effect.damage)
            return [];
        if (effect.kind == ABILITY_KIND.random_attack)
            targets = draw_opponents(effect.active_ability.attack_count);
        foreach (var target in targets.Distinct())
        {
            target.clear_hp_mp_value();
            target.set_effect_info_by(effect, new Effect { miss = true, hp_type = VALUE_TYPE.damage });
        }
        return targets;
    }

    /// <summary>The target is protected from effects that lower it, and this is one.</summary>
    static bool is_anti_status_decline(ActiveAbilityEffect effect, Unit target) =>
        target.anti_status_decline_timer != null
        && ((effect.main_bonus < 0 && is_change_status_buff_key(effect)) || (effect.main_bonus > 0 && is_change_status_debuff_key(effect)));

    public static bool is_change_status_buff_key(ActiveAbilityEffect effect) => CHANGE_STATUS_BUFF_KINDS.Contains(effect.kind);

    public static bool is_change_status_debuff_key(ActiveAbilityEffect effect) => CHANGE_STATUS_DEBUFF_KINDS.Contains(effect.kind);

    List<Unit> draw_opponents(int count)
    {
        var opponents =
            this is PlayerUnit
                ? battle.alive_enemy_units()
                : battle.find_player_units_on_battle.FindAll(unit => unit.alive && unit.visible);
        var drawn = new List<Unit>(count);
        for (var i = 0; i < count && opponents.Count > 0; i++)
            drawn.Add(opponents[battle.random.Range(0, opponents.Count)]);
        return drawn;
    }
}
