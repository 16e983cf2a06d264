/*
 * Turns a room into the fields that clients read, and sends news of it over two kinds of channel:
 * one for each room, and lists shared by all or by a clan. The full view joins the room's own
 * fields with those of its parties, which Rooms also sends alone when only the members or their
 * parties change. Records are read afresh on each call, so change the room first and build the
 * details after.
 */
using LocalServer.Cards;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Raids;

/// <summary>A room as clients read it, and what its channels say.</summary>
public sealed class RoomView(Call call)
{
    /// <summary>
    /// Begins like a room's channel but can't be mistaken for one, as a room's number follows
    /// there.
    /// </summary>
    public const string ListChannel = "/matching/list/";
    public const string RoomChannel = "/matching/";

    /// <summary>The kinds of fighters that a room counts, by their numbers in the rows.</summary>
    private static readonly Dictionary<string, string> Kinds = new()
    {
        ["01"] = "shield",
        ["02"] = "sword",
        ["03"] = "spear",
        ["11"] = "dagger",
        ["12"] = "knuckle",
        ["13"] = "bow",
        ["21"] = "hammer",
        ["22"] = "great_sword",
        ["23"] = "sickle",
        ["31"] = "book",
        ["32"] = "orb",
        ["41"] = "stick",
        ["42"] = "spirit",
    };

    /// <summary>
    /// Rooms shuts players out by this same name, so telling and excluding must both take it from
    /// here.
    /// </summary>
    public static string ChannelOf(Room room) => $"{RoomChannel}{room.Id}";

    /// <summary>Where the room is announced: to all, or to its clan.</summary>
    public static string ListOf(Room room) => ListOf(room.ClanCode);

    /// <summary>
    /// An empty code gives "/matching/list/general", the code "abc" gives "/matching/list/abc".
    /// </summary>
    public static string ListOf(string clanCode) => ListChannel + (clanCode.Length > 0 ? clanCode : "general");

    public Fields Of(Room room)
    {
        var owner = call.Records.Find<Player>(room.OwnerId)!;
        // The member lists all run in the order of the seats, so equal indexes mean the same
        // member. The seconds left lose their fraction and stop at 0: 59.9 gives 59.
        return Json.Join(
            new
            {
                room.Id,
                room.OwnerId,
                OwnerName = owner.Name,
                OwnerRank = owner.Rank,
                OwnerGroup = owner.Group,
                OwnerScoreAttackCrownKind = owner.ScoreAttackCrownKind,
                room.RaidCode,
                room.ClanCode,
                LeftSec = Math.Max(0, (int)(room.ClosesAt - call.Now).TotalSeconds),
                room.SecretKey,
                room.Comment,
                BeginnerBonusCount = RaidEncounter.HostedBefore(call, room),
                Status = (int)room.Status,
                MemberIds = room.Members.Select(member => member.PlayerId),
                LeaderIndexes = room.Members.Select(member => member.LeaderIndex),
                PassiveAbilityCodes = room.Members.Select(member => member.PassiveAbilityCode),
                PlayersJson = room.Members.Select(Profile),
            },
            Parties(room)
        );
    }

    /// <summary>What the list shows of those who are in it.</summary>
    public object Parties(Room room)
    {
        // An id of 0 is an empty place and has no unit to look up.
        var ids = room.Members.SelectMany(static member => member.UnitIds).Where(static id => id != 0);
        // Two shields and a bow give shield 2 and bow 1; a kind that nobody brings has no entry.
        var counts = ids.CountBy(id => KindOf(call.Records.Find<Unit>(id)!.UnitCode));
        return new
        {
            MemberCount = room.Members.Count,
            PartyUnitsJson = room.Members.SelectMany(Units),
            UnitKindCounts = counts.ToDictionary(count => count.Key, count => count.Value),
            PublishedTime = call.World.UnixMilliseconds / 1000.0,
        };
    }

    public object Profile(Member member) =>
        Json.Join(
            Players.Profile.Public(call.Records.Find<Player>(member.PlayerId)!),
            new
            {
                member.Ready,
                member.Inspected,
                member.Ghost,
            }
        );

    /// <summary>The four places of a member's party; nothing where one is empty.</summary>
    public IEnumerable<Fields?> Units(Member member)
    {
        // Fetched once for the member and shared by his units.
        var weapons = call.Records.Of<Weapon>(member.PlayerId);
        var collected = CollectBonus.Totals(call.Records, call.Masters, member.PlayerId);
        // Empty places stay as nulls to keep the positions: 5, 0, 8 gives unit, null, unit.
        return member.UnitIds.Select(id => id == 0 ? null : UnitOf(call.Records.Find<Unit>(id)!, weapons, collected));
    }

    /// <summary>As whoever looks for a room hears of it.</summary>
    public Fields Announcement(Room room) => News(room, "new", Of(room));

    /// <summary>Of a room that is not for all nobody outside hears anything.</summary>
    public void TellList(Room room, string command, object details)
    {
        // This holds for "delete" too: an unlisted room closes without a word to the list.
        if (room.IsListed)
            call.Tell(ListOf(room), News(room, command, details));
    }

    /// <summary>
    /// Goes out for unlisted rooms as well. The id says whom the news is about, not who receives
    /// it.
    /// </summary>
    public void TellRoom(Room room, string command, int playerId, object details) =>
        call.Tell(ChannelOf(room), Json.Join(new { CommandType = command, PlayerId = playerId }, details));

    /// <summary>
    /// A list carries many rooms, so its news must name the one it means.
    /// </summary>
    private static Fields News(Room room, string command, object details) =>
        Json.Join(new { CommandType = command, MatchingId = room.Id }, details);

    private Fields UnitOf(Unit unit, List<Weapon> weapons, Dictionary<string, int> collected)
    {
        // The list holds the player's weapons, whichever unit has them; only this unit's are kept.
        var carried = weapons.Where(weapon => weapon.UnitId == unit.Id).ToList();
        return Json.Join(
            unit,
            new
            {
                PlayerName = call.Records.Find<Player>(unit.PlayerId)!.Name,
                WeaponsInfo = carried,
                WeaponsInfoForMatching = carried,
                PlayerMemorialCollectBonus = collected,
                Supporters = Array.Empty<object>(),
                SpecialLevelGroup = Fighters.SpecialLevelGroup(unit, call.Masters),
            }
        );
    }

    /// <summary>
    /// A kind without an entry in the table throws, so a new one must be added there first.
    /// </summary>
    private string KindOf(string unitCode) => Kinds[call.Masters.Get("unit_masters", unitCode).Text("kind")];
}
