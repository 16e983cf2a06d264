/*
 * Sorts one matching message by its event name: news of the room list goes to HandleList, news of
 * the player's own room to HandleRoom. FayeProxy builds a handler for each message and passes its
 * current callbacks along; the handler itself stores nothing. The list lives in
 * App.core.currentMatchingList, which FayeProxy empties before it subscribes. HandleList changes
 * it first, then calls the callback, and ends with UpdateExistenceMatchingList.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy.Faye;

/// <summary>Keeps the list of open raid rooms, and the room that the player is in, as they are on the server.</summary>
public sealed partial class MatchingEventHandler
{
    /// <summary>The channels that list the open rooms.</summary>
    public const string MATCHING_LIST_EVENT = "matchingListCh";

    /// <summary>The channel of one room.</summary>
    public const string MATCHING_INFO_EVENT = "matchingInfoCh";

    public MatchingEventHandler(
        string eventName,
        JObject message,
        Action? onUpdateMember,
        Action? onRoomCountChange,
        Action<int, string>? onStampReceive,
        Action<RaidPlayerVO>? onChangePartyReceive,
        Action? onBattleStart
    )
    {
        if (message["data"] is not JObject data)
            Utils.Log("not contain data.");
        else if (!data.ContainsKey("command_type"))
            Utils.Log("not contain command_type.");
        else if (eventName == MATCHING_LIST_EVENT)
            HandleList(data, onUpdateMember, onRoomCountChange);
        else if (eventName == MATCHING_INFO_EVENT)
            HandleRoom(data, onStampReceive, onChangePartyReceive, onBattleStart);
        else
            Utils.LogError("FayeProxy.handleMatchingEvent error, illigal eventName");
    }

    /// <summary>Brings a listed room up to date; news that is older than what is known changes nothing.</summary>
    /// <returns>Whether the room is listed.</returns>
    public static bool UpdateMemberBy(MatchingVO news, Action? onUpdateMember)
    {
        if (App.core.currentMatchingList.FirstOrDefault(room => room.id == news.id) is not { } listed)
            return false;
        // Only strictly older news is dropped: with 100 listed, 99 changes nothing, while 100 and
        // 101 are taken over. The answer is true even for 99, because the room is listed and the
        // caller must not add it again.
        if (news.published_time < listed.published_time)
            return true;
        listed.member_count = news.member_count;
        listed.published_time = news.published_time;
        listed.party_units_json = news.party_units_json;
        listed.unit_kind_counts = news.unit_kind_counts;
        onUpdateMember?.Invoke();
        return true;
    }

    private static void HandleList(JObject data, Action? onUpdateMember, Action? onRoomCountChange)
    {
        string? command = (string?)data["command_type"];
        var rooms = App.core.currentMatchingList;
        switch (command)
        {
            case "new" or "recruitment_again":
                var opened = BaseProxy.Decode<MatchingVO>(data);
                // The update comes first, so a room that is announced again is refreshed and not
                // listed twice. IsListedFor is asked only about rooms that are not in the list
                // yet.
                if (!UpdateMemberBy(opened, onUpdateMember) && opened.IsListedFor(App.core.playerVO))
                {
                    rooms.Add(opened);
                    onRoomCountChange?.Invoke();
                }
                break;
            case "delete":
                // Deleting a room that isn't listed is no error, and the screen isn't told of a
                // change.
                if (Listed(data) is { } closed && rooms.Remove(closed))
                    onRoomCountChange?.Invoke();
                break;
            case "update_member":
                var changed = BaseProxy.Decode<MatchingVO>(data);
                // The room's id comes as matching_id here, and UpdateMemberBy finds the listed
                // room by id, so it has to be set before the call.
                changed.id = (int)data["matching_id"]!;
                UpdateMemberBy(changed, onUpdateMember);
                break;
            case "update_comment":
                if (Listed(data) is { } room && (double)data["published_time"]! >= room.published_time)
                {
                    room.comment = (string)BaseProxy.Required(data, "comment")!;
                    onUpdateMember?.Invoke();
                }
                break;
            default:
                Utils.LogError("handleMatchingListEvent, not implemented: " + command);
                return;
        }
        Utils.Log("command_type: " + command);
        // Reached after every known command, even one that changed nothing; an unknown one has
        // returned above.
        App.core.UpdateExistenceMatchingList();
    }

    /// <summary>
    /// Null when the room isn't listed, which the callers take as nothing to do; a message without
    /// matching_id throws.
    /// </summary>
    private static MatchingVO? Listed(JObject data)
    {
        int id = (int)data["matching_id"]!;
        return App.core.currentMatchingList.FirstOrDefault(room => room.id == id);
    }
}
