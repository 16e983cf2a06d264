using LocalServer.Raids;
using LocalServer.Requests;

namespace LocalServer.Residents;

/// <summary>
/// Residents as guests in the rooms of others. They come, greet, get ready, and now and then one must go again. Each time that somebody in a room
/// is heard of, they have their turn.
/// </summary>
public static class Company
{
    private const int SoonestSeconds = 5;
    private const int LatestSeconds = 12;

    /// <summary>One in so many turns somebody is called away.</summary>
    private const int LeaveSeldom = 40;

    private static readonly string[] Greetings = ["stamp_0001", "stamp_0002", "stamp_0007", "stamp_0010"];

    public static void Keep(Call call, Room room)
    {
        foreach (var guest in room.Members.Skip(1).Where(member => member.IsResident && !member.Ghost).ToList())
            if (!guest.Ready)
                Soon(call, room, guest.PlayerId, GetReady);
            else if (call.World.ResidentsChance.Next(LeaveSeldom) == 0)
                Soon(call, room, guest.PlayerId, GoAgain);
        var waited = (call.Now - room.ChangedAt).TotalSeconds;
        if (
            room is { IsFull: false, IsListed: true, ClanCode: "" }
            && waited >= call.World.ResidentsChance.Next(SoonestSeconds, LatestSeconds)
        )
            Come(call, room);
        // The last one for whom all have waited may have gone, or the server was started again.
        Hosting.Await(call, room);
    }

    private static void Come(Call call, Room room)
    {
        if (Volunteers.Find(call, RaidEncounter.RaidOf(call, room.RaidCode)) is not { } resident)
            return;
        Rooms.Enter(call, room, Volunteers.Member(call, resident.Player, isReady: false));
        Soon(call, room, resident.Player.Id, Greet);
    }

    private static void Greet(Call call, Room room, int playerId) =>
        new RoomView(call).TellRoom(
            room,
            "stamp",
            playerId,
            new { StampName = Greetings[call.World.ResidentsChance.Next(Greetings.Length)] }
        );

    private static void GetReady(Call call, Room room, int playerId)
    {
        var member = room.Find(playerId)!;
        member.Ready = true;
        Rooms.TellOfParty(call, room, member);
        Hosting.Await(call, room);
    }

    /// <summary>As soon as all guests are ready the host may set out at any moment, and counts on whom he sees: then everybody stays.</summary>
    private static void GoAgain(Call call, Room room, int playerId)
    {
        if (room.Members.Skip(1).Any(static guest => !guest.Ready))
            Rooms.Leave(call, room, playerId);
    }

    /// <summary>Nobody acts at the very moment in which another does.</summary>
    private static void Soon(Call call, Room room, int playerId, Action<Call, Room, int> act)
    {
        var roomId = room.Id;
        call.World.Life.Plan(
            1 + call.World.ResidentsChance.Next(3),
            later =>
            {
                if (Rooms.Find(later, roomId) is { } there && there.Find(playerId) is not null)
                    act(later, there, playerId);
            },
            once: $"{act.Method.Name} {playerId} in {roomId}"
        );
    }
}
