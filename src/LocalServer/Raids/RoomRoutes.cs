using LocalServer.Battles;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Units;
using Newtonsoft.Json.Linq;

namespace LocalServer.Raids;

/// <summary>The rooms before a raid: who hosts, who comes, who is ready.</summary>
public sealed class RoomRoutes : Subject
{
    private const int MinutesOpen = 10;
    private const int HostsDelaySeconds = 3;
    private const int LongestComment = 40;
    private const int LongestKey = 20;

    public override void Add(Routes routes)
    {
        routes.Post("matchings/secret_key_check", CheckKey);
        routes.Post("matchings", Create);
        routes.Read("matchings/secret", FindSecret);
        routes.Post("matchings/{}/join", Join);
        routes.Post("matchings/{}/quick_join", Join);
        routes.Post("matchings/{}/ghost_join", CallGhost);
        routes.Post("matchings/poll", call => Rooms.Own(call) is { } room ? new { MatchingId = room.Id } : null);
        routes.Post("matchings/update_comment", Comment);
        routes.Post("matchings/stamp", Stamp);
        routes.Post("matchings/set_ready", SetReady);
        routes.Read("matchings/all_ready", call => new { Ready = Rooms.Own(call).Members.TrueForAll(member => member.Ready) });
        routes.Post("matchings/inspect", Inspect);
        routes.Post("matchings/cancel", Leave);
        routes.Post("matchings/quit", Leave);
        routes.Post("matchings/recruitment_again", Announce);
        routes.Post("matchings/open_possible_enemy_list", ListRaids);
    }

    public override object AtLogin(Call call) =>
        new { Matchings = Rooms.All(call).Where(room => room is { SecretKey: "", Status: RoomStatus.Open }).Select(new RoomView(call).Of) };

    public override Encounter? EncounterOf(Call call, int partyKind, string code) =>
        call.Masters.Find("raid_masters", code) is null ? null : new RaidEncounter();

    private static object? CheckKey(Call call)
    {
        var key = call.Values.Text("secret_key");
        if (key.Length is 0 or > LongestKey || !key.IsReadable())
            throw new Refusal($"合言葉は、1文字から{LongestKey}文字までです。");
        if (Rooms.All(call).Exists(room => room.SecretKey == key))
            throw new Refusal("この合言葉は、もう使われています。");
        return null;
    }

    private static object Create(Call call)
    {
        var values = call.Values;
        var quest = call.Masters.Find("quest_masters", values.Text("code")) ?? throw Refusal.Unreadable("code");
        if (quest.Number("target_kind") != Rooms.RaidQuest)
            throw Refusal.Unreadable("code");
        new Journey(call).Admit(quest);
        var raid = RaidEncounter.RaidOf(call, quest.Texts("target_codes").First());
        AdmitTo(call, raid, isHost: true);
        if (Rooms.Of(call) is not null)
            throw new Refusal("もう、別の部屋にいます。");
        if (values.OptionalText("secret_key") is { Length: > 0 })
            CheckKey(call);
        return Open(call, raid, Member(call), values.OptionalText("comment") ?? "", values.OptionalText("secret_key") ?? "");
    }

    /// <summary>Opens a room and tells of it; one with a pass phrase is not on the list.</summary>
    public static object Open(Call call, JObject raid, Member host, string comment, string secretKey = "")
    {
        var room = call.Records.Add(
            new Room
            {
                RaidCode = raid.Text("code"),
                SecretKey = secretKey,
                Comment = Shown(comment),
                ClosesAt = call.Now.AddMinutes(MinutesOpen),
                Members = [host],
            }
        );
        var view = new RoomView(call);
        var shown = view.Of(room);
        if (secretKey.Length == 0)
            view.TellList(room, "new", shown.DeepClone());
        return shown;
    }

    private static object FindSecret(Call call)
    {
        var key = call.Values.Text("secret_key");
        var room = Rooms.All(call).Find(room => key.Length > 0 && room.SecretKey == key)
            ?? throw new Refusal("この合言葉の部屋は、ありません。");
        return new RoomView(call).Of(room);
    }

    private static object Join(Call call)
    {
        var room = Rooms.All(call).Find(room => room.Id == call.Id);
        if (room is null || room.Status != RoomStatus.Open)
            throw new Refusal("この部屋は、もうありません。");
        if (room.Members.Count >= Room.MostMembers)
            throw new Refusal("この部屋は、いっぱいです。");
        if (Rooms.Of(call) is not null)
            throw new Refusal("もう、別の部屋にいます。");
        AdmitTo(call, RaidEncounter.RaidOf(call, room.RaidCode), isHost: false);
        Enter(call, room, Member(call));
        return new RoomView(call).Of(room);
    }

    private static object? CallGhost(Call call)
    {
        var room = Rooms.Own(call);
        if (room.OwnerId != call.Player.Id || room.Members.Count >= Room.MostMembers)
            throw new Refusal("今は、呼べません。");
        var needed = RaidEncounter.RaidOf(call, room.RaidCode).Number("required_rank");
        var willing = Neighbourhood
            .Awake(call.Records, call.Masters, call.Now)
            .Where(resident => resident.Row.Number("raid") > 0 && resident.Player.Rank >= needed && room.Find(resident.Player.Id) is null)
            .ToList();
        if (willing.Count == 0)
            throw new Refusal("この時間は、みんな眠っています。");
        var (player, _) = willing[call.World.Chance.Next(willing.Count)];
        var party = call.Records.Of<StoredParty>(player.Id)[0];
        Enter(
            call,
            room,
            new Member
            {
                PlayerId = player.Id,
                UnitIds = party.UnitIds,
                Ready = true,
                Ghost = true,
            }
        );
        return null;
    }

    private static void Enter(Call call, Room room, Member member)
    {
        room.Members.Add(member);
        var view = new RoomView(call);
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

    private static object? Comment(Call call)
    {
        var room = Rooms.Own(call);
        if (room.OwnerId != call.Player.Id)
            throw new Refusal("部屋の主だけが、書けます。");
        room.Comment = Shown(call.Values.OptionalText("comment") ?? "");
        var time = call.World.Settings.Time.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0;
        new RoomView(call).TellList(room, "update_comment", new { room.Comment, PublishedTime = time.ToString("0.000") });
        return null;
    }

    private static object? Stamp(Call call)
    {
        var name = call.Values.Text("stamp_name");
        if (!call.Masters.All("stamp_masters").Any(stamp => stamp.Text("name") == name))
            throw Refusal.Unreadable("stamp_name");
        new RoomView(call).TellRoom(Rooms.Own(call), "stamp", call.Player.Id, new { StampName = name });
        return null;
    }

    private static object? SetReady(Call call)
    {
        var room = Rooms.Own(call);
        var member = room.Find(call.Player.Id)!;
        var values = call.Values;
        var ids = values.Numbers("unit_ids").Take(Layout.Places).ToList();
        if (ids.Count == Layout.Places && ids.Exists(id => id != 0))
        {
            Expedition.Choose(call, ids, mostParties: 1, int.MaxValue);
            member.UnitIds = ids;
        }
        if (values.Objects("leaders") is [var leader, ..])
        {
            member.LeaderIndex = Math.Clamp(leader.Number("leader_index", 0), -1, Layout.Places - 1);
            var passive = leader.OptionalText("selected_passive_ability_code") ?? "";
            var head = member.LeaderIndex < 0 ? 0 : member.UnitIds[member.LeaderIndex];
            member.PassiveAbilityCode =
                head != 0 && Fighters.LeaderPassives(call.Records.Find<Unit>(head)!, call.Masters).Contains(passive) ? passive : "";
        }
        member.Ready = values.Flag("ready");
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
        if (Neighbourhood.RowOf(call.Records, call.Masters, room.OwnerId) is not null && room.Members.TrueForAll(guest => guest.Ready))
            call.World.Life.Plan(HostsDelaySeconds, later => Hosting.Begin(later, room.Id));
        return null;
    }

    private static object? Inspect(Call call)
    {
        var room = Rooms.Own(call);
        room.Find(call.Player.Id)!.Inspected = true;
        new RoomView(call).TellRoom(room, "inspected", call.Player.Id, new { });
        return null;
    }

    /// <summary>A guest leaves alone; with the host the room is gone.</summary>
    private static object? Leave(Call call)
    {
        if (Rooms.Of(call) is not { } room)
            return null;
        var view = new RoomView(call);
        if (room.OwnerId == call.Player.Id)
        {
            view.TellRoom(room, "quit", call.Player.Id, new { });
            Rooms.Close(call, room);
            return null;
        }
        room.Members.RemoveAll(member => member.PlayerId == call.Player.Id);
        view.TellRoom(room, "leave", call.Player.Id, new { });
        view.TellList(room, "update_member", view.Parties(room));
        return null;
    }

    private static object? Announce(Call call)
    {
        var room = Rooms.Own(call);
        if (room.OwnerId != call.Player.Id)
            throw new Refusal("部屋の主だけが、募集できます。");
        new RoomView(call).TellList(room, "recruitment_again", new RoomView(call).Of(room));
        return null;
    }

    private static object ListRaids(Call call) =>
        call.Masters.All("raid_masters").Where(raid => raid.IsOpen(call.Now) && raid.Number("required_rank") <= call.Player.Rank);

    private static void AdmitTo(Call call, JObject raid, bool isHost)
    {
        if (!raid.IsOpen(call.Now) || raid.Number("required_rank") > call.Player.Rank)
            throw new Refusal("このレイドには、まだ入れません。");
        var (item, count) = RaidEncounter.Price(call, raid, isHost);
        if (item.Length > 0 && Inventory.Count(call, item) < count)
            throw new Refusal($"{Inventory.Row(call.Masters, item).Text("name")}が足りません。");
    }

    /// <summary>The player as he comes: with his party, or without one yet.</summary>
    private static Member Member(Call call)
    {
        var ids = call.Values.Numbers("unit_ids").Take(Layout.Places).ToList();
        if (ids.Exists(id => id != 0))
            Expedition.Choose(call, ids, mostParties: 1, int.MaxValue);
        while (ids.Count < Layout.Places)
            ids.Add(0);
        return new Member { PlayerId = call.Player.Id, UnitIds = ids };
    }

    private static string Shown(string comment) => new([.. comment.Where(letter => !char.IsControl(letter)).Take(LongestComment)]);
}
