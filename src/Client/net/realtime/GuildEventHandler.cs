/*
 * Applies one message of the guild's channel to the hunt screen that is open. The constructor
 * checks data, command_type and the screen in that order, shows new hunting messages itself and
 * leaves the other commands of other players to Follow. The object keeps nothing once it is built.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;

namespace Orvane.Proxy.Faye;

/// <summary>What other members do in the guild's hunt. The player's own deeds show at once, and only their news comes this way.</summary>
public sealed class GuildEventHandler
{
    public GuildEventHandler(JObject message)
    {
        if (message["data"] is not JObject data)
        {
            Utils.Log("not contain data.");
            return;
        }
        if (!data.ContainsKey("command_type"))
        {
            Utils.Log("not contain command_type.");
            return;
        }
        var screen = App.core.currentGuildHuntScreen;
        if (screen is null)
            return;
        string command = (string?)data["command_type"] ?? "";
        // Messages are taken before operator_id is read, so they need none, and the player's own
        // get through too.
        if (command == "new_hunting_message")
            screen.AddMessage(App.proxy.huntingProxy.BuildHuntingMessageVO(data));
        else if ((int)data["operator_id"]! != App.core.playerVO.id)
            Follow(command, data, screen);
    }

    private static void Follow(string command, JObject data, IHuntScreen screen)
    {
        switch (command)
        {
            case "update_hunging_item":
                screen.UpdateSupplyNum((int)data["item_num"]!);
                break;
            case "update_hunting_enemy":
                // A missing barrier counts as 0, but a missing enemy_hp throws.
                screen.UpdateCurrentEnemyStatus((int)data["enemy_hp"]!, (int?)data["enemy_barrier_hp"] ?? 0);
                break;
            case "update_hunging_status":
                screen.RefreshScreen();
                break;
        }
    }
}
