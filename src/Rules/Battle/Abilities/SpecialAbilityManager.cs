using static BattleServer.ActiveAbilityConst;
using static BattleServer.PassiveAbilityConst;

namespace BattleServer;

/// <summary>
/// Fills and spends the special points of both sides. A side that has a gauge full sees the special forms of its abilities. While a
/// special skill is shown the battle stands still.
/// </summary>
public sealed class SpecialAbilityManager(Battle battle)
{
    /// <summary>Points come faster by this factor where several players fight together.</summary>
    const int RAID_BONUS_RATIO = 3;
    const int SECONDS_TO_TIMEOUT_EFFECT = 10;
    const int TUTORIAL_POINT = FC_POINT - 200;

    /// <summary>The codes of the special skills that each unit, by id, has used, in order.</summary>
    public readonly Dictionary<int, List<string>> used_special_ability_codes_by_units = [];

    /// <summary>The rival's points as last seen.</summary>
    public float pvpEnemySpecialPoint;

    readonly Battle battle = battle;
    readonly BattleTimer timer = new();
    BattleTimer.Schedule? suspend_battle_timer;

    public bool is_suspend_battle => suspend_battle_timer != null;

    /// <summary>Lets the battle go on after a special skill.</summary>
    public void resume_battle()
    {
        suspend_battle_timer?.cancel();
        suspend_battle_timer = null;
    }

    /// <summary>Advances the manager's own clock, which runs while the battle stands still.</summary>
    public void update(int delta_time) => timer.update(delta_time);

    /// <summary>Pays for a special skill, and adds what any ability earns.</summary>
    public void handle_cast_ability(ActiveAbility ability)
    {
        if (ability.unit is not PartyUnit)
            return;
        if (ability.special)
            use_point_by(ability);
        add_point_by(ability);
    }

    /// <summary>Adds the points that the use of an ability earns.</summary>
    public void add_point_by(ActiveAbility ability)
    {
        if (ability.unit is not PartyUnit unit)
            return;
        var points = ability.special_point + Math.Max(ability.additional_special_point, 0);
        add_point(unit, points, unit.passive_bonus(EFFECT_KINDS.sp_up, ability.main_effect));
    }

    /// <summary>Adds the points of a unit's normal attack.</summary>
    /// <param name="isAdditionalSP">They are a present, which nothing multiplies.</param>
    public void add_point(PartyUnit unit, int points, bool isAdditionalSP = false) =>
        add_point(unit, points, unit.passive_bonus(EFFECT_KINDS.sp_up), isAdditionalSP);

    /// <summary>Adds the points of a hit. Against waves only damage by an enemy counts, in a duel every change.</summary>
    public void handle_damage(Unit target, Unit? source, int hp_change)
    {
        if (target is not PartyUnit unit || (!battle.is_pvp && (hp_change >= 0 || source is not EnemyUnit)))
            return;
        var damage = Math.Abs(hp_change);
        var masters = battle.setup.masters;
        var factor =
            damage < target.max_hp * 0.25f ? 1
            : damage < target.max_hp * 0.5f ? masters.special_point_by_damage_ratio_25_50
            : damage < target.max_hp * 0.75f ? masters.special_point_by_damage_ratio_50_75
            : masters.special_point_by_damage_ratio_75_100;
        add_point(unit, (int)(factor * unit.special_point_by_damage), 0);
    }

    /// <summary>The head start that the tutorial gives.</summary>
    public void add_point_tutorial(Player player)
    {
        player.special_point = Math.Min(player.special_point + TUTORIAL_POINT, MAX_FC_POINT);
        if (player.special_point >= FC_POINT)
            show_special_forms(player, also_used: true);
    }

    /// <summary>Fills the gauges of all players. Nothing opens it.</summary>
    public void force_tp_max()
    {
        foreach (var unit in battle.player_units)
            add_point(unit, MAX_FC_POINT);
    }

    /// <summary>A rival's points only fall, and his skills need none.</summary>
    public void force_rival_tp_max() { }

    void add_point(PartyUnit unit, int points, float bonus, bool isAdditionalSP = false)
    {
        var side = unit.side;
        // The rival's points are not raised: its special skills need none.
        if (side is Player)
        {
            var ratio = isAdditionalSP ? 1 : unit.fast_special_ratio * (battle.solo ? 1 : RAID_BONUS_RATIO);
            var gain = (int)(ratio * (battle.is_pvp && !isAdditionalSP ? points * 2 : points) + bonus);
            // What a skill has overdrawn must be earned again.
            side.special_point = Math.Clamp(side.special_point + gain, Math.Min(side.special_point, 0), MAX_FC_POINT);
        }
        // The report lists the units in the order in which they first earned something.
        used_codes_of(unit);
        if (side.special_point >= FC_POINT)
            show_special_forms(side, also_used: false);
        note_rival_point(side);
    }

    /// <summary>Pays for a special skill, and stops the battle for it.</summary>
    public void use_point_by(ActiveAbility ability)
    {
        if (ability.unit is not PartyUnit unit)
            return;
        used_codes_of(unit).Add(ability.code);
        ability.revert_special();
        var side = unit.side;
        side.special_point -= ability.special_point_cost;
        if (side.special_point < FC_POINT)
        {
            foreach (var other in units_for(side))
            {
                foreach (var shown in other.active_abilities)
                    shown.revert_special();
            }
        }
        note_rival_point(side);
        suspend_battle();
    }

    /// <summary>Each special form can be used once, and doesn't come back then.</summary>
    void show_special_forms(PlayerBase side, bool also_used)
    {
        foreach (var unit in units_for(side))
        {
            var used = also_used ? null : used_special_ability_codes_by_units.GetValueOrDefault(unit.id);
            foreach (var ability in unit.active_abilities)
            {
                if (ability.active_ability_for_special != null && used?.Contains(ability.special_ability_code) != true)
                    ability.do_special();
            }
        }
    }

    /// <summary>Those of a side who have special forms: its main party.</summary>
    public static List<PartyUnit> units_for(PlayerBase side) => side.units.FindAll(static unit => unit.main);

    /// <summary>Stops the battle until its client has shown the skill, or for a while.</summary>
    public void suspend_battle()
    {
        resume_battle();
        suspend_battle_timer = timer.add(SECONDS_TO_TIMEOUT_EFFECT, false, () => suspend_battle_timer = null);
    }

    void note_rival_point(PlayerBase side)
    {
        if (side is EnemyPlayer)
            pvpEnemySpecialPoint = side.special_point;
    }

    List<string> used_codes_of(Unit unit)
    {
        if (!used_special_ability_codes_by_units.TryGetValue(unit.id, out var codes))
            used_special_ability_codes_by_units[unit.id] = codes = [];
        return codes;
    }
}
