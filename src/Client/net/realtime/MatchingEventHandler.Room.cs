/*
 * Carries out one command from the channel of the player's room. HandleRoom takes the room from
 * App.core.currentMatchingVO; Join, Leave and ChangeParty alter its members, while ready, quit and
 * a kick of the player himself set its reactiveStatus. Stamps and the party changes of others go
 * on to the callbacks that the constructor was given, and scene_load_info goes on to StartBattle.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy.Faye;

// What the members of the player's room do, up to the start of the battle.
public sealed partial class MatchingEventHandler
{
    private static void HandleRoom(
        JObject data,
        Action<int, string>? onStampReceive,
        Action<RaidPlayerVO>? onChangePartyReceive,
        Action? onBattleStart
    )
    {
        string? command = (string?)data["command_type"];
        // Only the log says battle_started: the switch does nothing on join_completed, and the
        // battle starts with scene_load_info.
        Utils.Log("command_type: " + (command == "join_completed" ? "battle_started" : command));
        if (App.core.currentMatchingVO is not { } room)
        {
            // A battle may begin for somebody who has just lost his room.
            if (command == "scene_load_info")
                StartBattle(data, null, onBattleStart);
            return;
        }
        switch (command)
        {
            case "join":
                Join(room, data);
                break;
            case "leave":
                Leave(room, PlayerOf(data));
                break;
            // Must stand before the plain kick: when the player himself is kicked, only the status
            // changes and the list of members is left alone.
            case "kick" when IsMe(data):
                room.reactiveStatus.Value = MatchingVO.STATUS_KICKED;
                break;
            case "kick":
                Leave(room, PlayerOf(data));
                break;
            case "ready":
                room.reactiveStatus.Value = MatchingVO.STATUS_READY;
                break;
            case "quit":
                room.reactiveStatus.Value = MatchingVO.STATUS_QUITED;
                break;
            case "inspected":
                if (room.FindPlayer(PlayerOf(data)) is { } inspected)
                    inspected.playerVO.inspected = true;
                break;
            case "stamp":
                onStampReceive?.Invoke(PlayerOf(data), (string)BaseProxy.Required(data, "stamp_name")!);
                break;
            case "set_ready" when !IsMe(data):
                if (room.FindPlayer(PlayerOf(data)) is { } changed)
                {
                    ChangeParty(changed, data);
                    onChangePartyReceive?.Invoke(changed);
                }
                break;
            case "scene_load_info":
                StartBattle(data, room, onBattleStart);
                break;
            // The player's own set_ready ends here, so that it isn't reported as not implemented.
            case "set_ready" or "join_completed":
                break;
            default:
                Utils.LogError("handleMatchingInfoEvent, not implemented: " + command);
                break;
        }
    }

    /// <summary>
    /// Throws when player_id is missing. The guards ask for it only on kick and set_ready, so ready
    /// or quit can come without one.
    /// </summary>
    private static int PlayerOf(JObject data) => (int)data["player_id"]!;

    private static bool IsMe(JObject data) => PlayerOf(data) == App.core.playerVO.id;

    private static void Join(MatchingVO room, JObject data)
    {
        var player = BaseProxy.Decode<PlayerVOBase>(data["player"]!);
        // A join that comes twice ends here, before the count: with 2 members and the second one
        // joining again, member_count stays 2.
        if (room.FindPlayer(player.id) is not null)
            return;
        room.reactiveRaidPlayerVOs.Add(
            new RaidPlayerVO
            {
                playerVO = player,
                select_leader_index = (int)data["leader_index"]!,
                partyUnitVOs = UnitsOf(data),
            }
        );
        room.member_count++;
    }

    private static void Leave(MatchingVO room, int playerId)
    {
        if (room.FindPlayer(playerId) is { } member)
            room.reactiveRaidPlayerVOs.Remove(member);
        room.member_count--;
    }

    /// <summary>
    /// A message without units throws in UnitsOf and leaves the member with his old party, ready
    /// mark and leader.
    /// </summary>
    private static void ChangeParty(RaidPlayerVO member, JObject data)
    {
        // All is read before anything changes.
        var (units, isReady, leader) = (
            UnitsOf(data),
            (bool)BaseProxy.Required(data, "ready"),
            (int)BaseProxy.Required(data, "leader_index")
        );
        member.partyUnitVOs = units;
        member.playerVO.ready = isReady;
        member.select_leader_index = leader;
    }

    /// <summary>Places without a unit stay, so that the others keep theirs.</summary>
    private static List<RaidUnitVO?> UnitsOf(JObject data) =>
        [.. data["units"]!.Select(static unit => unit is JObject ? BaseProxy.Decode<RaidUnitVO>(unit) : null)];

    /// <summary>
    /// The room is null when the player has none at the moment, so the body can't count on one.
    /// </summary>
    private static partial void StartBattle(JObject data, MatchingVO? room, Action? onBattleStart);
}
