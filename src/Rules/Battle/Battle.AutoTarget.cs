namespace BattleServer;

public sealed partial class Battle
{
    static readonly int[] AUTO_TARGET_POS_ORDER = [1, 3, 2];

    /// <summary>The enemy that units attack when nobody names one; brings in the next wave when the field is empty.</summary>
    public EnemyUnit? select_auto_target()
    {
        if (first_in_order() is { } enemy)
            return enemy;
        gush_enemies();
        return first_in_order();
    }

    EnemyUnit? first_in_order()
    {
        EnemyUnit? first = null;
        var best = int.MaxValue;
        foreach (var unit in enemy_units)
        {
            if (unit is not EnemyUnit { active: true, alive: true } enemy)
                continue;
            // A fourth enemy stands outside the order, and must fall as well.
            var place = Array.IndexOf(AUTO_TARGET_POS_ORDER, enemy.pos) is >= 0 and var found ? found : AUTO_TARGET_POS_ORDER.Length;
            if (place < best)
                (first, best) = (enemy, place);
        }
        return first;
    }

    /// <summary>Moves the players that aimed at a fallen enemy on to the next one.</summary>
    public void next_auto_target_change(int battle_index)
    {
        if (enemy_group_defeated || select_auto_target() is not { } next)
            return;
        foreach (var player in players)
        {
            if (player.auto_target_battle_index == battle_index)
                set_player_auto_target(player, next.battle_index);
        }
    }

    public void set_player_auto_target(Player player, int target_index)
    {
        player.auto_target_battle_index = target_index;
        var info = new Entries(2) { { "player_id", player.id }, { "target_index", target_index } };
        instance.publish_player_info(player, new InfoData("next_auto_target", info));
    }
}
