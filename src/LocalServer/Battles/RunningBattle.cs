using System.Text.Json;
using BattleServer;
using LocalServer.Masters;

namespace LocalServer.Battles;

/// <summary>A battle on its way. It moves in steps of half a second, and whoever orders something does so between two of them.</summary>
internal sealed class RunningBattle
{
    private const int StepMilliseconds = 500;

    private readonly Instance _instance;
    private readonly StandInHost _host;
    private long _nextStep;

    public RunningBattle(HallBattle battle, MasterRows masters, ReportSalts salts, Action<Exception> log)
    {
        Id = battle.BattleId;
        RecordId = battle.Id;
        PlayerIds = [.. battle.Snapshot["battle"]!["player_ids"]!.Select(id => (int)id)];
        _instance = new Instance(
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
        _host = new StandInHost(_instance, battle);
        _nextStep = battle.StartedAt + StepMilliseconds;
    }

    public int Id { get; }

    public int RecordId { get; }

    public HashSet<int> PlayerIds { get; }

    /// <summary>How many orders it has heard.</summary>
    public int Commands { get; private set; }

    public bool IsOver => _instance.terminate_flg;

    /// <summary>There as soon as the battle is decided: whoever has lost asks for it at once.</summary>
    public JsonElement? Report =>
        (IsOver || _instance.battle.mode == BattleServer.Battle.MODE.finalizing) && _instance.report is { } report
            ? JsonElement.Parse(report.ToString())
            : null;

    /// <summary>The report is in the records.</summary>
    public bool IsReported { get; set; }

    /// <summary>Goes on to the given time.</summary>
    public IEnumerable<Document> Advance(long now)
    {
        var messages = new List<Document>();
        for (; _nextStep <= now && !IsOver; _nextStep += StepMilliseconds)
        {
            messages.AddRange(_instance.step(_nextStep));
            if (_host.Order(_nextStep) is { } order)
                messages.AddRange(_instance.listen(order, _nextStep));
        }
        return messages;
    }

    public IEnumerable<Document> Hear(HeardCommand command)
    {
        Commands++;
        var before = Advance(command.At);
        _host.Hear(command);
        return [.. before, .. _instance.listen(command.Command, command.At)];
    }
}
