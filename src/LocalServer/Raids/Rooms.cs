using LocalServer.Battles;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;

namespace LocalServer.Raids;

/// <summary>
/// The open rooms: who is in which, and what all hear of it. A player has one seat in one of them, whoever seats him; residents may host several.
/// </summary>
public static class Rooms
{
    /// <summary>Whoever comes back from a battle has its results to read first.</summary>
    private const int SecondsToReturn = 120;

    /// <summary>How many polls of a client can get lost before its player counts as gone.</summary>
    private const int MissedPolls = 3;

    /// <summary>Whoever asks for the rooms closes those whose time is over: nobody else watches the clock.</summary>
    public static List<Room> All(Call call)
    {
        foreach (var old in call.Records.All<Room>().Where(room => room.ClosesAt <= call.Now))
            Close(call, old);
        return call.Records.All<Room>();
    }

    public static Room? Find(Call call, int id) => All(call).Find(room => room.Id == id);

    /// <summary>The room that the player is in.</summary>
    public static Room? Of(Call call) => Of(call, call.Player.Id);

    public static Room Own(Call call) => Of(call) ?? throw new Refusal("この部屋は、もうありません。");

    public static Room Open(Call call, Room room)
    {
        GetUp(call, room.Members[0]);
        return Add(call, room);
    }

    /// <summary>Opens the next room for those who come from the same battle. Who has gone elsewhere since is not called away from there.</summary>
    /// <returns>Nothing when that is their host.</returns>
    public static Room? OpenAgain(Call call, Room room, int hallId)
    {
        var host = room.OwnerId;
        room.Members.RemoveAll(member => !member.IsResident && IsElsewhere(call, member, hallId));
        if (room.Find(host) is null)
            return null;
        // Residents who have sat down elsewhere meanwhile come from there, unless a player is with them.
        foreach (var other in All(call).FindAll(static other => other.Members.TrueForAll(static member => member.IsResident)))
            if (other.Members.Exists(member => room.Find(member.PlayerId) is not null))
                Close(call, other);
        return Add(call, room);
    }

    /// <summary>Brings the room back to those who have cleared their list.</summary>
    public static void CallAgain(Call call, Room room)
    {
        var view = new RoomView(call);
        view.TellList(room, "recruitment_again", view.Of(room));
    }

    public static void Enter(Call call, Room room, Member member)
    {
        var view = new RoomView(call);
        if (room.Members.FindIndex(kept => kept.PlayerId == member.PlayerId && !kept.Inspected) is >= 0 and var seat)
        {
            room.Members[seat] = member;
            TellOfParty(call, room, member);
            view.TellRoom(room, "inspected", member.PlayerId, new { });
            return;
        }
        GetUp(call, member);
        room.Members.Add(member);
        room.ChangedAt = call.Now;
        view.TellRoom(
            room,
            "join",
            member.PlayerId,
            new
            {
                Player = view.Profile(member),
                Units = view.Units(member),
                member.LeaderIndex,
            }
        );
        view.TellList(room, "update_member", view.Parties(room));
    }

    public static void TellOfParty(Call call, Room room, Member member)
    {
        var view = new RoomView(call);
        view.TellRoom(
            room,
            "set_ready",
            member.PlayerId,
            new
            {
                Units = view.Units(member),
                member.LeaderIndex,
                member.Ready,
            }
        );
        view.TellList(room, "update_member", view.Parties(room));
    }

    /// <summary>The player is in no room any more.</summary>
    public static void Leave(Call call)
    {
        // Older games have seated players in several.
        while (Of(call) is { } room)
            Leave(call, room, call.Player.Id);
    }

    /// <summary>A guest goes alone; with the host the room is gone.</summary>
    /// <param name="isSentAway">He does not go by himself: he must hear of it too.</param>
    public static void Leave(Call call, Room room, int playerId, bool isSentAway = false)
    {
        var view = new RoomView(call);
        if (room.OwnerId == playerId)
        {
            view.TellRoom(room, "quit", playerId, new { });
            Close(call, room);
            return;
        }
        room.Members.RemoveAll(member => member.PlayerId == playerId);
        room.ChangedAt = call.Now;
        view.TellRoom(room, isSentAway ? "kick" : "leave", playerId, new { });
        ShowOut(call, room, playerId);
        view.TellList(room, "update_member", view.Parties(room));
    }

    /// <summary>Takes leave of those whose clients have fallen silent.</summary>
    /// <returns>Whether the room is still there.</returns>
    public static bool DropSilent(Call call, Room room)
    {
        foreach (var gone in room.Members.Where(member => IsGone(call, member)).ToList())
        {
            Leave(call, room, gone.PlayerId, isSentAway: true);
            if (room.OwnerId == gone.PlayerId)
                return false;
        }
        return true;
    }

    /// <summary>Takes the room off the list. Where it stood, another one will open.</summary>
    public static void Close(Call call, Room room)
    {
        new RoomView(call).TellList(room, "delete", new { });
        foreach (var member in room.Members)
            ShowOut(call, room, member.PlayerId);
        call.Records.Remove(room);
        call.World.Life.Plan(1 + call.World.ResidentsChance.Next(5), Hosting.KeepRoomsOpen, once: nameof(Hosting.KeepRoomsOpen));
    }

    /// <summary>The last rooms close with their raid: all see how long there is still to choose a party.</summary>
    private static Room Add(Call call, Room room)
    {
        if (RaidEncounter.RaidOf(call, room.RaidCode).Time("end_at") is { } end && end < room.ClosesAt)
            room.ClosesAt = end;
        call.Records.Add(room);
        new RoomView(call).TellList(room, "new", new RoomView(call).Of(room));
        return room;
    }

    private static Room? Of(Call call, int playerId) => All(call).Find(room => room.Find(playerId) is not null);

    /// <summary>Who waits in a room can't go into another. A room that he has not come back to after a battle does not hold him.</summary>
    private static void GetUp(Call call, Member member)
    {
        if (member.IsResident || Of(call, member.PlayerId) is not { } old)
            return;
        if (old.Find(member.PlayerId)!.Inspected)
            throw new Refusal("もう、別の部屋にいます。");
        Leave(call, old, member.PlayerId);
    }

    private static bool IsElsewhere(Call call, Member member, int hallId) =>
        Of(call, member.PlayerId) is not null || (StoredBattle.Of(call.Records, member.PlayerId) is { } own && own.HallId != hallId);

    /// <summary>Ends the player's listening to the room's channel.</summary>
    private static void ShowOut(Call call, Room room, int playerId)
    {
        var (channel, playerCh) = (RoomView.ChannelOf(room), call.Records.Find<Player>(playerId)!.PlayerCh);
        call.Afterwards(world => world.Channels.Exclude(channel, playerCh));
    }

    private static bool IsGone(Call call, Member member)
    {
        if (member.IsResident)
            return false;
        var patience = member.Inspected ? MissedPolls * call.Masters.Settings.Number("matching_poll_interval") : SecondsToReturn;
        // While the server was away nobody could be heard.
        var seen = member.SeenAt > call.World.StartedAt ? member.SeenAt : call.World.StartedAt;
        return seen.AddSeconds(patience) < call.Now;
    }
}
