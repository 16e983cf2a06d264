namespace BattleServer;

/// <remarks>Every list is a new one, which the caller may change, except <see cref="enemy_units"/>.</remarks>
public sealed partial class Battle
{
    /// <summary>Every enemy of every wave, or the rival's units. Always the same list.</summary>
    public List<Unit> enemy_units => field ??= list_enemy_units();

    /// <summary>The living enemies on the field, or those of the rival's units that can be reached.</summary>
    public List<Unit> alive_enemy_units(bool in_current_group = false) =>
        in_current_group && !is_pvp ? where(current_enemy_group.enemy_units, stands_on_field) : where(enemy_units, stands_on_field);

    public List<Unit> alive_enemy_units_in_current_group => alive_enemy_units(in_current_group: true);

    /// <summary>Whoever attacks the unit's side can reach it: it has entered the field, and no leap has taken it out of sight.</summary>
    static bool stands_on_field(Unit unit) => unit.alive && (unit is EnemyUnit enemy ? enemy.active : unit.visible);

    /// <summary>In a duel: those of the player's units that the rival can reach.</summary>
    public List<Unit> alive_player_units => where(player_units, stands_on_field);

    /// <summary>The player's units that are not waiting.</summary>
    public List<Unit> find_player_units_on_battle => where(player_units, unit => !unit.waiting);

    /// <summary>The rival's units that are not waiting.</summary>
    public List<Unit> find_enemy_player_units_on_battle => where(pvprival_units, unit => !unit.waiting);

    /// <summary>Those who take part from the first moment: the enemies on the field or the rival's units, then the player's.</summary>
    public List<Unit> all_active_units => [.. where(enemy_units, unit => unit is not EnemyUnit { active: false }), .. player_units];

    public List<Player> find_players_on_battle => players.FindAll(static player => player.is_on_battle);

    public List<Player> find_players_on_waiting => players.FindAll(static player => player.waiting_flag);

    public Player? find_player(int player_id) => players.Find(player => player.id == player_id);

    public PlayerUnit? find_player_unit(int battle_index) => find(player_units, battle_index);

    public EnemyPlayerUnit? find_enemy_player_unit(int battle_index) => find(pvprival_units, battle_index);

    public Unit? find_enemy_unit(int battle_index) => find(enemy_units, battle_index);

    /// <summary>The units of the same player and party, the given one included.</summary>
    public static List<Unit> find_party_units_for(PartyUnit unit) => where(unit.side.units, other => other.party_index == unit.party_index);

    public static List<Unit> find_party_enemy_units_for(EnemyPlayerUnit unit) => find_party_units_for(unit);

    /// <summary>The living enemy with the index; against waves else the automatic target.</summary>
    public Unit? target_enemy(int battle_index)
    {
        if (all_dead(enemy_units))
            return null;
        foreach (var unit in enemy_units)
        {
            if (unit.battle_index == battle_index && stands_on_field(unit))
                return unit;
        }
        return is_pvp ? null : select_auto_target();
    }

    /// <summary>The player's unit with the index, if the rival can reach it.</summary>
    public Unit? target_player(int battle_index) => find_player_unit(battle_index) is { } unit && stands_on_field(unit) ? unit : null;

    /// <summary>A random party of a random player, the fallen included.</summary>
    public List<Unit> pick_random_party_units_on_battle()
    {
        var on_battle = find_players_on_battle;
        if (on_battle.Count == 0)
            return [];
        var player = on_battle[random.Range(0, on_battle.Count)];
        var standing = player.units.FindAll(unit => unit.alive && unit.visible);
        return standing.Count == 0 ? [] : find_party_units_for(standing[random.Range(0, standing.Count)]);
    }

    /// <summary>Of the first party, from the given one on, where anybody can be reached: those who can.</summary>
    public List<Unit> pick_party_in_order_of_existence(int party_index)
    {
        if (find_players_on_battle is not [var player, ..])
            return [];
        for (var index = party_index; ; index++)
        {
            var party = where(player.units, unit => stands_on_field(unit) && unit.party_index == index);
            if (party.Count > 0 || index >= (int)PARTY_INDEX.right_sub)
                return party;
        }
    }

    List<Unit> list_enemy_units() => is_pvp ? [.. pvprival_units] : [.. enemy_groups.SelectMany(group => group.enemy_units)];

    static List<Unit> where<T>(List<T> units, Predicate<T> fits)
        where T : Unit
    {
        var found = new List<Unit>(units.Count);
        foreach (var unit in units)
        {
            if (fits(unit))
                found.Add(unit);
        }
        return found;
    }

    static T? find<T>(List<T> units, int battle_index)
        where T : Unit
    {
        for (var i = 0; i < units.Count; i++)
        {
            if (units[i].battle_index == battle_index)
                return units[i];
        }
        return null;
    }
}
