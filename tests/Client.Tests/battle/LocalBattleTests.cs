/*
 * Drives a LocalBattle on a bare node, with no scene or display around it. The constructor puts
 * the test clock, the snapshot and the current battle in place, catches what BattleEventHandler
 * passes on in received, and adds the host last. Tests send orders with Command or hand finished
 * messages to SubscriptionMessage, then alternate Frame with WaitForEngine and read what has
 * arrived.
 */
using Engine;
using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Core;
using Orvane.Proxy.Faye;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.battle;

public class LocalBattleTests : GameTest
{
    private readonly List<(string Event, JObject Message)> received = [];
    private readonly LocalBattle host;

    public LocalBattleTests()
    {
        App.Clock = Time;
        BattleEventHandler.Overheard = (name, message) => received.Add((name, message));
        LocalBattleDataStore.set(SampleBattle.ReadSnapshot("waves"));
        App.core.currentBattleVO = new BattleVO { id = 7 };
        host = new Node("<LocalBattle>").Add<LocalBattle>();
    }

    [Fact]
    public void Commands_and_messages_travel_by_their_time_and_keep_their_order_within_it()
    {
        // Sent out of order on purpose: 0.125 has to overtake both messages of 0.25, those two
        // keep the order of sending, and the one without a time comes before them all. A single
        // frame delivers the four.
        host.SubscriptionMessage(Info("second", 0.25));
        host.SubscriptionMessage(Info("third", 0.25));
        host.SubscriptionMessage(Info("first", 0.125));
        host.SubscriptionMessage(
            new JObject
            {
                ["channel"] = "/player/1",
                ["data"] = new JObject { ["info_type"] = "no time" },
            }
        );
        Frame();
        Assert.Equal(["no time", "first", "second", "third"], received.Select(entry => (string?)entry.Message["data"]!["info_type"]));
        Assert.Equal(["playerBattleCh", "battleCh", "battleCh", "battleCh"], received.Select(entry => entry.Event));
    }

    [Fact]
    public void A_battle_runs_from_its_snapshot_to_the_report_that_takes_the_snapshots_place()
    {
        Command(new { command_type = "start", speed2x = false });
        Command(new { command_type = "set_ai" });
        // The bound of 2000 steps, about 1000 seconds of battle, keeps a fight without an end from
        // hanging the test.
        for (int halfSeconds = 0; halfSeconds < 2000 && !Heard("battle_result"); halfSeconds++)
        {
            Frame(0.501);
            // Lets the engine finish its share before the clock moves on, so the outcome does not
            // depend on how fast the machine is.
            host.WaitForEngine();
        }
        Assert.True(Heard("battle_result"));
        // The snapshot's place is now taken by the report. Its number is not the 7 that the
        // constructor gave to currentBattleVO.
        Assert.Equal(1, (int)LocalBattleDataStore.instance.data!["battle_id"]!);
        Assert.NotEqual(-1, (int)LocalBattleDataStore.instance.data["result_code"]!);
    }

    [Fact]
    public void A_battle_goes_on_when_the_devices_clock_is_set_back()
    {
        Command(new { command_type = "start", speed2x = false });
        PlaySteps(5);
        Time.Set(Time.GetUtcNow().AddHours(-1));
        // What was on its way already still arrives.
        PlaySteps(2);
        // Forgets what was under way when the clock jumped, so that the last check counts later
        // messages alone.
        received.Clear();
        PlaySteps(20);
        Assert.NotEmpty(received);

        void PlaySteps(int count)
        {
            for (int step = 0; step < count; step++)
            {
                Frame(0.501);
                host.WaitForEngine();
            }
        }
    }

    [Theory]
    [InlineData("code_quest_main_0101_20", 80)]
    [InlineData("code_quest_main_0101_30", 0)]
    public void Lessons_begin_with_most_of_a_special_skill(string quest, int points)
    {
        // Has to be set before the start command, since the quest decides the points to begin
        // with.
        App.core.currentBattleVO!.quest_code = quest;
        Command(new { command_type = "start", speed2x = false });
        for (int halfSeconds = 0; halfSeconds < 20 && !received.Exists(HasPoints); halfSeconds++)
        {
            Frame(0.501);
            host.WaitForEngine();
        }
        // The 19 points of room allow for what is gained before the first report: 80 to 99 in one
        // lesson, 0 to 19 in the other. If no report came, Find gives an empty entry and the test
        // fails here.
        Assert.InRange((int)received.Find(HasPoints).Message["data"]!["player_actions"]![0]!["special_point"]!, points, points + 19);

        static bool HasPoints((string, JObject Message) entry) => entry.Message["data"]!["player_actions"] is JArray { Count: > 0 };
    }

    [Fact]
    public void In_a_battle_that_could_not_be_built_nothing_happens()
    {
        // The host was added while a good snapshot lay in the store. Replacing it now is early
        // enough, because the battle is built in the first frame.
        LocalBattleDataStore.set([]);
        Frame();
        Expect("the snapshot has no record 'battle'");
        Command(new { command_type = "start", speed2x = false });
        Frame(0.501);
        host.WaitForEngine();
        Assert.Empty(received);
    }

    [Fact]
    public void Without_a_battle_the_rival_has_no_points()
    {
        Assert.Equal(0, new Node("new").Add<LocalBattle>().GetPvpEnemySpecialPoint);
        LocalBattleDataStore.clear();
        Assert.Null(LocalBattleDataStore.get("battle"));
    }

    private static JObject Info(string type, double time) =>
        new()
        {
            ["channel"] = "info",
            ["data"] = new JObject { ["info_type"] = type },
            ["time"] = time,
        };

    private bool Heard(string type) => received.Exists(entry => (string?)entry.Message["data"]!["info_type"] == type);

    private void Command(object command)
    {
        var message = JObject.FromObject(command);
        message["player_id"] = 1;
        // Seconds with their fraction, taken from the test clock: 1500 milliseconds become 1.5.
        // Dividing by a whole 1000 would lose the half.
        message["publish_unixtime"] = Time.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0;
        host.PublishMessage(message);
    }
}
