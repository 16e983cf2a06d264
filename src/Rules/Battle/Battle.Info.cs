namespace BattleServer;

public sealed partial class Battle
{
    /// <summary>The full state: each player with its units, then the other side.</summary>
    public MessageData full_state(bool is_first_after_passive = false) =>
        new FullState(all_info(is_first_after_passive), battle_started_at == -1 ? -1 : total_time);

    DocumentList all_info(bool is_first_after_passive)
    {
        var sides = new DocumentList(players.Count + 1);
        foreach (var player in players)
            sides.Add(player.info(is_first_after_passive));
        var enemies = new DocumentList(enemy_units.Count);
        foreach (var unit in enemy_units)
            enemies.Add(unit.info(with_abilities: true));
        sides.Add(
            new Entries(5)
            {
                { "player_id", 0 },
                { "party_index", -1 },
                { "target_index", 0 },
                { "party_type", "enemy" },
                { "units", enemies },
            }
        );
        return sides;
    }

    /// <summary>The state of one unit. The other side's units are enemies here, a rival's too.</summary>
    public Document? unit_info(int battle_index, Unit.UNIT_TYPE unit_type)
    {
        Unit? unit = unit_type switch
        {
            Unit.UNIT_TYPE.player => find_player_unit(battle_index),
            Unit.UNIT_TYPE.enemy => find_enemy_unit(battle_index),
            _ => null,
        };
        return unit?.info(with_abilities: true);
    }
}
