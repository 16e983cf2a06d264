/*
 * Runs a raid from the host's order to the result of every player in it. Begin checks the room,
 * sends away guests who can't come, lays the host's stake aside and builds the battle with Set.
 * CallOthers then gives the other players stored battles of their own, tells the room and closes
 * it, so it needs a room that Begin has accepted. End works for one player at a time: it takes the
 * stake and pays out after a victory, then looks for the room where the company meets again. The
 * stake is priced at the start and kept in the StoredBattle, so a later change of price doesn't
 * touch a running raid.
 */
using LocalServer.Battles;
using LocalServer.Bounties;
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Storage;
using Rules.Formulas;
using Rules.Lessons;

namespace LocalServer.Raids;

/// <summary>A raid: all who are in the host's room fight together.</summary>
public sealed class RaidEncounter : Encounter
{
    /// <summary>In which one learns how raids go.</summary>
    public const string Lesson = LessonBattle.FirstRaid;

    public override bool IsInHall(Call call, Order order) => true;

    /// <summary>
    /// The refusals stand before the first guest is sent out, so a host who may not start keeps his
    /// room as it was. The guests to send out are copied to a list first, because leaving can
    /// change the members that are being walked through.
    /// </summary>
    public override StartedBattle Begin(Call call, Order order, StoredBattle battle)
    {
        var room = RoomOf(call, order);
        // The order has to come from the room's owner and name the raid that the room was opened
        // for. Otherwise a guest could start it, or the members would land in a raid that they
        // didn't choose.
        if (room is null || room.OwnerId != call.Player.Id || room.RaidCode != order.Code)
            throw new Refusal("戦闘開始に失敗しました。");
        var host = room.Members[0];
        if (!host.HasParty)
            throw new Refusal("メインパーティを編成してください");
        var raid = RaidOf(call, order.Code);
        if (MissingEntry(call, call.Player, raid, isHost: true) is { } missing)
            throw new Refusal(missing);
        // Guests who can't come, having no party or too little to bring, are sent out: the others go without them.
        foreach (var guest in room.Members.Skip(1).Where(guest => !CanCome(call, guest, raid)).ToList())
            Rooms.Leave(call, room, guest.PlayerId, isSentAway: true);
        // This is the host's stake alone. The guests get theirs in CallOthers, on their own
        // battles and at the guests' price.
        Stake(call, battle, raid, isHost: true);
        // Set takes whoever is in the room into the fight, so it has to follow the sending out of
        // guests.
        return Set(call, room, battle.Id);
    }

    public override void CallOthers(Call call, Order order, StoredBattle battle, Fields start)
    {
        var room = RoomOf(call, order)!;
        var view = new RoomView(call);
        // The host is remembered because the loop below makes the call act for one guest after
        // another.
        var (host, raid) = (call.Player, RaidOf(call, room.RaidCode));
        // Who helps whom is asked in the battle too, and the room is gone by then.
        start["matching"] = view.Of(room);
        // The host is skipped since his battle exists already, and residents get no stored battle.
        foreach (var member in room.Members.Skip(1).Where(member => !member.IsResident))
        {
            // Abandon goes by the player of the call, so the call must become the guest before his
            // earlier battle is given up.
            call.Become(call.Records.Find<Player>(member.PlayerId)!);
            BattleRoutes.Abandon(call);
            // The guest's battle shares the host's HallId, by which End and a later rejoin find
            // the common fight. OwnerId stays the host's, which marks this player as a guest.
            // Empty places are dropped: [12, 0, 7, 0] becomes [12, 7].
            var own = call.Records.Add(
                new StoredBattle
                {
                    PlayerId = member.PlayerId,
                    Code = battle.Code,
                    PartyKind = battle.PartyKind,
                    UnitIds = [.. member.UnitIds.Where(id => id != 0)],
                    EnemyGroups = battle.EnemyGroups,
                    StartedAt = call.Now,
                    HallId = battle.HallId,
                    OwnerId = battle.OwnerId,
                }
            );
            Stake(call, own, raid, isHost: false);
        }
        // From here the call speaks for the host again, whose reply is still being written.
        call.Become(host);
        // Two versions are made. The one for the room lists every member, so the host has
        // PartyIndex 1 and the guests 2 and 3. The host's own reply leaves him out, and there the
        // guests count from 1.
        var forAll = Json.Join(start, new { OtherParties = Parties(room.Members) });
        start["other_parties"] = Parties(room.Members.Skip(1));
        // LeftRaids hands this entry to a player who comes back, and passes over halls that have
        // none.
        call.Records.Find<HallBattle>(battle.HallId)!.Entry = Json.Copy(forAll);
        view.TellRoom(room, "scene_load_info", room.OwnerId, new { Info = forAll });
        // The company keeps its room's data beyond the closing, since Meet opens the next room
        // from it and Reward notes the members' time by it.
        Comrades.SetOut(call, battle.HallId, room);
        Rooms.Close(call, room);

        IEnumerable<object> Parties(IEnumerable<Member> members) => members.Select((member, place) => PartyOf(call, view, member, place));
    }

    public override void End(Call call, StoredBattle battle, Outcome outcome, Fields reply)
    {
        var raid = RaidOf(call, battle.Code);
        var isGuest = battle.OwnerId != call.Player.Id;
        var hall = call.Records.Find<HallBattle>(battle.HallId)!;
        // The report is joined with what a raid adds to it. Ids for which no player is found drop
        // out of PlayersInfo.
        reply["battle_report"] = Json.Join(
            reply["battle_report"]!,
            new
            {
                DamagePlayers = Damage(hall, outcome),
                PlayersInfo = hall.PlayerIds.Select(id => call.Records.Find<Player>(id)).OfType<Player>().Select(Profile.Public),
            }
        );
        call.World.Life.TalkAbout(call, hall.PlayerIds, outcome.Won);
        // The reward comes before the meeting, because Meet asks whether the player can pay once
        // more. If he had 4 of an item and the raid cost 3, he has 1 left unless the spoils bring
        // more, and Meet takes him out of the next room.
        if (outcome.Won)
            Reward(call, battle, outcome, reply, raid, isGuest);
        if (Comrades.Of(call, hall.Id)?.Meet(call, raid) is { } next)
            reply["next_matching"] = new RoomView(call).Of(next);
    }

    public static Row RaidOf(Call call, string code) => call.Masters.Find("raid_masters", code) ?? throw Refusal.Unreadable("code");

    /// <summary>
    /// Throws when no quest leads to the raid. If several do, the first in the masters counts.
    /// </summary>
    public static Row QuestOf(Call call, string raidCode) =>
        call
            .Masters.All("quest_masters")
            .First(quest => (QuestTarget)quest.Number("target_kind") == QuestTarget.Raid && quest.Texts("target_codes").Contains(raidCode));

    /// <summary>Only among themselves they open rooms for these.</summary>
    public static bool IsForAlliances(Row raid) => (RaidKind)raid.Number("kind") == RaidKind.Clans;

    /// <summary>What a player hears who has too little to come; null when he has enough.</summary>
    public static string? MissingEntry(Call call, Player player, Row raid, bool isHost)
    {
        // An empty item code means that nothing has to be brought, so nobody can be short of it.
        var (item, count) = Price(call, raid, isHost);
        return item.Length == 0 ? null : Inventory.Shortage(call.Records, player.Id, call.Masters, item, count);
    }

    /// <summary>How often the room's host has won this raid as such: beginners and their guests are helped. Residents learn by their rank.</summary>
    public static int HostedBefore(Call call, Room room)
    {
        // The result is meant for the comparison in Set, which helps while it is below the limit.
        // With a limit of 3, a resident up to the recommended rank gives 0 and is helped, while
        // one above it gives 3 and is not.
        var quest = QuestOf(call, room.RaidCode);
        if (room.Members[0].IsResident)
            return call.Records.Find<Player>(room.OwnerId)!.Rank <= quest.Number("recommended_rank")
                ? 0
                : quest.Number("beginner_bonus_count_limit");
        // The journey is the room owner's, whoever makes the call. A quest that he has no entry
        // for counts as 0.
        return new Journey(call.Records, call.Masters, room.OwnerId, call.Now).Find(quest.Text("code"))?.BeginnerBonusCount ?? 0;
    }

    /// <summary>What the host or a guest brings. While a campaign runs, hosts bring less.</summary>
    public static (string Item, int Count) Price(Call call, Row raid, bool isHost)
    {
        if (!isHost)
            return (raid.Text("member_required_item_code"), raid.Number("member_required_item_num"));
        var item = raid.Text("required_item_code");
        // The first open campaign for this item decides. Without one the rate is 0.
        var discount = call
            .Masters.All("required_item_discount_masters")
            .FirstOrDefault(row => row.Text("required_item_code") == item && call.IsOpen(row));
        return (item, EntryCost.Discounted(raid.Number("required_item_num"), discount?.Number("discount_rate") ?? 0));
    }

    /// <summary>The battle of all who are in a room.</summary>
    public static StartedBattle Set(Call call, Room room, int battleId)
    {
        var raid = RaidOf(call, room.RaidCode);
        var quest = QuestOf(call, room.RaidCode);
        // The host's count decides for the whole room, so an experienced guest is helped along
        // with a beginner who hosts.
        var areHelped = HostedBefore(call, room) < quest.Number("beginner_bonus_count_limit");
        var participants = room
            .Members.Select(member =>
                Expedition.Of(
                    call.Records.Find<Player>(member.PlayerId)!,
                    [Expedition.PartyOf(call, member.PlayerId, member.UnitIds, member.LeaderIndex, member.PassiveAbilityCode)]
                ) with
                {
                    IsHelped = areHelped,
                }
            )
            .ToList();
        // The first member is the host and leads the start, and the rest follow in the order of
        // the room. An empty room would fail here.
        var started = new BattleStart(call.Masters).AgainstWaves(
            [raid.Text("enemy_group_code")],
            participants[0],
            battleId,
            call.Now,
            participants[1..]
        );
        started.Battle["questKind"] = quest.Number("kind");
        return started with { Raid = new { RaidDifficulty = raid["difficulty"] } };
    }

    /// <summary>
    /// An order without a room number, given as 0, means the room in which the player sits.
    /// </summary>
    private static Room? RoomOf(Call call, Order order) => order.RoomId == 0 ? Rooms.Of(call) : Rooms.Find(call, order.RoomId);

    /// <summary>
    /// A resident needs nothing but a party. A player must also be able to pay and have looked at
    /// the room: one opened again after a battle holds him as not Inspected until he does.
    /// </summary>
    private static bool CanCome(Call call, Member guest, Row raid) =>
        guest.HasParty
        && (
            guest.IsResident
            || (guest.Inspected && MissingEntry(call, call.Records.Find<Player>(guest.PlayerId)!, raid, isHost: false) is null)
        );

    /// <summary>Only a victory costs what had to be brought: until then it is laid aside.</summary>
    private static void Stake(Call call, StoredBattle battle, Row raid, bool isHost) =>
        (battle.StakeCode, battle.StakeNum) = Price(call, raid, isHost);

    private static void Reward(Call call, StoredBattle battle, Outcome outcome, Fields reply, Row raid, bool isGuest)
    {
        // The amount laid aside at the start is taken, not today's price.
        Inventory.TakeStack(call.Records, call.Player.Id, call.Masters, battle.StakeCode, battle.StakeNum, call.Now);
        reply["required_item_code"] = battle.StakeCode;
        reply["required_item_num"] = battle.StakeNum;
        var quest = QuestOf(call, battle.Code);
        Progress.Count(call, GoalKind.RaidsWon);
        // Hosting is counted apart from winning. HostedBefore reads the beginner count, so a raid
        // won as a guest uses up none of the help.
        if (!isGuest)
        {
            Progress.Count(call, GoalKind.RaidsHosted);
            new Journey(call).Enter(quest.Text("code")).BeginnerBonusCount++;
        }
        new Spoils(call, quest, isGuest).Write(battle, outcome, reply);
        BountyBoard.CountRaid(call, raid);
        // The company's record may be gone, and then the reply says nothing of the ranking.
        if (Comrades.Of(call, battle.HallId) is { } comrades)
            reply["time_attack_ranking_in"] = RaidTimes.Note(call, comrades, quest, outcome);
    }

    private static object PartyOf(Call call, RoomView view, Member member, int place)
    {
        var player = call.Records.Find<Player>(member.PlayerId)!;
        return new
        {
            PlayerId = player.Id,
            PlayerName = player.Name,
            PlayerRank = player.Rank,
            PartyIndex = place + 1,
            member.LeaderIndex,
            member.PassiveAbilityCode,
            Units = view.Units(member).OfType<Fields>(),
        };
    }

    /// <summary>What each player's fighters have dealt, most first.</summary>
    private static Dictionary<string, int> Damage(HallBattle hall, Outcome outcome) =>
        hall
            .Snapshot.Properties()
            .Where(side => side.Name.StartsWith("player_data", StringComparison.Ordinal))
            .Select(side =>
                (
                    Id: (string)side.Value["player"]!["id"]!,
                    Damage: side.Value["party_units"]!.Sum(unit => Math.Abs(outcome.Report.GetValueOrDefault($"{unit["id"]}/take")))
                )
            )
            .OrderByDescending(side => side.Damage)
            .ToDictionary(side => side.Id, side => side.Damage);
}
