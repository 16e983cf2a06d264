using System.Collections.Concurrent;
using System.Text.Json;
using BattleServer;
using LocalServer.Accounts;
using LocalServer.Realtime;
using LocalServer.Requests;
using LocalServer.Storage;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>Where the battles are fought that no client runs by itself: raids, towers and contests.</summary>
public sealed class BattleHall : IAsyncDisposable
{
    private const int LookMilliseconds = 50;

    /// <summary>The longest that a client sends has a quarter of it.</summary>
    private const int LongestCommand = 1000;

    /// <summary>Only the engine itself and lessons end battles so.</summary>
    private static readonly string[] Forbidden = ["force_win", "finish"];

    private readonly World world;
    private readonly Channels channels;
    private readonly Log log;

    /// <summary>Whoever moves a battle tells what came of it before anyone else does.</summary>
    private readonly BattleTurns turns = new();

    /// <summary>By the numbers under which their players know them.</summary>
    private readonly ConcurrentDictionary<int, RunningBattle> battles = [];
    private readonly CancellationTokenSource end = new();
    private readonly Task running;
    private readonly long begun;
    private readonly long firstTick;

    /// <summary>Milliseconds for which the machine has slept since then.</summary>
    private long slept;

    public BattleHall(World world, Channels channels, Log log)
    {
        (this.world, this.channels, this.log) = (world, channels, log);
        (begun, firstTick) = (Now, world.Settings.Time.GetTimestamp());
        running = Task.Run(Run);
    }

    private long Now => world.UnixMilliseconds;

    /// <summary>Where the players of a battle hear what happens in it.</summary>
    public static string InfoChannel(int battleId) => Instance.FayeChannel.info($"{battleId}");

    /// <summary>Takes up the battles that were left when the server ended.</summary>
    public async Task Resume()
    {
        var left = await world.Database.Run(records =>
        {
            // One that was paused when its player went away for good would never end.
            var awaited = records.All<StoredBattle>().Select(static battle => battle.HallId).ToHashSet();
            foreach (var battle in records.All<HallBattle>().Where(battle => !awaited.Contains(battle.Id)).ToList())
                Forget(records, battle.BattleId, battle.Id);
            return records
                .All<HallBattle>()
                .Where(battle => battle.Report is null)
                .Select(battle => (battle, commands: HeardCommand.Of(records, battle.BattleId).ToList()))
                .ToList();
        });
        foreach (var (battle, commands) in left)
            await turns.Take(battle.BattleId, () => TakeUp(battle, commands));
    }

    private async Task TakeUp(HallBattle battle, List<HeardCommand> commands)
    {
        try
        {
            var running = Open(battle);
            // What was said before is not said again: clients ask for the whole state when they come back.
            foreach (var command in commands)
                running.Hear(command);
            running.Advance(TimeOf(running));
        }
        catch (Exception problem)
        {
            // It may stem from an older version of the game, which must not keep this one from starting.
            log.Write($"A battle can't be taken up: {problem}");
            await world.Database.Run(records => Forget(records, battle.BattleId, battle.Id));
        }
    }

    private static void Forget(Records records, int battleId, int recordId)
    {
        records.Remove<HallBattle>(recordId);
        ForgetCommands(records, battleId);
    }

    private static void ForgetCommands(Records records, int battleId)
    {
        foreach (var command in HeardCommand.Of(records, battleId).ToList())
            records.Remove(command);
    }

    /// <summary>Nothing begins whose player has left it for the next one already. What is ordered meanwhile has its turn after that.</summary>
    public Task Begin(int battleId, int recordId) => turns.Take(battleId, async () =>
        {
            if (await world.Database.Run(records => records.Find<HallBattle>(recordId)) is { } battle)
                Open(battle);
        });

    /// <summary>Nobody awaits its end any more. One that is decided only tells it yet, and leaves by itself.</summary>
    public Task Forget(int battleId, int recordId) => turns.Take(battleId, () =>
        {
            if (battles.GetValueOrDefault(battleId) is { IsReported: true })
                return world.Database.Run(records => records.Remove<HallBattle>(recordId));
            battles.TryRemove(battleId, out _);
            return world.Database.Run(records => Forget(records, battleId, recordId));
        });

    /// <summary>
    /// Lets a battle go on that its player has left. Whoever fights alone stops it while a special skill is shown, and his game may have ended
    /// just then.
    /// </summary>
    public Task GoOn(int battleId, int playerId) =>
        InTurn(battleId, battle => Order(battle, PlayerCommand.create("pause", playerId, ("pause", false)), static _ => true));

    /// <summary>A player's own channel has another name from now on: the battles that he is in must go on telling him.</summary>
    public async Task Rename(IReadOnlyList<int> battleIds, string channel, string now)
    {
        foreach (var id in battleIds)
            await InTurn(id, battle =>
            {
                battle.Rename(channel, now);
                return Task.CompletedTask;
            });
    }

    /// <summary>The battle's own time by now. Nobody fights while the machine sleeps: its clock goes on then, what counts its seconds doesn't.</summary>
    private long TimeOf(RunningBattle battle)
    {
        // The clock first: what passes between the two must not look like sleep.
        var now = Now;
        slept = Math.Max(slept, now - begun - (long)world.Settings.Time.GetElapsedTime(firstTick).TotalMilliseconds);
        battle.PassOver(slept);
        return battle.TimeAt(now);
    }

    /// <summary>Lets all battles go on to the present.</summary>
    public Task Advance() => Task.WhenAll(battles.Keys.Select(id => InTurn(id, Advance)));

    /// <summary>A battle that fails is lost; the others go on.</summary>
    private async Task Advance(RunningBattle battle)
    {
        try
        {
            await Tell(battle, battle.Advance(TimeOf(battle)));
        }
        catch (Exception problem) when (problem is not OperationCanceledException)
        {
            battles.TryRemove(battle.Id, out _);
            log.Write($"Battle {battle.Id} failed: {problem}");
        }
    }

    /// <summary>Carries out what a player orders, if it is he who orders it.</summary>
    public async Task<bool> Hear(string channel, JsonElement data)
    {
        if (!int.TryParse(channel.Split('/').ElementAtOrDefault(2), out var id) || channel != Instance.FayeChannel.command($"{id}"))
            return false;
        try
        {
            return await turns.Take(id, () => Hear(id, data));
        }
        catch (Refusal)
        {
            return false;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await end.CancelAsync();
        await running;
        end.Dispose();
    }

    private async Task<bool> Hear(int battleId, JsonElement data)
    {
        var values = Parameters.Of(data);
        var player = values.Number("player_id");
        if (!battles.TryGetValue(battleId, out var battle))
            return await TellEndAgain(battleId, player, values.Text("client_id"));
        if (!battle.PlayerIds.Contains(player) || Forbidden.Contains(values.Text("command_type")))
            return false;
        var clientId = values.Text("client_id");
        if (values.Text("command_type") == "stamp")
            return await ShowStamp(battle, player, clientId, values.Object("stamp") ?? Parameters.None);
        // Not heard is no offence, for which the client would leave the battle.
        if (battle.HasHeardEnoughOf(player))
            return true;
        var command = CommandOf(data);
        return command.ToString(Formatting.None).Length <= LongestCommand
            && await Order(battle, command, records => IsLoggedIn(records, player, clientId));
    }

    private async Task<bool> Order(RunningBattle battle, JObject command, Predicate<Records> isAllowed)
    {
        var heard = new HeardCommand
        {
            BattleId = battle.Id,
            Number = battle.Commands,
            At = TimeOf(battle),
            Command = command,
        };
        // Kept before it is carried out: a server that was started again knows it.
        if (!await world.Database.Run(records => isAllowed(records) && records.Add(heard) is not null))
            return false;
        await Tell(battle, battle.Hear(heard));
        return true;
    }

    /// <summary>Whoever was cut off when the battle ended still asks how it stands. Who has his result already is only late, which is no offence.</summary>
    private async Task<bool> TellEndAgain(int battleId, int playerId, string clientId)
    {
        var (isKnown, channel, won) = await world.Database.Run<(bool, string?, bool)>(records =>
            !IsLoggedIn(records, playerId, clientId) ? default
            : StoredBattle.Of(records, playerId) is not { } own ? (true, null, false)
            : records.Find<HallBattle>(own.HallId) is { Report: { } report } ended && ended.BattleId == battleId
                ? (true, records.Find<Players.Player>(playerId)!.PlayerBattleCh, Outcome.Of(Parameters.Of(report)).Won)
            : default
        );
        if (channel is null)
            return isKnown;
        var result = new { Won = won, IsTutorialWon = false };
        channels.Publish(InfoChannel(battleId), new { InfoType = "battle_result", Info = result }, Now / 1000.0);
        channels.Publish(channel, new { InfoType = "battle_finished", Info = Array.Empty<object>() }, Now / 1000.0);
        return true;
    }

    /// <summary>Pictures for the others; the battle itself knows nothing of them.</summary>
    private async Task<bool> ShowStamp(RunningBattle battle, int playerId, string clientId, Parameters stamp)
    {
        var name = stamp.Text("stamp_name");
        if (
            !world.Masters.All("stamp_masters").Any(row => row.Text("name") == name)
            || !await world.Database.Run(records => IsLoggedIn(records, playerId, clientId))
        )
            return false;
        // Not shown is none either.
        if (!world.Talk.Admits($"{playerId}"))
            return true;
        var shown = new
        {
            StampName = name,
            PlayerId = playerId,
            InBattle = stamp.Flag("in_battle"),
        };
        channels.Publish(InfoChannel(battle.Id), new { InfoType = "stamp", Info = new { Stamp = shown } }, Now / 1000.0);
        return true;
    }

    private static bool IsLoggedIn(Records records, int playerId, string clientId) =>
        records.Of<Login>(playerId).Exists(login => login.ClientId == clientId);

    /// <summary>The order without what identifies the client.</summary>
    private static JObject CommandOf(JsonElement data)
    {
        var order = Json.Tree(data);
        order.Remove("client_id");
        return order;
    }

    private RunningBattle Open(HallBattle battle) =>
        battles[battle.BattleId] = new RunningBattle(battle, world.Masters, world.Tags.Salts, problem =>
            log.Write($"A battle caught a failure: {problem}")
        );

    private async Task Run()
    {
        using var timer = new PeriodicTimer(TimeSpan.FromMilliseconds(LookMilliseconds));
        try
        {
            while (await timer.WaitForNextTickAsync(end.Token))
                await Advance();
        }
        catch (OperationCanceledException)
        {
            // The server ends; the battles go on with the next one.
        }
    }

    /// <summary>The engine's messages go to all, or to the one whom they name. Whoever hears of the end may ask for the result at once.</summary>
    private async Task Tell(RunningBattle battle, IEnumerable<Document> messages)
    {
        battle.Untold.AddRange(messages);
        if (!await KeepEnd(battle))
            return;
        foreach (var message in battle.Untold)
        {
            var text = message.ToJObject();
            var channel = (string)text["channel"]!;
            channels.Publish(channel == "info" ? InfoChannel(battle.Id) : battle.NameOf(channel), text["data"]!, text["time"]);
        }
        battle.Untold.Clear();
    }

    /// <returns>False when the records can't take it now, as on a full disk. The battle stays in the hall, which tries again.</returns>
    private async Task<bool> KeepEnd(RunningBattle battle)
    {
        try
        {
            if (!battle.IsReported && battle.Report is { } report)
            {
                await world.Database.Run(records =>
                {
                    if (records.Find<HallBattle>(battle.RecordId) is { } kept)
                        kept.Report = report;
                });
                battle.IsReported = true;
            }
            if (battle.IsOver)
            {
                await world.Database.Run(records => ForgetCommands(records, battle.Id));
                battles.TryRemove(battle.Id, out _);
            }
            return true;
        }
        catch (SqliteException problem)
        {
            if (!battle.IsHeldUp)
                log.Write($"The end of battle {battle.Id} can't be kept yet: {problem.Message}");
            battle.IsHeldUp = true;
            return false;
        }
    }

    /// <summary>Nothing happens when the battle has left the hall meanwhile.</summary>
    private Task InTurn(int battleId, Func<RunningBattle, Task> action) =>
        turns.Take(battleId, () => battles.TryGetValue(battleId, out var battle) ? action(battle) : Task.CompletedTask);
}
