namespace BattleServer;

public sealed partial class Battle
{
    public EnemyGroup current_enemy_group => enemy_groups[current_enemy_group_index];

    /// <summary>Everyone lies on the ground, and nobody is about to rise again.</summary>
    public static bool all_dead<T>(List<T> units)
        where T : Unit
    {
        for (var i = 0; i < units.Count; i++)
        {
            if (units[i].alive || units[i].revive_timer != null)
                return false;
        }
        return true;
    }

    public bool enemy_group_defeated => all_dead(current_enemy_group.enemy_units);

    /// <summary>Goes on to the next wave and gives it; none after the last.</summary>
    public EnemyGroup? next_enemy_group() =>
        current_enemy_group_index + 1 < enemy_groups.Count ? enemy_groups[++current_enemy_group_index] : null;

    /// <summary>Brings in the next wave when the current one has fallen.</summary>
    public void gush_enemies()
    {
        if (!enemy_group_defeated || next_enemy_group() is not { } group)
            return;
        var pos = 0;
        foreach (var unit in group.enemy_units)
            unit.gush(++pos);
    }

    /// <summary>Tells the clients whom each enemy hates most.</summary>
    public void sync_hate() => instance.publish_info(Action.sync_hate(alive_enemy_units_in_current_group));
}
