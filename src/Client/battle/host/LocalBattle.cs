using BattleServer;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Proxy.Faye;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>
/// Carries a battle that runs inside the client: steps the engine every half second, hands it the player's commands, and hands its messages
/// to the battle on the screen. The engine works on a thread of its own; everything else happens on the main thread.
/// </summary>
public sealed class LocalBattle : Component
{
    public const int DELTA_TIME = 500;

    /// <summary>The rival's special points as the engine holds them.</summary>
    public float GetPvpEnemySpecialPoint => instance?.battle.special_ability_manager.pvpEnemySpecialPoint ?? 0;

    /// <summary>What the engine holds; to be read only while it rests.</summary>
    internal BattleServer.Battle? Battle => instance?.battle;

    /// <summary>A command for the engine.</summary>
    public void PublishMessage(JObject message) => events.Add(message["publish_unixtime"], new(null, message));

    /// <summary>A message of the engine.</summary>
    public void SubscriptionMessage(JObject message) => events.Add(message["time"], new(message, null));

    /// <summary>Until the engine has finished what it was handed.</summary>
    public void WaitForEngine() => worker.Wait();

    protected override void OnStarted()
    {
        oldTime = Utils.UnixTimeMilSeconds();
        var battle = record = App.core.currentBattleVO;
        instance = new Instance(
            new BattleSetup
            {
                battle_id = battle?.id ?? 0,
                snapshot = LocalBattleDataStore.instance.data ?? [],
                masters = new MasterDataOfBattle(MasterVO.Instance),
                random = new BattleServer.Random((ulong)App.Chance.NextInt64()),
                quest_kind = battle?.questKind ?? 0,
                salts = ReportSalts.read(ContentFolders.Content),
                log_error = static error => Log.Error(nameof(LocalBattle), error),
            },
            oldTime
        );
        if (battle?.Lesson is { BeginsWithPoints: true } && instance.battle.players.Count > 0)
            instance.battle.special_ability_manager.add_point_tutorial(instance.battle.players[0]);
    }

    protected override void OnUpdate()
    {
        long now = Utils.UnixTimeMilSeconds();
        if (oldTime + DELTA_TIME < now)
        {
            UpdateBattle(now);
            oldTime = now;
        }
        // Taken out before it is handled: what fails is logged by the frame and not handled again, and the rest follows in the next one.
        while (events.TryTake(out var next))
            if (next.subscription is not null)
                after_fire_subscription(next.subscription);
            else
                after_fire_publish(next.publish!);
    }

    private readonly BattleEvents events = new();
    private readonly BattleWorker worker = new();
    private Instance? instance;

    /// <summary>The session may have ended when the engine's last step comes back.</summary>
    private BattleVO? record;
    private long oldTime;

    private void UpdateBattle(long now) => Run(engine => engine.step(now));

    private void after_fire_publish(JObject message)
    {
        long now = Utils.UnixTimeMilSeconds();
        Run(engine => engine.listen(message, now));
    }

    /// <summary>A battle that could not be built has no engine: nothing happens in it.</summary>
    private void Run(Func<Instance, IReadOnlyList<Document>> work)
    {
        if (instance is { } engine)
            worker.Run(() => Tell(work(engine)));
    }

    private static void after_fire_subscription(JObject message) =>
        _ = new BattleEventHandler((string?)message["channel"] == "info" ? "battleCh" : "playerBattleCh", message);

    private void Tell(IReadOnlyList<Document> messages)
    {
        // The report first: whoever hears of the result may send it on at once.
        if (instance!.report is { } report && !ReferenceEquals(report, told))
            LocalBattleDataStore.set((told = report).ToJObject());
        if (record is not null)
            record.transitTime = instance.battle.total_time;
        foreach (var message in messages)
            SubscriptionMessage(message.ToJObject());
    }

    private Document? told;
}
