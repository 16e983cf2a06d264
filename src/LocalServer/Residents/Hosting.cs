using LocalServer.Battles;
using LocalServer.Chat;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Raids;
using LocalServer.Requests;
using Newtonsoft.Json.Linq;

namespace LocalServer.Residents;

/// <summary>A resident as the host of a raid.</summary>
public static class Hosting
{
    private const int MostRooms = 4;

    /// <summary>Opens a room for a raid that he can enter, and calls the others.</summary>
    public static void Open(Call call, Player player, JObject row)
    {
        call.Become(player);
        if (Rooms.Of(call) is not null || Rooms.All(call).Count >= MostRooms)
            return;
        var raids = call
            .Masters.All("quest_masters")
            .Where(quest => quest.Number("target_kind") == Rooms.RaidQuest && quest.IsOpen(call.Now))
            .Select(quest => RaidEncounter.RaidOf(call, quest.Texts("target_codes").First()))
            .Where(raid => raid.IsOpen(call.Now) && raid.Number("required_rank") <= player.Rank)
            .ToList();
        if (raids.Count == 0)
            return;
        var comments = call.Masters.All("raid_comment_masters").Where(comment => comment.Text("temper") == row.Text("temper")).ToList();
        RoomRoutes.Open(
            call,
            raids[call.World.Chance.Next(raids.Count)],
            new Member
            {
                PlayerId = player.Id,
                UnitIds = call.Records.Of<StoredParty>(player.Id)[0].UnitIds,
                Ready = true,
                Ghost = true,
            },
            comments[call.World.Chance.Next(comments.Count)].Text("comment")
        );
        Smalltalk.Say(call, player, row, "raid_call", Channel.Raid);
    }

    /// <summary>Begins when all are ready.</summary>
    public static void Begin(Call call, int roomId)
    {
        if (Rooms.All(call).Find(room => room.Id == roomId) is not { } room || !room.Members.TrueForAll(member => member.Ready))
            return;
        var host = call.Records.Find<Player>(room.OwnerId)!;
        call.Become(host);
        // He has always set something aside for a raid.
        var (item, count) = RaidEncounter.Price(call, RaidEncounter.RaidOf(call, room.RaidCode), isHost: true);
        Inventory.Put(call.Records, host.Id, item, count, call.Now);
        BattleRoutes.Begin(call, Order.ForRaid(room.RaidCode, room.Members[0].UnitIds));
    }
}
