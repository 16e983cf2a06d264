using LocalServer.Requests;

namespace LocalServer.Raids;

/// <summary>The open rooms, and who is in which.</summary>
public static class Rooms
{
    public const int RaidQuest = 3;

    public static List<Room> All(Call call)
    {
        foreach (var old in call.Records.All<Room>().Where(room => room.ClosesAt <= call.Now))
            Close(call, old);
        return call.Records.All<Room>();
    }

    /// <summary>The room that the player is in.</summary>
    public static Room? Of(Call call) => All(call).Find(room => room.Find(call.Player.Id) is not null);

    public static Room Own(Call call) => Of(call) ?? throw new Refusal("この部屋は、もうありません。");

    /// <summary>Takes the room off the list.</summary>
    public static void Close(Call call, Room room)
    {
        new RoomView(call).TellList(room, "delete", new { });
        call.Records.Remove(room);
    }
}
