using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Raids;

/// <summary>Those who fight a raid together. When it is over they meet again, in a new room for the same one.</summary>
public sealed class Comrades : Record
{
    private const int NoRoom = -1;

    public required int HallId { get; init; }

    /// <summary>As it was when they set out.</summary>
    public required Room Room { get; init; }

    /// <summary>0 before the first of them is back, and <see cref="NoRoom"/> when their host has gone elsewhere by then.</summary>
    public int NextRoomId { get; set; }

    /// <summary>Whether the company's time is noted in the raid's ranking already.</summary>
    public bool HasTime { get; set; }

    public override string Key() => KeyOf(HallId);

    public static void SetOut(Call call, int hallId, Room room)
    {
        // When the last of them is home, nobody looks for the others any more.
        foreach (var gone in call.Records.All<Comrades>().FindAll(known => call.Records.Find<HallBattle>(known.HallId) is null))
            call.Records.Remove(gone);
        call.Records.Add(new Comrades { HallId = hallId, Room = room });
    }

    public static Comrades? Of(Call call, int hallId) => call.Records.Find<Comrades>(KeyOf(hallId));

    /// <summary>Where the player of the call finds the others again. Nowhere if he can't go once more, or if their host can't.</summary>
    public Room? Meet(Call call, Row raid)
    {
        if (Room.IsLesson || !raid.IsOpen(call.Now))
            return null;
        if (NextRoomId == 0)
            NextRoomId = Reopen(call)?.Id ?? NoRoom;
        if (Rooms.Find(call, NextRoomId) is not { } next || next.Find(call.Player.Id) is null)
            return null;
        if (RaidEncounter.MissingEntry(call, call.Player, raid, isHost: next.OwnerId == call.Player.Id) is null)
            return next;
        Rooms.Leave(call, next, call.Player.Id);
        return null;
    }

    private static string KeyOf(int hallId) => $"{hallId}";

    private Room? Reopen(Call call) =>
        Rooms.OpenAgain(
            call,
            new Room
            {
                RaidCode = Room.RaidCode,
                ClanCode = Room.ClanCode,
                SecretKey = Room.SecretKey,
                Initiated = Room.Initiated,
                Comment = Room.Comment,
                ClosesAt = call.Now.AddMinutes(Room.MinutesOpen),
                ChangedAt = call.Now,
                Members = Room.Members.ConvertAll(member => new Member
                {
                    PlayerId = member.PlayerId,
                    UnitIds = member.UnitIds,
                    LeaderIndex = member.LeaderIndex,
                    PassiveAbilityCode = member.PassiveAbilityCode,
                    IsResident = member.IsResident,
                    // A resident who hosts waits for the others alone.
                    Ready = member.IsResident && member.PlayerId == Room.OwnerId,
                    Inspected = member.IsResident,
                    SeenAt = call.Now,
                }),
            },
            HallId
        );
}
