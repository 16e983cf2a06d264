using LocalServer.Bounties;
using LocalServer.Goals;
using LocalServer.Players;
using LocalServer.Quests;
using LocalServer.Raids;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.Battles;

/// <summary>How battles of any kind begin and end.</summary>
public sealed class BattleRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("battles/start", Start);
        routes.Post("battles/finish", Finish);
        routes.Post("battles/surrender", Surrender);
        routes.Read("battles/status", call => new { Status = StatusOf(call) });
        routes.Read("battles/is_server_battle", _ => new { IsServerBattle = true });
    }

    /// <summary>Whoever logs in has left his battle, and lost it: he finds all as that has left it, before he sets out again.</summary>
    public override void Arrive(Call call)
    {
        if (Left(call) is { } battle)
            Encounter.For(call, battle.PartyKind, battle.Code)?.Abandon(call, battle);
    }

    /// <summary>What it cost is gone, or his fighters' turn: he is told once.</summary>
    public override object AtLogin(Call call)
    {
        if (Left(call) is not { } battle)
            return new { LeftBattleCost = 0, LeftBattleRests = false };
        battle.IsLossTold = true;
        var isTurnSpent = Encounter.For(call, battle.PartyKind, battle.Code)?.IsTurnSpent(call, battle) == true;
        return new { LeftBattleCost = battle.Cost, LeftBattleRests = isTurnSpent };
    }

    /// <summary>What happens in a battle only those hear who fight in it.</summary>
    public override bool MayListen(Call call, string channel, IReadOnlySet<string> others) =>
        !channel.StartsWith(BattleServer.Instance.FayeChannel.START, StringComparison.Ordinal)
        || call.Records.All<Player>()
            .Where(player => others.Contains(player.PlayerBattleCh))
            .Select(player => StoredBattle.Of(call.Records, player.Id))
            .Any(own => call.Records.Find<HallBattle>(own?.HallId ?? 0) is { } hall && BattleHall.InfoChannel(hall.BattleId) == channel);

    private static object Start(Call call)
    {
        var battle = Begin(call, Order.Read(call.Values));
        // With a raid his room is closed already. Whoever goes elsewhere is not to be pulled away from there.
        Rooms.Leave(call);
        return battle;
    }

    /// <summary>Begins a battle for the player of the call.</summary>
    public static object Begin(Call call, Order order)
    {
        var player = call.Player;
        Abandon(call);
        var battle = call.Records.Add(
            new StoredBattle
            {
                PlayerId = player.Id,
                Code = order.Code,
                PartyKind = order.PartyKind,
                EventCode = order.EventCode,
                OptionCodes = order.OptionCodes,
                StartedAt = call.Now,
                OwnerId = player.Id,
            }
        );
        var encounter = EncounterFor(call, order.PartyKind, order.Code);
        var started = encounter.Begin(call, order, battle);
        battle.UnitIds = [.. started.FighterIds];
        battle.EnemyGroups = [.. started.EnemyGroups];
        var inHall = encounter.IsInHall(call, order);
        var entry = Json.Join(
            new
            {
                started.Battle,
                OtherParties = Array.Empty<object>(),
                RaidFlag = inHall,
            },
            started.Raid ?? new { }
        );
        if (inHall)
            MoveToHall(call, order, battle, started, encounter, entry);
        else
            call.World.Tags.Expect(battle, started, call.Masters);
        return new
        {
            Battle = entry,
            LocalBattle = inHall ? null : started.Records,
            started.RivalInfo,
            started.Guardian,
            player.Ap,
            player.Bp,
            player.Ebp,
            // Some goals count what the entry has cost.
            UpdatedAchievements = Progress.Moved(call),
        };
    }

    private static void MoveToHall(Call call, Order order, StoredBattle battle, StartedBattle started, Encounter encounter, Fields entry)
    {
        var hall = call.Records.Add(
            new HallBattle
            {
                Snapshot = started.Records.Tree(),
                Seed = call.World.Chance.Next(),
                QuestKind = (int?)started.Battle["questKind"] ?? 0,
                StartedAt = call.World.UnixMilliseconds,
                HostIsResident = Neighbourhood.RowOf(call.Records, call.Masters, call.Player.Id) is not null,
            }
        );
        battle.HallId = hall.Id;
        // Before the others hear of it, and send their first orders.
        var (battleId, recordId) = (hall.BattleId, hall.Id);
        call.Afterwards(world => world.Hall.Begin(battleId, recordId));
        encounter.CallOthers(call, order, battle, entry);
    }

    private static object Finish(Call call)
    {
        var player = call.Player;
        var battle = Open(call) ?? throw new Refusal("この戦いは、もう終わっています。");
        var outcome = battle.HallId == 0 ? FromClient(call, battle) : FromHall(call, battle);
        battle.Forget(call);
        call.BattleBegan = battle.StartedAt;
        var reply = Json.Join(
            new
            {
                outcome.Won,
                outcome.TotalTime,
                BattleReport = outcome.Summary(),
                // What a quest costs is taken when it is entered or won; clients take no more than that by themselves.
                RequiredItemCode = "",
                RequiredItemNum = 0,
            }
        );
        var encounter = EncounterFor(call, battle.PartyKind, battle.Code);
        encounter.End(call, battle, outcome, reply);
        // Each can be used once in a battle.
        Observation.CountSkills(call, outcome.SeenSpecials.Distinct());
        if (outcome.Won)
        {
            Progress.Count(call, GoalKind.BattlesWon);
            Beat(call, battle.EnemyGroups);
            Observation.CountSkillsOf(call, battle.EnemyGroups);
        }
        foreach (var subject in Subject.All)
            subject.AfterBattle(call, battle, outcome, reply);
        reply.Add(
            new
            {
                player.Ap,
                player.Bp,
                player.Ebp,
                player.RankExp,
                Units = Growth.Tell(call, battle.UnitIds),
                UpdatedAchievements = Progress.Moved(call),
                DisplayableBounties = BountyBoard.Of(call),
            }
        );
        reply.Add(new Journey(call).CurrentChapters());
        return reply;
    }

    private static Outcome FromClient(Call call, StoredBattle battle) =>
        Outcome.Read(
            call.Values.Object("from_client") ?? throw new Refusal("戦いの記録がありません。"),
            battle,
            call.World.Tags.Salts,
            call.Now
        );

    private static Outcome FromHall(Call call, StoredBattle battle) =>
        call.Records.Find<HallBattle>(battle.HallId) switch
        {
            { Report: { } report } => Outcome.Of(Parameters.Of(report)),
            { } => throw new Refusal("戦いは、まだ終わっていません。"),
            null => throw new Refusal("この戦いの記録は、もうありません。"),
        };

    private static object Surrender(Call call)
    {
        Abandon(call);
        return new { Won = false };
    }

    /// <summary>A battle that is left without an end is lost, unless others fight it on.</summary>
    public static void Abandon(Call call)
    {
        if (StoredBattle.Of(call.Records, call.Player.Id) is not { } battle || battle.PutAside(call))
            return;
        battle.Forget(call);
        if (!battle.IsLossTold)
            Encounter.For(call, battle.PartyKind, battle.Code)?.Abandon(call, battle);
    }

    private static BattleStatus StatusOf(Call call) =>
        Open(call) is not { } battle ? BattleStatus.None
        : call.Records.Find<HallBattle>(battle.HallId) is { Report: not null } ? BattleStatus.Finished
        : BattleStatus.Fought;

    /// <summary>The one that the player fights. Whoever has heard that he has lost it can't win it any more.</summary>
    private static StoredBattle? Open(Call call) =>
        StoredBattle.Of(call.Records, call.Player.Id) is { IsLossTold: false } battle ? battle : null;

    /// <summary>The one that has ended with his game. To one that others fight on he finds back.</summary>
    private static StoredBattle? Left(Call call) =>
        Open(call) is { } battle && call.Records.Find<HallBattle>(battle.HallId) is not { Entry: not null } ? battle : null;

    private static Encounter EncounterFor(Call call, PartyKind partyKind, string code) =>
        Encounter.For(call, partyKind, code) ?? throw new Refusal("この戦いは、まだ始められません。");
}
