namespace BattleServer;

// Where several players fight together, a party may leave the field for a while and come back.
public sealed partial class Battle
{
    /// <summary>Why a party must stay.</summary>
    public enum WAIT_REJECT_REASON
    {
        pt_size = 1,
        high_hate = 2,
        named = 4,
        already_waiting = 5,
    }

    /// <summary>Takes a party off the field; gives the reason when it must stay.</summary>
    public WAIT_REJECT_REASON? set_waiting_command(Player player)
    {
        if (player.waiting_flag)
            return WAIT_REJECT_REASON.already_waiting;
        if (!players.Exists(other => other != player && holds_the_field(other)))
            return WAIT_REJECT_REASON.pt_size;
        if (
            enemy_units.Exists(enemy =>
                enemy is EnemyUnit { active: true, alive: true } && player.units.Exists(unit => unit.id == enemy.hate_unit_id)
            )
        )
            return WAIT_REJECT_REASON.high_hate;
        player.leave_field();
        publish_parties();
        return null;
    }

    /// <summary>Brings a party back; false when it isn't away, or nobody of it can stand.</summary>
    public bool set_sally_command(Player player)
    {
        if (!player.waiting_flag || all_dead(player.units))
            return false;
        player.enter_field();
        publish_parties();
        return true;
    }

    /// <summary>When the last party on the field has fallen, those who wait must fight.</summary>
    void call_back_waiting()
    {
        if (solo || players.Exists(holds_the_field))
            return;
        foreach (var player in players)
            set_sally_command(player);
    }

    static bool holds_the_field(Player player) => !player.waiting_flag && !all_dead(player.units);

    void publish_parties() => instance.publish_info(Action.generate_change_mode(players));
}
