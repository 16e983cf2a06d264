using Client.Tests.data;
using Newtonsoft.Json.Linq;
using Orvane.Proxy.Faye;
using Orvane.VO;
using Scenes.Guild;

namespace Client.Tests.net;

public sealed class EventHandlerTests : IDisposable
{
    private readonly TestWorld world = new();
    private int roomChanges;
    private int memberChanges;

    public EventHandlerTests() => world.LogIn();

    [Fact]
    public void News_for_the_player_changes_his_record()
    {
        var player = world.Core.playerVO;
        Tell("update_bp", """{ "bp": 3 }""");
        Tell("update_achievement", """{ "achievement": { "achievement_code": "a", "status": 1 } }""");
        Tell("update_achievement", """{ "achievement": { "achievement_code": "a", "status": 2 } }""");
        Tell("update_key_ring", """{ "id": 4, "level": 1, "passive_ability_codes": [7] }""");
        Tell("update_key_ring", """{ "id": 4, "level": 9, "passive_ability_codes": [] }""");

        Assert.Equal((3, 3), (player.bp, player.bpr.Value));
        Assert.Equal(1, Assert.Single(player.achievements).status);
        Assert.Equal([7], Assert.Single(player.key_rings).passiveAbilityCodes);
        Tell("destroy_key_ring", """{ "id": 4 }""");
        Assert.Empty(player.key_rings);

        static void Tell(string command, string info) =>
            _ = new PlayerEventHandler(
                new JObject
                {
                    ["data"] = new JObject { ["command"] = command, ["info"] = JObject.Parse(info) },
                }
            );
    }

    [Fact]
    public void The_list_of_rooms_follows_the_server_and_leaves_old_news_alone()
    {
        List("""{ "command_type": "new", "id": 1, "published_time": 5, "member_count": 1 }""");
        List("""{ "command_type": "new", "id": 1, "published_time": 4, "member_count": 3 }""");
        Assert.Equal((1, 1, 0), (Room.member_count, roomChanges, memberChanges));
        List("""{ "command_type": "update_member", "matching_id": 1, "published_time": 6, "member_count": 2 }""");
        List("""{ "command_type": "update_comment", "matching_id": 1, "published_time": "7.5", "comment": "急募" }""");
        Assert.Equal((2, "急募", 2), (Room.member_count, Room.comment, memberChanges));
        Assert.True(world.Core.isExistenceMatchingList.Value);

        List("""{ "command_type": "delete", "matching_id": 9 }""");
        List("""{ "command_type": "delete", "matching_id": 1 }""");
        Assert.Equal((0, 2), (world.Core.currentMatchingList.Count, roomChanges));
        Assert.False(world.Core.isExistenceMatchingList.Value);
    }

    [Fact]
    public void The_room_knows_who_comes_and_goes()
    {
        var room = world.Core.currentMatchingVO = RecordBinder.Read<MatchingVO>(
            """{ "id": 1, "member_count": 1, "players_json": [{ "id": 1 }] }"""
        );
        const string guest = """{ "command_type": "join", "player": { "id": 5 }, "leader_index": 2, "units": [{ "id": 8 }, null] }""";
        InRoom(guest);
        InRoom(guest);
        Assert.Equal((2, 2), (room.member_count, room.reactiveRaidPlayerVOs.Count));
        Assert.Equal([8, null], room.FindPlayer(5)!.partyUnitVOs.Select(unit => unit?.id));

        InRoom("""{ "command_type": "set_ready", "player_id": 5, "ready": true, "leader_index": 0, "units": [] }""");
        Assert.True(room.FindPlayer(5)!.ready);
        InRoom("""{ "command_type": "kick", "player_id": 5 }""");
        Assert.Null(room.FindPlayer(5));
        InRoom("""{ "command_type": "kick", "player_id": 1 }""");
        Assert.Equal((1, MatchingVO.STATUS_KICKED), (room.member_count, room.reactiveStatus.Value));
    }

    [Fact]
    public void The_guilds_hunt_follows_the_others_and_tells_everybodys_news()
    {
        world.Core.playerVO.id = 1;
        var stage = new Engine.Stage(new Engine.ManualTime());
        var screen = world.Core.currentGuildHuntScreen = new Engine.Node("Hunt", stage.Root).Add<GuildHuntScreen>();
        Tell("""{ "command_type": "update_hunting_enemy", "operator_id": 1, "enemy_hp": 5 }""");
        Assert.Equal(0, screen.Hunt.enemy_hp);
        Tell("""{ "command_type": "update_hunting_enemy", "operator_id": 2, "enemy_hp": 70, "enemy_barrier_hp": null }""");
        Tell("""{ "command_type": "update_hunging_item", "operator_id": 2, "item_num": 4 }""");
        for (int i = 0; i < 31; i++)
            Tell($$"""{ "command_type": "new_hunting_message", "operator_id": 1, "content": "{{i}}" }""");
        Assert.Equal((70, 0, 4), (screen.Hunt.enemy_hp, screen.Hunt.enemy_barrier_hp, screen.Hunt.item_num));
        Assert.Equal((30, "30"), (screen.Hunt.messages.Count, screen.Hunt.messages[^1].content));

        static void Tell(string data) => _ = new GuildEventHandler(new JObject { ["data"] = JObject.Parse(data) });
    }

    public void Dispose() => world.Dispose();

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
