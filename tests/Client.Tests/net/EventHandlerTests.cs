/*
 * Feeds the client's two handlers of live news with hand-written JSON and checks what becomes of
 * the player, the list of rooms and the current room in world.Core. A handler does its work in its
 * constructor, so creating one is the same as delivering a message. Tell wraps news for the
 * player, while List and InRoom go through Handle, which also counts the callbacks for changed
 * rooms and members. The test framework builds this class anew for each test, so the login, the
 * world and both counters start afresh.
 */
using Client.Tests.data;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Proxy.Faye;
using Orvane.VO;

namespace Client.Tests.net;

public sealed class EventHandlerTests : IDisposable
{
    /// <summary>
    /// Rooms name one of these raids by its code. The moth is open from rank 1, and the dragon is
    /// there for the test in which rank 59 falls one short of 60.
    /// </summary>
    private readonly TestWorld world = new(
        masters: """{ "raid_masters": [{ "code": "moth", "required_rank": 1 }, { "code": "dragon", "required_rank": 60 }] }"""
    );
    /// <summary>
    /// Goes up when a room enters or leaves the list. News that is too old, or that names an
    /// unknown room, must not move it.
    /// </summary>
    private int roomChanges;
    /// <summary>
    /// Goes up for a changed comment as well as for a changed number of members.
    /// </summary>
    private int memberChanges;

    public EventHandlerTests() => world.LogIn();

    [Fact]
    public void News_for_the_player_changes_his_record()
    {
        var player = world.Core.playerVO;
        Tell("update_bp", """{ "bp": 3 }""");
        Tell("update_achievement", """{ "achievement": { "achievement_code": "a", "status": 1 } }""");
        // The code "a" is known by now, so this second message must neither add a record nor alter
        // the first: the status stays 1. The key ring with the id 4 likewise keeps its ability 7
        // below.
        Tell("update_achievement", """{ "achievement": { "achievement_code": "a", "status": 2 } }""");
        Tell("update_key_ring", """{ "id": 4, "level": 1, "passive_ability_codes": [7] }""");
        Tell("update_key_ring", """{ "id": 4, "level": 9, "passive_ability_codes": [] }""");

        Assert.Equal((3, 3), (player.bp, player.bpr.Value));
        Assert.Equal(1, Assert.Single(player.achievements).status);
        Assert.Equal([7], Assert.Single(player.key_rings).passiveAbilityCodes);
        Tell("destroy_key_ring", """{ "id": 4 }""");
        Assert.Empty(player.key_rings);
    }

    /// <summary>Whoever delivers the news logs what was wrong with it.</summary>
    [Fact]
    public void News_that_lacks_something_changes_nothing()
    {
        var player = world.Core.playerVO;
        LoginID.Instance.uuid = "known";
        // Values that differ from those in the messages, so that a half-applied one would show.
        // The news about ap brings 3 but lacks another field, and 7 has to remain: a handler must
        // read everything it needs before it writes anything.
        player.ap = 7;
        foreach (
            var (command, info) in new[]
            {
                ("update_uuid", "{}"),
                ("update_uuid", """{ "uuid": null }"""),
                ("update_ap", """{ "ap": 3 }"""),
                ("update_block", """{ "sender_id": 1 }"""),
                ("update_achievement", "{}"),
            }
        )
            Assert.Throws<FormatException>(() => Tell(command, info));
        Assert.Equal(("known", 7, 0, 0), (LoginID.Instance.uuid, player.ap, player.blocked_players.Count, player.achievements.Count));

        List("""{ "command_type": "new", "id": 1, "published_time": 5, "comment": "急募", "raid_code": "moth" }""");
        Assert.Throws<FormatException>(() => List("""{ "command_type": "update_comment", "matching_id": 1, "published_time": "7.5" }"""));
        Assert.Equal("急募", Room.comment);
        world.Core.currentMatchingVO = RecordBinder.Read<MatchingVO>("""{ "id": 1, "players_json": [{ "id": 5 }] }""");
        // "ready" is missing here. The units that did come must not be taken over before the
        // exception, so the party of player 5 stays empty.
        Assert.Throws<FormatException>(() =>
            InRoom("""{ "command_type": "set_ready", "player_id": 5, "leader_index": 2, "units": [{ "id": 8 }] }""")
        );
        Assert.Empty(world.Core.currentMatchingVO.FindPlayer(5)!.partyUnitVOs);
    }

    [Fact]
    public void The_list_of_rooms_follows_the_server_and_leaves_old_news_alone()
    {
        List("""{ "command_type": "new", "id": 1, "published_time": 5, "member_count": 1, "raid_code": "moth" }""");
        // Published at 4, before the 5 that the room already has, so it is dropped: the member
        // count stays 1 and no callback runs.
        List("""{ "command_type": "new", "id": 1, "published_time": 4, "member_count": 3 }""");
        Assert.Equal((1, 1, 0), (Room.member_count, roomChanges, memberChanges));
        List("""{ "command_type": "update_member", "matching_id": 1, "published_time": 6, "member_count": 2 }""");
        // The time may come as text too, and "7.5" must count as later than 6.
        List("""{ "command_type": "update_comment", "matching_id": 1, "published_time": "7.5", "comment": "急募" }""");
        Assert.Equal((2, "急募", 2), (Room.member_count, Room.comment, memberChanges));
        Assert.True(world.Core.isExistenceMatchingList.Value);

        // No room has the id 9, so this passes without a callback. Only the next delete raises
        // roomChanges from 1 to 2.
        List("""{ "command_type": "delete", "matching_id": 9 }""");
        List("""{ "command_type": "delete", "matching_id": 1 }""");
        Assert.Equal((0, 2), (world.Core.currentMatchingList.Count, roomChanges));
        Assert.False(world.Core.isExistenceMatchingList.Value);
    }

    [Fact]
    public void A_room_that_asks_for_a_higher_rank_is_not_listed()
    {
        world.Core.playerVO.rank = 59;
        List("""{ "command_type": "new", "id": 1, "raid_code": "dragon" }""");
        Assert.Equal((0, 0, false), (world.Core.currentMatchingList.Count, roomChanges, world.Core.isExistenceMatchingList.Value));
    }

    [Fact]
    public void The_room_knows_who_comes_and_goes()
    {
        var room = world.Core.currentMatchingVO = RecordBinder.Read<MatchingVO>(
            """{ "id": 1, "member_count": 1, "players_json": [{ "id": 1 }] }"""
        );
        const string guest = """{ "command_type": "join", "player": { "id": 5 }, "leader_index": 2, "units": [{ "id": 8 }, null] }""";
        InRoom(guest);
        // The same guest joins twice, as when a message is repeated. He is counted once, so there
        // are two members and not three.
        InRoom(guest);
        Assert.Equal((2, 2), (room.member_count, room.reactiveRaidPlayerVOs.Count));
        // An empty place in the party stays as null, so that the later units keep their positions.
        Assert.Equal([8, null], room.FindPlayer(5)!.partyUnitVOs.Select(unit => unit?.id));

        InRoom("""{ "command_type": "set_ready", "player_id": 5, "ready": true, "leader_index": 0, "units": [] }""");
        Assert.True(room.FindPlayer(5)!.ready);
        InRoom("""{ "command_type": "kick", "player_id": 5 }""");
        Assert.Null(room.FindPlayer(5));
        // Unlike the kick of player 5, this one leaves the count at 1 and shows in the status of
        // the room instead.
        InRoom("""{ "command_type": "kick", "player_id": 1 }""");
        Assert.Equal((1, MatchingVO.STATUS_KICKED), (room.member_count, room.reactiveStatus.Value));
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// News for the player carries its command beside an inner "info" object, whereas Handle puts
    /// the fields and their command_type straight into "data".
    /// </summary>
    private static void Tell(string command, string info) =>
        _ = new PlayerEventHandler(
            new JObject
            {
                ["data"] = new JObject { ["command"] = command, ["info"] = JObject.Parse(info) },
            }
        );

    /// <summary>
    /// Also asserts that exactly one room is listed, so a duplicate or a missing room fails
    /// wherever this is read.
    /// </summary>
    private MatchingVO Room => Assert.Single(world.Core.currentMatchingList);

    private void List(string data) => Handle(MatchingEventHandler.MATCHING_LIST_EVENT, data);

    private void InRoom(string data) => Handle(MatchingEventHandler.MATCHING_INFO_EVENT, data);

    private void Handle(string eventName, string data) =>
        _ = new MatchingEventHandler(
            eventName,
            new JObject { ["data"] = JObject.Parse(data) },
            () => memberChanges++,
            () => roomChanges++,
            null,
            null,
            null
        );
}
