using LocalServer.Battles;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Quests;
using LocalServer.Raids;
using LocalServer.Requests;

namespace LocalServer.Residents;

/// <summary>Residents as hosts of raids: whoever looks for a room finds one.</summary>
public static class Hosting
{
    /// <summary>A room that closes sooner is no room for somebody who has still to choose his party.</summary>
    private const int SecondsToJoin = 60;

    /// <summary>Rooms do not all close at once.</summary>
    private const int FewestMinutes = 4;

    private const int HostsDelaySeconds = 3;

    /// <summary>In a minute one host in so many calls again.</summary>
    private const int CallSeldom = 2;

    /// <summary>Keeps rooms open for each player who is connected.</summary>
    public static void KeepRoomsOpen(Call call)
    {
        foreach (var player in call.Records.All<Player>().Where(player => call.World.Channels.HasListeners(player.PlayerCh)))
            KeepRoomsOpen(call, player);
    }

    /// <summary>For each raid that the player may enter there is a room with a place for him.</summary>
    public static void KeepRoomsOpen(Call call, Player player)
    {
        var open = Rooms
            .All(call)
            .Where(room =>
                room.IsListed && room.ClanCode.Length == 0 && !room.IsFull && room.ClosesAt >= call.Now.AddSeconds(SecondsToJoin)
            )
            .Select(room => room.RaidCode)
            .ToHashSet();
        var journey = new Journey(call.Records, call.Masters, player.Id, call.Now);
        foreach (
            var raid in call.Masters.All("quest_masters").Where(IsFor).Select(quest => RaidOf(quest)).DistinctBy(raid => raid.Text("code"))
        )
            if (
                raid.IsOpen(call.Now)
                && raid.IsOpen(call.Now.AddSeconds(SecondsToJoin))
                && raid.Number("required_rank") <= player.Rank
                && !open.Contains(raid.Text("code"))
            )
                Open(call, raid);

        bool IsFor(Row quest) =>
            (QuestTarget)quest.Number("target_kind") == QuestTarget.Raid
            && quest.Text("code") != RaidEncounter.Lesson
            && !RaidEncounter.IsForAlliances(RaidOf(quest))
            && journey.Obstacle(quest) is null;

        Row RaidOf(Row quest) => RaidEncounter.RaidOf(call, quest.Texts("target_codes").First());
    }

    /// <summary>Now and then a host who still has a place looks for people once more.</summary>
    public static void CallAgain(Call call)
    {
        foreach (var room in Rooms.All(call))
            if (
                room is { Status: RoomStatus.Open, IsListed: true, IsFull: false }
                && room.Members[0].IsResident
                && call.World.ResidentsChance.Next(CallSeldom) == 0
            )
                Rooms.CallAgain(call, room);
    }

    /// <summary>Begins when all are ready.</summary>
    public static void Await(Call call, Room room)
    {
        var roomId = room.Id;
        if (room.Members[0].IsResident && CanSetOut(room))
            call.World.Life.Plan(HostsDelaySeconds, later => Begin(later, roomId), once: $"begin {roomId}");
    }

    /// <summary>A host sets out only with company, and when all are ready.</summary>
    private static bool CanSetOut(Room room) =>
        room.Members.Count > 1 && room.Members.TrueForAll(static member => member is { Ready: true, Inspected: true });

    private static void Open(Call call, Row raid)
    {
        if (Volunteers.Find(call, raid) is not ({ } host, { } row))
            return;
        var chance = call.World.ResidentsChance;
        var comments = call.Masters.All("raid_comment_masters").Where(comment => comment.Text("temper") == row.Text("temper")).ToList();
        Rooms.Open(
            call,
            new Room
            {
                RaidCode = raid.Text("code"),
                Comment = comments[chance.Next(comments.Count)].Text("comment"),
                ClosesAt = call.Now.AddSeconds(chance.Next(FewestMinutes * 60, Room.MinutesOpen * 60)),
                Members = [Volunteers.Member(call, host, isReady: true)],
            }
        );
        // He asks for company in the chat for one room in three.
        if (chance.Next(3) == 0)
            Smalltalk.Say(call, host, row, "raid_call", ChatChannel.Raid);
    }

    private static void Begin(Call call, int roomId)
    {
        if (Rooms.Find(call, roomId) is not { } room || !CanSetOut(room))
            return;
        var host = call.Records.Find<Player>(room.OwnerId)!;
        call.Become(host);
        // Residents collect nothing: he is given what a host has to bring.
        var (item, count) = RaidEncounter.Price(call, RaidEncounter.RaidOf(call, room.RaidCode), isHost: true);
        Inventory.Put(call.Records, host.Id, item, count, call.Now);
        BattleRoutes.Begin(call, Order.ForRaid(room.RaidCode, room.Members[0].UnitIds, room.Id));
    }
}
