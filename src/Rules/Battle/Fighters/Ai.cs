using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer;

/// <summary>Plays one unit: which ability it uses at its turn, and on whom.</summary>
public sealed class Ai
{
    static readonly ABILITY_KIND[] ATTACK_KINDS = [ABILITY_KIND.critical_attack, ABILITY_KIND.random_attack, ABILITY_KIND.attack];

    readonly PartyUnit unit;
    readonly Battle battle;
    readonly List<ActiveAbility> abilities = [];

    /// <summary>The plain attack abilities among them: critical, random, then the others.</summary>
    readonly List<ActiveAbility> attack = [];

    public Ai(PartyUnit unit)
    {
        this.unit = unit;
        battle = unit.battle;
        reload_active_abilities();
    }

    /// <summary>What was chosen last; none for a plain attack.</summary>
    public ActiveAbility? use_ability { get; private set; }

    /// <summary>The ability to use now; none for a plain attack. The unit's target is set either way.</summary>
    public ActiveAbility? select_ability()
    {
        set_auto_target();
        use_ability = null;
        return can_finish_wave() ? null : apply();
    }

    /// <summary>To be called after one of the unit's abilities has changed into another.</summary>
    public void reload_active_abilities()
    {
        abilities.Clear();
        abilities.AddRange(unit.active_abilities);
        foreach (var ability in unit.active_abilities)
        {
            if (ability.active_ability_for_switch != null)
                abilities.Add(ability.active_ability_for_switch);
        }
        attack.Clear();
        attack.AddRange(pick_ability_kind(ATTACK_KINDS));
    }

    /// <summary>The abilities whose first effect is of one of these kinds, in the order of the kinds.</summary>
    public IEnumerable<ActiveAbility> pick_ability_kind(IEnumerable<ABILITY_KIND> kinds) =>
        kinds.SelectMany(kind => abilities.Where(ability => ability.main_effect.kind == kind));

    /// <summary>The same without a look at the finishing blow.</summary>
    public ActiveAbility? apply()
    {
        select();
        return use_ability;
    }

    /// <summary>Chooses the first ability that can be used and is worth it; else the strongest attack, unless a plain one kills.</summary>
    public bool select()
    {
        foreach (var ability in abilities)
        {
            if (select([ability], AI_SELECT_TYPE.recast_sec_max))
                return true;
        }
        if (select_auto_attack() && battle.alive_enemy_units().Count > 1)
            return false;
        return availables(attack, [TARGET_TYPE.enemy_one], AI_SELECT_TYPE.recast_sec_max) != null;
    }

    /// <summary>Chooses the one that comes first, and tells whether it is worth using now.</summary>
    public bool select(IReadOnlyList<ActiveAbility> abilities, AI_SELECT_TYPE select_type, params ReadOnlySpan<TARGET_TYPE> target_kinds) =>
        availables(abilities, target_kinds, select_type) is { } ability
        && new TargetSelector(battle, unit, ability.main_effect, ability).select();

    /// <summary>Aims a plain attack, and tells whether it kills.</summary>
    public bool select_auto_attack()
    {
        set_auto_target();
        use_ability = null;
        return kills(auto_target);
    }

    /// <summary>
    /// Of the abilities that can be used now, the first in the order that is asked for; of equal ones the first in the list. It must be for
    /// one of the groups of units, unless none is named.
    /// </summary>
    public ActiveAbility? availables(
        IReadOnlyList<ActiveAbility> abilities,
        ReadOnlySpan<TARGET_TYPE> target_kinds,
        AI_SELECT_TYPE select_type
    )
    {
        ActiveAbility? first = null;
        var lowest = 0.0;
        foreach (var ability in abilities)
        {
            if ((target_kinds.Length > 0 && !target_kinds.Contains(ability.main_effect.target_kind)) || !ability.can_use_ability)
                continue;
            var place = place_of(ability, select_type);
            if (first == null || place < lowest)
                (first, lowest) = (ability, place);
        }
        return use_ability = first;
    }

    double place_of(ActiveAbility ability, AI_SELECT_TYPE select_type) =>
        select_type switch
        {
            AI_SELECT_TYPE.hate_max => -(double)ability.hate,
            AI_SELECT_TYPE.recast_sec_min => ability.recast_sec,
            AI_SELECT_TYPE.recast_sec_max => -(double)ability.recast_sec,
            AI_SELECT_TYPE.main_bonus_max => -(double)ability.main_effect.main_bonus,
            _ => battle.random.value,
        };

    /// <summary>Aims where the player's side attacks; in a duel at the unit's own opponent.</summary>
    void set_auto_target()
    {
        if (!battle.is_pvp)
            set_target_index(unit.side.auto_target_battle_index);
        else if (unit.find_target_to_individual_attack() is { } opponent)
            set_target_index(opponent.id);
    }

    public void set_target_index(int battle_index) => unit.target_battle_index = battle_index;

    Unit? auto_target =>
        unit is EnemyPlayerUnit ? battle.target_player(unit.target_battle_index) : battle.target_enemy(unit.target_battle_index);

    /// <summary>One enemy of the wave is left, and a plain attack will do.</summary>
    bool can_finish_wave() =>
        !battle.is_pvp && battle.alive_enemy_units_in_current_group.Count == 1 && kills(battle.alive_enemy_units()[0]);

    bool kills(Unit? target) => target != null && unit.calc_damage(unit.attribute_kind, target, default).damage >= target.real_hp;
}
