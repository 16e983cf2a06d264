using LocalServer.Battles;
using LocalServer.Clans;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Residents;

namespace LocalServer.Raids;

/// <summary>The rooms before a raid: who hosts, who comes, who is ready.</summary>
public sealed class RoomRoutes : Subject
{
    /// <summary>Wrong phrases that a room hears before it opens to none any more; those of other hosts are among them.</summary>
    private const int MostGuesses = 100;

    public override void Add(Routes routes)
    {
        routes.Post("matchings/secret_key_check", CheckKey);
        routes.Post("matchings", Paced(Create));
        // Who has named the phrase may come in.
        routes.Get("matchings/secret", FindSecret);
        routes.Post("matchings/{}/join", Paced(Join));
        routes.Post("matchings/{}/quick_join", Paced(QuickJoin));
        routes.Post("matchings/{}/ghost_join", Paced(CallGhost));
        routes.Post("matchings/poll", Poll);
        routes.Post("matchings/update_comment", Paced(Comment));
        routes.Post("matchings/stamp", Paced(Stamp));
        routes.Post("matchings/set_ready", Paced(SetReady));
        routes.Read("matchings/all_ready", call => new { Ready = Rooms.Own(call).Members.TrueForAll(member => member.Ready) });
        routes.Post("matchings/inspect", Paced(Inspect));
        routes.Post("matchings/cancel", Leave);
        routes.Post("matchings/quit", Leave);
        routes.Post("matchings/recruitment_again", Paced(Announce));
        routes.Post("matchings/open_possible_enemy_list", ListRaids);
    }

    public override object AtLogin(Call call)
    {
        // Whoever begins anew has left the room in which he was.
        Rooms.Leave(call);
        Hosting.KeepRoomsOpen(call, call.Player);
        return new { Matchings = Rooms.All(call).Where(IsShown).Select(new RoomView(call).Of) };

        bool IsShown(Room room) => room is { IsListed: true, Status: RoomStatus.Open } && IsForClanOf(call, room);
    }

    public override IEnumerable<object> Greeting(Call call, string channel)
    {
        var view = new RoomView(call);
        return channel.StartsWith(RoomView.ListChannel, StringComparison.Ordinal)
            ? Rooms.All(call).Where(room => room.IsListed && RoomView.ListOf(room) == channel).Select(view.Announcement).ToList()
            : [];
    }

    /// <summary>What is said in a room is for those who sit there, and a clan's list for its members.</summary>
    public override bool MayListen(Call call, string channel, IReadOnlySet<string> others)
    {
        if (!channel.StartsWith(RoomView.RoomChannel, StringComparison.Ordinal) || channel == RoomView.ListOf(""))
            return true;
        var players = call.Records.All<Player>().Where(player => others.Contains(player.PlayerCh));
        return channel.StartsWith(RoomView.ListChannel, StringComparison.Ordinal)
            ? War.Current(call) is { } war && players.Any(player => RoomView.ListOf(war.ClanOf(player)) == channel)
            : Rooms.All(call).Find(room => RoomView.ChannelOf(room) == channel) is { } own
                && players.Any(player => own.Find(player.Id) is not null);
    }

    public override Encounter? EncounterOf(Call call, PartyKind partyKind, string code) =>
        call.Masters.Find("raid_masters", code) is null ? null : new RaidEncounter();

    public override void Live(Call call)
    {
        foreach (var room in Rooms.All(call))
            Rooms.DropSilent(call, room);
        Hosting.KeepRoomsOpen(call);
        Hosting.CallAgain(call);
    }

    /// <summary>All who look at the list of rooms hear of it.</summary>
    private static Answer Paced(Answer answer) =>
        call =>
        {
            call.CheckPace();
            return answer(call);
        };

    /// <summary>A room without a phrase is open to all.</summary>
    private static object? CheckKey(Call call)
    {
        var key = call.Values.OptionalText("secret_key") ?? "";
        if (key.Length == 0)
            return null;
        if (key.Length is < GameLimits.ShortestRaidPhrase or > GameLimits.LongestRaidPhrase || !key.IsReadable())
            throw new Refusal($"合言葉は、{GameLimits.ShortestRaidPhrase}文字から{GameLimits.LongestRaidPhrase}文字までです。");
        // Whoever hears which ones are free could go through them all until one is not.
        if (Guess(call, key) is { } room && !(room.OwnerId == call.Player.Id && !room.Members[0].Inspected))
            throw new Refusal("この合言葉は、もう使われています。");
        return null;
    }

    private static object Create(Call call)
    {
        var values = call.Values;
        var quest = call.Masters.Find("quest_masters", values.Text("code")) ?? throw Refusal.Unreadable("code");
        if ((QuestTarget)quest.Number("target_kind") != QuestTarget.Raid)
            throw Refusal.Unreadable("code");
        new Journey(call).Admit(quest);
        var raid = RaidEncounter.RaidOf(call, quest.Texts("target_codes").First());
        AdmitTo(call, raid, isHost: true);
        CheckKey(call);
        var clan = values.OptionalText("clan_code") ?? "";
        if (clan.Length > 0 && clan != ClanOf(call))
            throw new Refusal("同盟に所属していません");
        var isLesson = quest.Text("code") == RaidEncounter.Lesson;
        var room = new Room
        {
            RaidCode = raid.Text("code"),
            ClanCode = clan,
            SecretKey = values.OptionalText("secret_key") ?? "",
            IsLesson = isLesson,
            Comment = Shown(values.OptionalText("comment") ?? ""),
            // No lesson shows how long its room is open.
            ClosesAt = isLesson ? call.Now.AddDays(1) : call.Now.AddMinutes(Room.MinutesOpen),
            ChangedAt = call.Now,
            Members = [Member(call, raid)],
        };
        return new RoomView(call).Of(Rooms.Open(call, room));
    }

    private static object FindSecret(Call call)
    {
        var key = call.Values.Text("secret_key");
        if (Guess(call, key) is not { } room || !IsForClanOf(call, room))
            throw new Refusal("部屋が見つかりませんでした");
        room.Initiated.Add(call.Player.Id);
        return new RoomView(call).Of(room);
    }

    /// <summary>
    /// The room that the phrase opens. Right ones count for the player as well: whoever opens rooms himself could otherwise begin anew as often as
    /// he likes. As many players can guess for one, the wrong ones count for all rooms too: one that too many have tried opens to no phrase any more.
    /// </summary>
    private static Room? Guess(Call call, string key)
    {
        var attempts = call.World.Attempts;
        var isNew = attempts.Guess($"phrase {call.Player.Id}", key);
        var closed = Rooms.All(call).FindAll(room => room.SecretKey.Length > 0 && attempts.CountOf(AccountOf(room)) < MostGuesses);
        var found = closed.Find(room => room.SecretKey == key);
        if (isNew && found is null)
            closed.ForEach(room => attempts.Note(AccountOf(room), isRight: false));
        return found;

        // The next room of the same host and phrase is no new beginning.
        static string AccountOf(Room room) => $"room of {room.OwnerId} {room.SecretKey}";
    }

    /// <summary>Whoever takes any room goes on looking when somebody else was faster.</summary>
    private static object? QuickJoin(Call call) => OpenRoom(call)?.HasPlaceFor(call.Player.Id) is true ? Join(call) : null;

    private static object Join(Call call)
    {
        var room = OpenRoom(call) ?? throw new Refusal("この部屋は、もうありません。");
        if (!room.HasPlaceFor(call.Player.Id))
            throw new Refusal("この部屋は、いっぱいです。");
        var raid = RaidEncounter.RaidOf(call, room.RaidCode);
        AdmitTo(call, raid, isHost: room.OwnerId == call.Player.Id);
        Rooms.Enter(call, room, Member(call, raid));
        return new RoomView(call).Of(room);
    }

    /// <summary>Whoever only knows the number of a closed room hears no more of it than that.</summary>
    private static Room? OpenRoom(Call call) =>
        Rooms.Find(call, call.Id) is { Status: RoomStatus.Open } room && MayKnowOf(call, room) ? room : null;

    private static bool MayKnowOf(Call call, Room room) =>
        (room.IsListed || room.Initiated.Contains(call.Player.Id)) && IsForClanOf(call, room);

    private static bool IsForClanOf(Call call, Room room) => room.ClanCode.Length == 0 || room.ClanCode == ClanOf(call);

    private static object? CallGhost(Call call)
    {
        var room = Rooms.Own(call);
        if (room.OwnerId != call.Player.Id || room.IsFull)
            throw new Refusal("今は、呼べません。");
        if (Volunteers.Find(call, RaidEncounter.RaidOf(call, room.RaidCode), room.ClanCode) is not { } resident)
            throw new Refusal("今は、みんな出かけています。");
        Rooms.Enter(call, room, Volunteers.Member(call, resident.Player, isReady: true, isCalled: true));
        return null;
    }

    /// <summary>The client is still there. Whoever sits in the room with it has his turn.</summary>
    private static object? Poll(Call call)
    {
        // The battle has begun, and the news of it may still be on its way.
        if (Rooms.Of(call) is null && StoredBattle.Of(call.Records, call.Player.Id) is { HallId: not 0 })
            return null;
        var room = Rooms.Own(call);
        room.Find(call.Player.Id)!.SeenAt = call.Now;
        if (Rooms.DropSilent(call, room))
            Company.Keep(call, room);
        return new { MatchingId = room.Id };
    }

    private static object? Comment(Call call)
    {
        var room = Rooms.Own(call);
        if (room.OwnerId != call.Player.Id)
            throw new Refusal("部屋の主だけが、書けます。");
        room.Comment = Shown(call.Values.OptionalText("comment") ?? "");
        var time = call.World.UnixMilliseconds / 1000.0;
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
            member.PassiveAbilityCode = Expedition.PassiveOf(call, member.UnitIds, member.LeaderIndex, passive);
        }
        member.Ready = values.Flag("ready");
        // He finds it again when he comes to this raid the next time.
        if (member is { Ready: true, HasParty: true })
            Layout.Save(
                call.Records,
                call.Player.Id,
                PartyKindOf(RaidEncounter.RaidOf(call, room.RaidCode)),
                index: 0,
                [.. member.UnitIds],
                member.LeaderIndex,
                member.PassiveAbilityCode
            );
        Rooms.TellOfParty(call, room, member);
        Hosting.Await(call, room);
        return null;
    }

    private static object? Inspect(Call call)
    {
        var room = Rooms.Own(call);
        var member = room.Find(call.Player.Id)!;
        member.Inspected = true;
        member.SeenAt = call.Now;
        new RoomView(call).TellRoom(room, "inspected", call.Player.Id, new { });
        return null;
    }

    private static object? Leave(Call call)
    {
        Rooms.Leave(call);
        return null;
    }

    private static object? Announce(Call call)
    {
        var room = Rooms.Own(call);
        if (room.OwnerId != call.Player.Id)
            throw new Refusal("部屋の主だけが、募集できます。");
        Rooms.CallAgain(call, room);
        return null;
    }

    private static object ListRaids(Call call) =>
        call.Masters.All("raid_masters").Where(raid => raid.IsOpen(call.Now) && raid.Number("required_rank") <= call.Player.Rank);

    private static void AdmitTo(Call call, Row raid, bool isHost)
    {
        if (!raid.IsOpen(call.Now))
            throw new Refusal("このレイドは、いまは開いていません。");
        if (raid.Number("required_rank") is var rank && rank > call.Player.Rank)
            throw new Refusal($"このレイドには、ランク{rank}から入れます。");
        if (RaidEncounter.MissingEntry(call, call.Player, raid, isHost) is { } missing)
            throw new Refusal(missing);
    }

    private static string ClanOf(Call call) => War.Current(call)?.ClanOf(call.Player) ?? "";

    /// <summary>
    /// The player as he comes: with his party, or without one yet. He names his fighters alone: who leads them, and with what, stands with the party that
    /// he has laid out for this raid, or on his first visit with the one that he takes on quests.
    /// </summary>
    private static Member Member(Call call, Row raid)
    {
        var ids = call.Values.Numbers("unit_ids").Take(Layout.Places).ToList();
        if (ids.Exists(id => id != 0))
            Expedition.Choose(call, ids, mostParties: 1, int.MaxValue);
        while (ids.Count < Layout.Places)
            ids.Add(0);
        var party = new[] { PartyKindOf(raid), PartyKind.Main }
            .Select(kind => call.Records.Find<StoredParty>(StoredParty.KeyOf(call.Player.Id, kind, 0)))
            .FirstOrDefault(laidOut => laidOut?.UnitIds.SequenceEqual(ids) is true);
        var leader = party?.LeaderIndex ?? 0;
        return new Member
        {
            PlayerId = call.Player.Id,
            UnitIds = ids,
            LeaderIndex = leader,
            PassiveAbilityCode = Expedition.PassiveOf(call, ids, leader, party?.SelectedPassiveAbilityCode ?? ""),
            SeenAt = call.Now,
        };
    }

    /// <summary>Raids keep their parties under their own numbers.</summary>
    private static PartyKind PartyKindOf(Row raid) => (PartyKind)raid.Number("code");

    private static string Shown(string comment) => new([.. comment.Where(letter => !char.IsControl(letter)).Take(GameLimits.RaidComment)]);
}
