/*
 * Feeds JSON commands to a battle through `listen` and checks both the documents that come back
 * and the state left on the battle. xUnit builds a new object for each test case, so `instance`
 * starts fresh: player units 101 and 102 against enemies 1 and 2. `Send` builds a well-formed
 * command, while `SendText` passes raw JSON for input that is meant to be odd. Tests that need
 * abilities build an instance of their own, and `Fight`, `Strike` and `HasStruck` belong together,
 * sharing the ability code "strike" and unit 101. Time moves only when `step` or `listen` is given
 * a later moment.
 */
using Newtonsoft.Json.Linq;

namespace BattleServer.Tests;

public class CommandTests
{
    const long NOW = SnapshotBuilder.NOW;

    readonly Instance instance = new SnapshotBuilder().Unit().Unit().Wave(new { }, new { }).Start();

    Battle battle => instance.battle;

    IReadOnlyList<Document> SendText(string json) => instance.listen(JObject.Parse(json), NOW);

    /// <summary>
    /// The keys are merged over the two basic ones, so a key of the same name would replace the
    /// type or the player. Values keep their JSON type: `true` arrives as a boolean and 2 as an
    /// integer, which matters because `listen` refuses values of the wrong type.
    /// </summary>
    IReadOnlyList<Document> Send(string type, object? keys = null, int player_id = 1)
    {
        var command = JObject.FromObject(new { command_type = type, player_id });
        if (keys != null)
            command.Merge(JObject.FromObject(keys));
        return instance.listen(command, NOW);
    }

    /// <summary>
    /// Most cases spoil one thing in a command that would otherwise work: a player id that is
    /// missing, a string, beyond 32 bits or beyond 64 bits, a stranger's id 2, the number 1 for a
    /// boolean, an array as type, a real 2.0 for an index, or a needed key left out. The
    /// beyond-64-bit id matters because the parser then holds a big integer, which must be turned
    /// down without an exception.
    /// </summary>
    [Theory]
    [InlineData("""{}""")]
    [InlineData("""{"command_type": "pause", "pause": true}""")]
    [InlineData("""{"command_type": "pause", "pause": true, "player_id": "1"}""")]
    [InlineData("""{"command_type": "pause", "pause": true, "player_id": 99999999999}""")]
    [InlineData("""{"command_type": "pause", "pause": true, "player_id": 99999999999999999999999}""")]
    [InlineData("""{"command_type": "pause", "pause": true, "player_id": 2}""")]
    [InlineData("""{"command_type": "pause", "pause": 1, "player_id": 1}""")]
    [InlineData("""{"command_type": ["pause"], "pause": true, "player_id": 1}""")]
    [InlineData("""{"command_type": "start", "player_id": 1}""")]
    [InlineData("""{"command_type": "battle_speed", "speed2x": null, "player_id": 1}""")]
    [InlineData("""{"command_type": "battle_command", "battle_index": 101, "player_id": 1}""")]
    [InlineData("""{"command_type": "manual", "battle_index": 101, "player_id": 1}""")]
    [InlineData("""{"command_type": "set_auto_target", "target_index": 2.0, "player_id": 1}""")]
    [InlineData("""{"command_type": "sync_unit", "battle_index": 101, "player_id": 1}""")]
    [InlineData("""{"command_type": "surrender", "event_code": "", "player_id": 2}""")]
    [InlineData("""{"command_type": "finish", "password": "", "player_id": 1}""")]
    [InlineData("""{"command_type": "finish_combo", "player_id": 1}""")]
    public void A_command_that_is_malformed_unknown_or_a_strangers_changes_nothing(string json)
    {
        // The whole state is taken as text beforehand, so that a change to a field not checked by
        // name below is noticed too. The serial numbers are cut from both texts, as they would
        // differ between two descriptions of the same state.
        var before = battle.full_state().ToString();

        Assert.Empty(SendText(json));

        Assert.Equal((false, false, false, false), (battle.pause, battle.started, battle.speed.is_speed2x, battle.surrender_flg));
        Assert.Equal("auto", battle.player_units[0].battle_command);
        Assert.False(instance.terminate_flg);
        Assert.Null(instance.report);
        Assert.Equal(Unserialised(before), Unserialised(battle.full_state().ToString()));

        // Records of one moment are numbered.
        static string Unserialised(string info) => System.Text.RegularExpressions.Regex.Replace(info, "_serial\":\\d+", "");
    }

    /// <summary>
    /// `start` carries the speed along with it: `speed2x` true gives a scale of 1.5, and false
    /// brings it back to 1.
    /// </summary>
    [Fact]
    public void Switches_are_set()
    {
        Send("start", new { speed2x = true });
        Assert.Equal((true, 1.5f), (battle.started, battle.speed.scale));
        Send("battle_speed", new { speed2x = false });
        Assert.Equal(1, battle.speed.scale);
        Send("pause", new { pause = true });
        Assert.True(battle.pause);
        Send("unset_ai");
        Assert.False(battle.players[0].use_ai);
        Send("set_ai");
        Assert.True(battle.players[0].use_ai);
    }

    /// <summary>
    /// Making 102 manual takes the role from 101 without an order to 101. Switching 102 off
    /// afterwards leaves nobody manual; 101 does not get the role back.
    /// </summary>
    [Fact]
    public void At_most_one_unit_is_manual()
    {
        var units = battle.player_units;
        Send("manual", new { battle_index = 101, manual = true });
        Send("manual", new { battle_index = 102, manual = true });
        Assert.Equal([false, true], units.Select(unit => unit.manual));
        Send("manual", new { battle_index = 102, manual = false });
        Assert.Equal([false, false], units.Select(unit => unit.manual));
    }

    /// <summary>
    /// No step is run here, so the order is merely noted on the unit as command and target; the
    /// blow itself is left to the unit's turn.
    /// </summary>
    [Fact]
    public void An_attack_waits_for_the_units_turn()
    {
        Send("battle_command", new { battle_index = 102, enemy_index = 2 });
        Assert.Equal(("attack", 2), (battle.player_units[1].battle_command, battle.player_units[1].target_battle_index));
    }

    /// <summary>
    /// The skill takes effect within `listen`, with no step in between: the unit is protected and
    /// the battle suspended at once. The suspension lasts until the client reports
    /// `finish_special_ability`.
    /// </summary>
    [Fact]
    public void The_battle_waits_while_a_special_skill_is_shown()
    {
        var instance = new SnapshotBuilder()
            .Ability("shelter", new { special = true }, new { kind = 26, target_kind = 4 })
            .Unit(new { special_ability_codes = new[] { "shelter" } })
            .Start();
        var battle = instance.battle;
        battle.players[0].special_point = 1000;

        instance.listen(
            JObject.Parse(
                """{"command_type": "ability_player", "player_id": 1, "player_unit": true, "battle_index": 101, "ability_code": "shelter"}"""
            ),
            NOW
        );
        Assert.Equal((true, true), (battle.player_units[0].protect, battle.special_ability_manager.is_suspend_battle));
        instance.listen(JObject.Parse("""{"command_type": "finish_special_ability", "player_id": 1}"""), NOW);
        Assert.False(battle.special_ability_manager.is_suspend_battle);
    }

    /// <summary>
    /// One set of extra keys is sent with each type, and a type ignores those it has no use for. A
    /// null `info` means that the content is not compared, as the full state is too long to write
    /// out here.
    /// </summary>
    [Theory]
    [InlineData("join", "sync_all", null)]
    [InlineData("player_ids", "player_ids", "[1]")]
    [InlineData("mode", "mode", """{"mode":0}""")]
    [InlineData("set_auto_target", "next_auto_target", """{"player_id":1,"target_index":2}""")]
    [InlineData("surrender", "surrender", """{"event_code":"event"}""")]
    public void Answers_go_to_the_player_who_asked(string type, string info_type, string? info)
    {
        var message = Assert.Single(Send(type, new { target_index = 2, event_code = "event" }));

        // An answer goes out on the asking player's own channel, unlike the forced win below,
        // which uses "info". Commands take the time in milliseconds; messages give it in seconds,
        // as a real.
        Assert.Equal(("/player/1", NOW / 1000.0), (message["channel"].Text, message["time"].Real));
        Assert.Equal(info_type, message["data"]["info_type"].Text);
        if (info != null)
            Assert.Equal(info, message["data"]["info"].ToString());
    }

    /// <summary>
    /// The index is looked up on the side named by `unit_type`, 1 for the player's units and 2 for
    /// the enemies. Index 2 exists among the enemies but not on side 1, and side 3 does not exist.
    /// Both still get an answer, with a null `info`, so the client is not left waiting.
    /// </summary>
    [Theory]
    [InlineData(101, 1, 101)]
    [InlineData(2, 2, 2)]
    [InlineData(2, 1, null)]
    [InlineData(101, 3, null)]
    public void One_unit_is_described(int battle_index, int unit_type, int? found)
    {
        var info = Assert.Single(Send("sync_unit", new { battle_index, unit_type }))["data"]["info"];

        Assert.Equal(found, info.IsNull ? null : info["battle_index"].Int);
    }

    [Fact]
    public void The_full_state_holds_the_players_and_then_the_enemies()
    {
        var sides = Send("join")[0]["data"]["info"].List;

        Assert.Equal(["player", "enemy"], sides.Select(side => side["party_type"].Text));
        Assert.Equal([1, 2], sides[1]["units"].List.Select(unit => unit["battle_index"].Int));
    }

    /// <summary>
    /// Before the first step a `sync_all` gets no answer, because that step sends the full state by
    /// itself. From then on it is answered on request, until the forced win decides the battle.
    /// </summary>
    [Fact]
    public void The_full_state_is_told_once_the_battle_is_ready_and_no_more_when_it_is_over()
    {
        Assert.Empty(Send("sync_all"));
        Assert.Equal("sync_all", Assert.Single(instance.step(NOW))["data"]["info_type"].Text);
        Assert.Equal("sync_all", Assert.Single(Send("sync_all"))["data"]["info_type"].Text);
        Send("force_win");
        Assert.Empty(Send("sync_all"));
    }

    /// <summary>
    /// The code is put into the command as raw JSON, and the answer must return it with its type
    /// intact, be it null, a number or a nested list. With owner 7, player 1 still gets the answer
    /// and a report, but `surrender_flg` stays down and the battle goes on.
    /// </summary>
    [Theory]
    [InlineData(1, "\"\"", true)]
    [InlineData(1, "null", true)]
    [InlineData(1, "5", true)]
    [InlineData(1, "1.5", true)]
    [InlineData(1, """[true,{"code":"event"}]""", true)]
    [InlineData(7, "\"\"", false)]
    public void Only_the_owners_surrender_ends_the_battle(int owner_id, string event_code, bool ends)
    {
        battle.owner_id = owner_id;

        var answer = Assert.Single(SendText($$"""{"command_type": "surrender", "player_id": 1, "event_code": {{event_code}}}"""));

        Assert.Equal(event_code, answer["data"]["info"]["event_code"].ToString());
        Assert.Equal(ends, battle.surrender_flg);
        // The report is there as soon as the command has been heard. No step has concluded the
        // battle yet, so it reads -1 and no surrender, even for the owner.
        Assert.Equal((-1, false), (instance.report!["result_code"].Int, instance.report["surrender"].Truth));
    }

    /// <summary>The client answers the answer with a surrender that has no code. Answered as well, the two would go on for ever.</summary>
    [Fact]
    public void A_surrender_without_a_code_leaves_a_report_and_no_more_once_the_battle_is_decided()
    {
        Assert.Empty(Send("surrender"));
        Assert.Equal((-1, false, false), (instance.report!["result_code"].Int, instance.report["surrender"].Truth, battle.surrender_flg));

        // Time runs out and the step decides the battle with result 2. The two surrenders that
        // follow, with and without a code, must not overwrite that report.
        battle.mode = Battle.MODE.in_battle;
        battle.timeup_flg = true;
        instance.step(NOW);
        Send("surrender", new { event_code = "" });
        Send("surrender");
        Assert.Equal((2, false), (instance.report["result_code"].Int, instance.report["surrender"].Truth));
    }

    [Fact]
    public void A_forced_win_is_told_once_with_its_report_at_hand()
    {
        battle.mode = Battle.MODE.in_battle;

        var message = Assert.Single(Send("force_win"));

        // The win goes out on the common "info" channel. No blow has been struck in this battle,
        // and the index of the last attacker reads -1.
        Assert.Equal("info", message["channel"].Text);
        Assert.Equal("""{"won":true,"last_attack_actor_battle_index":-1,"is_tutorial_won":true}""", message["data"]["info"].ToString());
        // The report must exist by the time the message is returned, so that whoever reacts to the
        // message can fetch it. A second `force_win` stays silent.
        Assert.Equal(1, instance.report!["result_code"].Int);
        Assert.Empty(Send("force_win"));
        // A surrender raised after the win does not take it away: `conclude` still settles on
        // `tutorial_won`.
        battle.surrender_flg = true;
        Assert.True(battle.conclude());
        Assert.Equal(Battle.RESULT.tutorial_won, battle.battle_result);
    }

    [Fact]
    public void Nothing_is_heard_after_the_end()
    {
        // The step at NOW + 500 closes the battle and stamps the time of the end. The instance
        // keeps listening until the next command arrives, which goes unanswered and ends the
        // listening. The later step neither sends anything nor moves the stamp.
        battle.mode = Battle.MODE.finalizing;
        Assert.Equal("battle_finished", Assert.Single(instance.step(NOW + 500))["data"]["info_type"].Text);
        Assert.True(instance.listening);
        Assert.Empty(Send("join"));
        Assert.False(instance.listening);
        Assert.Empty(instance.step(NOW + 1000));
        Assert.Equal((true, Battle.STATUS.finish, NOW + 500), (instance.terminate_flg, battle.status, battle.battle_finished_at));
    }

    /// <summary>The unit's clock stands at the last step: an order that comes 400 ms later finds a turn that is due in 300 ms.</summary>
    [Theory]
    [InlineData(300, true)]
    [InlineData(401, false)]
    [InlineData(401, true, true)]
    public void An_ordered_ability_is_used_at_once_if_the_turn_has_come_and_else_in_the_turn(
        int until_next_turn,
        bool used,
        bool special = false
    )
    {
        // `Fight` has stepped at NOW, so at the order 400 ms have passed that the unit's clock
        // does not show yet. With 300 left the turn is 100 ms overdue and the strike comes at
        // once; with 401 left 1 ms is missing and the order waits. A special ability does not wait
        // for the turn.
        var instance = Fight(new { special });
        var (battle, unit) = (instance.battle, instance.battle.player_units[0]);
        battle.players[0].special_point = 3000;
        unit.until_next_turn_msec = until_next_turn;

        Assert.Equal(used, HasStruck(instance.listen(Strike(), NOW + 400)));
        Assert.Equal(used ? "auto" : "ability", unit.battle_command);
        // The new wait of 5000 ms counts from the order, but the next step will take off the time
        // since the last step. The 400 ms are added to make up for that: a step at NOW + 500
        // leaves 5400 - 500 = 4900. An order that waits leaves the clock untouched.
        Assert.Equal(used ? 5000 + 400 : until_next_turn, unit.until_next_turn_msec);
        // That step takes 500 ms off the 401, so the turn comes and the kept order is carried out.
        if (!used)
            Assert.True(HasStruck(instance.step(NOW + 500)));
        Assert.Equal("auto", unit.battle_command);
    }

    /// <summary>The player sees somebody wake or land a little before the engine's next step ends it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_order_that_comes_too_early_is_carried_out_once_the_unit_can_act(bool isInAir)
    {
        var instance = Fight(new { });
        var unit = instance.battle.player_units[0];
        // With 100 ms left the turn is overdue when the order comes at NOW + 400, so what holds
        // the unit back is the jump or the stun and not the clock.
        unit.until_next_turn_msec = 100;
        if (isInAir)
            unit.jump = true;
        else
            unit.stun_timer = new();

        Assert.False(HasStruck(instance.listen(Strike(), NOW + 400)));
        // In its turn it lands, or still sleeps.
        Assert.False(HasStruck(instance.step(NOW + 500)));
        // The order must have outlived the turn that passed without a strike. The clock is set
        // again so that the 500 ms up to the next step bring a new turn.
        unit.stun_timer = null;
        unit.until_next_turn_msec = 100;
        Assert.True(HasStruck(instance.step(NOW + 1000)));
    }

    /// <summary>
    /// The step comes first: it sets the battle's clock to NOW, from which the tests count their
    /// offsets, and uses up the first full-state message. Only then is the mode forced to
    /// `in_battle`. No wave is named, so the builder supplies the enemy with index 1.
    /// </summary>
    static Instance Fight(object strike)
    {
        var instance = new SnapshotBuilder()
            .Ability("strike", strike, new { kind = 1, target_kind = 13 })
            .Unit(new { active_ability_codes = new[] { "strike" } })
            .Start();
        instance.step(NOW);
        instance.battle.mode = Battle.MODE.in_battle;
        return instance;
    }

    static JObject Strike() =>
        JObject.FromObject(
            new
            {
                command_type = "ability_enemy",
                player_id = 1,
                player_unit = true,
                battle_index = 101,
                enemy_index = 1,
                ability_code = "strike",
            }
        );

    /// <summary>
    /// `is var data` matches whatever is there and merely gives it a name. The type is checked
    /// before the action is read, since the `info` of other messages has a different shape.
    /// </summary>
    static bool HasStruck(IEnumerable<Document> messages) =>
        messages.Any(static message =>
            message["data"] is var data && data["info_type"].Text == "action" && data["info"]["action"]["code"].Text == "strike"
        );
}
