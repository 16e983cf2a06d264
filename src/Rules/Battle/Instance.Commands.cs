/*
 * Takes the commands that players send to a battle and turns each into calls on the battle. A
 * command passes from handle_message, which turns it away once the battle is over and logs
 * failures, to handle_command, which finds the player and picks the case by the command's type.
 * Answers go out through publish_player_info, which queues them for the player's channel until the
 * running listen call returns them.
 */
using Newtonsoft.Json.Linq;

namespace BattleServer;

public sealed partial class Instance
{
    /// <summary>The battle is over and takes no further commands.</summary>
    public bool terminate_flg { get; private set; }

    /// <summary>Commands are taken; off from the first one on that came too late, or when the battle is told a second time to end.</summary>
    public bool listening { get; private set; } = true;

    /// <summary>
    /// The first call only ends the battle and leaves listening as it was; a second call finds
    /// terminate_flg set and turns listening off.
    /// </summary>
    internal void finalize()
    {
        // This must come before the flag is set, or the very first call would already turn
        // listening off.
        listening &= !terminate_flg;
        terminate_flg = true;
    }

    void handle_message(JObject command)
    {
        if (terminate_flg)
        {
            listening = false;
            return;
        }
        try
        {
            // An exception ends only this command: it is logged, and messages queued before it are
            // still returned by listen.
            handle_command(command);
        }
        catch (Exception error)
        {
            log_error(error);
        }
    }

    /// <summary>Each command is read whole before it changes anything. Only those who take part are heard.</summary>
    void handle_command(JObject command)
    {
        // Both keys are needed to go on; without either, the command is dropped without an answer.
        if (!command.read("player_id", out int player_id) || !command.read("command_type", out string type))
            return;
        if (battle.find_player(player_id) is not { } player)
            return;
        int battle_index;
        bool flag;
        // There is no default case, so an unknown type, or a known one whose guard fails, does
        // nothing and gets no reply. The guards also read the arguments, so a case body runs only
        // with its values present.
        switch (type)
        {
            // A start needs a readable speed even in a battle with several players, where the
            // speed is then not applied.
            case "start" when BattleSpeed.parse(command) is { } speed:
                if (battle.solo)
                    battle.speed = speed;
                battle.start();
                break;
            // Nobody sets the pace for the others.
            case "battle_speed" when battle.solo && BattleSpeed.parse(command) is { } speed:
                battle.speed = speed;
                break;
            case "pause" when battle.solo && command.read("pause", out flag):
                battle.pause = flag;
                break;
            case "sync_all":
                // The state is built inside the callback, so it is the state at the time the
                // callback runs; "join" below builds it at once.
                battle.after_load(() => publish_player_info(player, battle.full_state()));
                break;
            case "join":
                publish_player_info(player, battle.full_state());
                break;
            case "sync_unit" when command.read("battle_index", out battle_index) && command.read("unit_type", out int unit_type):
                reply(player, type, battle.unit_info(battle_index, (Unit.UNIT_TYPE)unit_type));
                break;
            case "player_ids":
                // The ids are copied into an array, which converts to the span that
                // DocumentList.Of takes.
                reply(player, type, DocumentList.Of(battle.player_ids.ToArray()));
                break;
            case "mode":
                // The mode goes out as its number, as DocumentValue has no conversion from enums.
                reply(player, type, new Entries(1) { { "mode", (int)battle.mode } });
                break;
            case "battle_command" when command.read("battle_index", out battle_index) && command.read("enemy_index", out int enemy_index):
                battle.set_battle_command(player, battle_index, enemy_index);
                break;
            case "ability_player":
                battle.set_ability_command(command, "player");
                break;
            case "ability_enemy":
                battle.set_ability_command(command, "enemy");
                break;
            case "set_ai":
                Battle.set_ai_command(player, true);
                break;
            case "unset_ai":
                Battle.set_ai_command(player, false);
                break;
            case "manual" when command.read("battle_index", out battle_index) && command.read("manual", out flag):
                Battle.set_manual_command(player, battle_index, flag);
                break;
            case "set_auto_target" when command.read("target_index", out int target_index):
                battle.set_player_auto_target(player, target_index);
                break;
            case "finish_special_ability":
                battle.special_ability_manager.resume_battle();
                break;
            case "wait" when !battle.solo:
                reply_to_wait(player, battle.set_waiting_command(player));
                break;
            case "sally" when !battle.solo:
                // The answer is in the message type alone; its body is an empty object.
                reply(player, battle.set_sally_command(player) ? "sally_accept" : "sally_reject", new Entries(0));
                break;
            case "surrender":
                battle.write_results_to_redis();
                // The client answers the reply with a second command without the key: answered as well, the two would go on for ever.
                if (command["event_code"] is not { } event_code)
                    break;
                // The token is copied into message values, whatever its JSON type, so the client
                // gets back what it sent. The reply is queued ahead of anything that the surrender
                // itself publishes.
                reply(player, type, new Entries(1) { { "event_code", DocumentValue.of(event_code) } });
                battle.set_surrender_command(player_id);
                break;
            case "force_win":
                battle.force_win();
                break;
        }
    }

    /// <summary>
    /// No reason means that the wait was accepted; otherwise the rejection carries the reason.
    /// </summary>
    void reply_to_wait(Player player, Battle.WAIT_REJECT_REASON? reason) =>
        publish_player_info(player, reason is { } why ? new WaitRejection(why) : new MessageData("wait_accept"));

    /// <summary>
    /// Most callers pass the command's own type as info_type, so that the reply bears the name of
    /// the request.
    /// </summary>
    void reply(Player player, string info_type, DocumentValue info) => publish_player_info(player, new InfoData(info_type, info));
}
