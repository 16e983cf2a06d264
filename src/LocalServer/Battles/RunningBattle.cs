using System.Text.Json;
using BattleServer;
using LocalServer.Masters;

namespace LocalServer.Battles;

/// <summary>A battle on its way. It moves in steps of half a second, and whoever orders something does so between two of them.</summary>
internal sealed class RunningBattle
{
    private const int StepMilliseconds = 500;

    private readonly Instance instance;
    private readonly StandInHost host;
    private long nextStep;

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

    /// <summary>Goes on to the given time.</summary>
    public IEnumerable<Document> Advance(long now)
    {
        var messages = new List<Document>();
        for (; nextStep <= now && !IsOver; nextStep += StepMilliseconds)
        {
            messages.AddRange(instance.step(nextStep));
            if (host.Order(nextStep) is { } order)
                messages.AddRange(instance.listen(order, nextStep));
        }
        return messages;
    }

    public IEnumerable<Document> Hear(HeardCommand command)
    {
        Commands++;
        var before = Advance(command.At);
        host.Hear(command);
        return [.. before, .. instance.listen(command.Command, command.At)];
    }
}
