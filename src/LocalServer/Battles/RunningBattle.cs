using System.Text.Json;
using BattleServer;
using LocalServer.Masters;

namespace LocalServer.Battles;

/// <summary>A battle on its way. It moves in steps of half a second, and whoever orders something does so between two of them.</summary>
internal sealed class RunningBattle
{
    private const int StepMilliseconds = 500;

    /// <summary>Of one player. All of them are kept, and a server that was started again goes through them.</summary>
    private const int MostOrders = 5000;

    private readonly Instance instance;
    private readonly StandInHost host;
    private readonly Dictionary<string, string> renamed = [];
    private readonly Dictionary<int, int> ordersOf = [];
    private long nextStep;

    /// <summary>The latest time that the battle has seen.</summary>
    private long latest;

    /// <summary>By how much the machine's clock is behind the battle's own time.</summary>
    private long behind;

    /// <summary>For how long the machine had slept when that was last passed over.</summary>
    private long? slept;

    public RunningBattle(HallBattle battle, MasterRows masters, ReportSalts salts, Action<Exception> log)
    {
        Id = battle.BattleId;
        RecordId = battle.Id;
        PlayerIds = [.. battle.PlayerIds];
        instance = new Instance(
            new BattleSetup
            {
                battle_id = Id,
                snapshot = battle.Snapshot,
                masters = new BattleMasters(masters),
                random = new BattleServer.Random((ulong)battle.Seed),
                quest_kind = battle.QuestKind,
                salts = salts,
                log_error = log,
            },
            battle.StartedAt
        );
        host = new StandInHost(instance, battle);
        latest = battle.StartedAt;
        nextStep = battle.StartedAt + StepMilliseconds;
    }

    public int Id { get; }

    public int RecordId { get; }

    public HashSet<int> PlayerIds { get; }

    /// <summary>How many orders it has heard.</summary>
    public int Commands { get; private set; }

    public bool IsOver => instance.terminate_flg;

    /// <summary>There as soon as the battle is decided: whoever has lost asks for it at once.</summary>
    public JsonElement? Report =>
        (IsOver || instance.battle.mode == BattleServer.Battle.MODE.finalizing) && instance.report is { } report
            ? JsonElement.Parse(report.ToString())
            : null;

    /// <summary>The report is in the records.</summary>
    public bool IsReported { get; set; }

    /// <summary>What has happened and nobody has been told of yet.</summary>
    public List<Document> Untold { get; } = [];

    /// <summary>The records could not take its end: there is no room.</summary>
    public bool IsHeldUp { get; set; }

    /// <summary>The battle's own time, which never goes back: when the clock is set back, it goes on from where it was.</summary>
    /// <param name="now">What the clock says.</param>
    public long TimeAt(long now)
    {
        behind = Math.Max(behind, latest - now);
        return now + behind;
    }

    /// <summary>Nobody could fight while the machine slept: the battle goes on from where it was.</summary>
    /// <param name="slept">For how long it has slept by now, in all.</param>
    public void PassOver(long slept)
    {
        var more = slept - (this.slept ??= slept);
        if (more < StepMilliseconds)
            return;
        this.slept = slept;
        nextStep += more;
        host.PassOver(more);
    }

    /// <summary>The battle itself goes on with the names that it has begun with.</summary>
    public void Rename(string channel, string now)
    {
        var first = renamed.FirstOrDefault(known => known.Value == channel).Key ?? channel;
        renamed[first] = now;
    }

    /// <summary>What a player's own channel is called by now.</summary>
    public string NameOf(string channel) => renamed.GetValueOrDefault(channel, channel);

    /// <summary>Goes on to the given time of its own.</summary>
    public IEnumerable<Document> Advance(long now)
    {
        latest = Math.Max(latest, now);
        var messages = new List<Document>();
        for (; nextStep <= now && !IsOver; nextStep += StepMilliseconds)
        {
            messages.AddRange(instance.step(nextStep));
            if (host.Order(nextStep) is { } order)
                messages.AddRange(instance.listen(order, nextStep));
        }
        return messages;
    }

    /// <summary>Nobody orders so much by hand, however long the battle lasts.</summary>
    public bool HasHeardEnoughOf(int playerId) => ordersOf.GetValueOrDefault(playerId) >= MostOrders;

    public IEnumerable<Document> Hear(HeardCommand command)
    {
        Commands++;
        if ((int?)command.Command["player_id"] is { } player)
            ordersOf[player] = ordersOf.GetValueOrDefault(player) + 1;
        var before = Advance(command.At);
        host.Hear(command);
        return [.. before, .. instance.listen(command.Command, command.At)];
    }
}
