/*
 * Drives whole battles through Instance.step with chosen times and checks the messages, modes and
 * clocks that come out. A battle loads on its first step, waits in before_start until start is
 * called, and begins to fight on the step after that. From then on each step adds its elapsed
 * time, lets units act whose clocks run out, brings in waves and decides the end. The order of
 * step, start, step is therefore needed before a test can change anything about the fight.
 */
namespace BattleServer.Tests;

public class LoopTests
{
    const long NOW = SnapshotBuilder.NOW;

    /// <summary>A battle whose fight has begun at <see cref="NOW"/>.</summary>
    static Instance Fighting(SnapshotBuilder snapshot, Random? random = null)
    {
        var instance = snapshot.Start(random);
        // This step gets the battle ready, which start relies on; the step at NOW then opens the
        // fight, so its total time counts from NOW.
        instance.step(NOW - 1);
        instance.battle.start();
        instance.step(NOW);
        return instance;
    }

    static IEnumerable<string> Types(IEnumerable<Document> messages) => messages.Select(message => message["data"]["info_type"].Text);

    /// <summary>
    /// Elapsed time is first held between 0 and 500 and then multiplied by 1.5 at double speed, so
    /// 2000 gives 750. Halves go to the even number: 499.5 becomes 500 and 496.5 becomes 496.
    /// </summary>
    [Theory]
    [InlineData(300, false, 300)]
    [InlineData(2000, false, 500)]
    [InlineData(2000, true, 750)]
    [InlineData(333, true, 500)]
    [InlineData(331, true, 496)]
    [InlineData(-1000, false, 0)]
    public void A_step_brings_its_time_into_the_battle(int elapsed, bool speed2x, int expected)
    {
        var instance = new SnapshotBuilder().Battle(new { enemy_group_codes = Array.Empty<string>() }).Wave().Start();
        instance.battle.speed = new BattleSpeed(speed2x);

        // The first step has no earlier one to measure from, so it brings no time.
        instance.step(NOW);
        Assert.Equal(0, instance.battle.delta_time);
        instance.step(NOW + elapsed);
        Assert.Equal(expected, instance.battle.delta_time);
    }

    [Fact]
    public void A_battle_with_an_empty_wave_never_gets_ready()
    {
        var instance = new SnapshotBuilder().Wave(new { }).Wave().Start();
        // Even with start already called, the empty wave holds the battle in loading.
        instance.battle.start();
        instance.step(NOW);
        instance.step(NOW + 500);

        Assert.Equal(Battle.MODE.loading, instance.battle.mode);
    }

    [Fact]
    public void The_battle_gets_ready_then_waits_for_its_start()
    {
        var instance = new SnapshotBuilder().Wave(new { }, new { }, new { }).Start();
        var battle = instance.battle;

        Assert.Empty(instance.step(NOW));
        Assert.Equal(Battle.MODE.before_start, battle.mode);
        // Getting ready also sets the base speed, gives enemies a first hate of 1 towards unit 101
        // and equips units with an ai.
        Assert.Equal((5000, 1f), (battle.base_speed_msec, battle.enemy_groups[0].enemy_units[2].hate[101]));
        Assert.NotNull(battle.player_units[0].ai);
        instance.step(NOW + 500);
        Assert.Equal(Battle.MODE.before_start, battle.mode);

        battle.start();
        Assert.Equal(["sync_all"], Types(instance.step(NOW + 1000)));
        Assert.Equal((Battle.MODE.in_battle, Battle.STATUS.active), (battle.mode, battle.status));
        // The fight dates from the step that opens it, not from the moment when start was called.
        Assert.Equal(NOW + 1000, battle.battle_started_at);
    }

    [Fact]
    public void A_duel_has_speeds_of_its_own_and_both_sides_strike()
    {
        var instance = Fighting(new SnapshotBuilder().Unit().Rival(new { total_agility = 150 }));
        var (unit, rival) = (instance.battle.player_units[0], instance.battle.pvprival_units[0]);
        // The value is the number of seconds between actions, so the rival with more agility has
        // the smaller one.
        Assert.Equal((6f, 4.5f), (unit.action_per_sec, rival.action_per_sec));

        // Twelve steps make 6 seconds, enough for the slower side to reach a turn.
        for (var step = 1; step <= 12; step++)
            instance.step(NOW + step * 500);

        Assert.True(unit.real_hp < 1000 && rival.real_hp < 1000);
        Assert.True(unit.hate[201] > 0 && rival.hate[101] > 0);
    }

    [Fact]
    public void First_turns_are_spread()
    {
        var instance = new SnapshotBuilder().Unit().Unit().Unit().Unit().Wave(new { per_msec = 90_000 }).Start();
        var units = instance.battle.player_units;
        instance.step(NOW);
        // Set after the battle is ready and before the fight opens, as that is when first turns
        // are worked out from these values.
        foreach (var (unit, seconds) in units.Zip([7.3f, 7f, 7.2f, 20f]))
            (unit.action_per_sec, unit.init_delay_msec) = (seconds, -4000);
        instance.battle.start();
        instance.step(NOW + 500);

        // Without spreading the turns would come at 3300, 3000, 3200 and 16000 (7.3 seconds less
        // 4000 msec, and so on). The first to act and the distant one keep their time; the two
        // close behind move back to 3700 and 4050, in the same order.
        Assert.Equal([4050, 3000, 3700, 16_000], units.Select(unit => unit.until_next_turn_msec));
        Assert.Equal([4050, 3000, 3700, 16_000], units.Select(unit => unit.atb_total_msec));
    }

    [Fact]
    public void A_pause_stops_the_battles_time()
    {
        var instance = Fighting(new SnapshotBuilder());
        var battle = instance.battle;
        instance.step(NOW + 500);
        var until = battle.player_units[0].until_next_turn_msec;

        battle.pause = true;
        // Steps during the pause still move the time of the last step. That is why the step at
        // 1400 adds just the 100 since 1300 and not the whole pause.
        instance.step(NOW + 900);
        instance.step(NOW + 1300);
        Assert.Equal((500, until), (battle.total_time, battle.player_units[0].until_next_turn_msec));

        battle.pause = false;
        instance.step(NOW + 1400);
        Assert.Equal((600, until - 100), (battle.total_time, battle.player_units[0].until_next_turn_msec));
    }

    /// <summary>
    /// What is made true before the deciding step. Several can hold at once, which shows which one
    /// wins: fallen enemies beat fallen units and a spent time limit, and surrender beats fallen
    /// enemies.
    /// </summary>
    public enum Fate
    {
        enemies_fall,
        units_fall,
        time_is_up,
        surrender,
    }

    [Theory]
    [InlineData(Battle.RESULT.player_won, Fate.enemies_fall)]
    [InlineData(Battle.RESULT.player_won, Fate.enemies_fall, Fate.units_fall, Fate.time_is_up)]
    [InlineData(Battle.RESULT.player_lost, Fate.units_fall)]
    [InlineData(Battle.RESULT.player_lost, Fate.time_is_up)]
    [InlineData(Battle.RESULT.surrender, Fate.enemies_fall, Fate.surrender)]
    public void The_end_is_reported_before_it_is_told(Battle.RESULT result, params Fate[] fates)
    {
        var instance = Fighting(new SnapshotBuilder());
        var battle = instance.battle;
        if (fates.Contains(Fate.enemies_fall))
            battle.enemy_units[0].real_hp = 0;
        if (fates.Contains(Fate.units_fall))
            battle.player_units[0].real_hp = 0;
        // The next step brings the total time to exactly 500, so reaching the limit is enough to
        // lose.
        if (fates.Contains(Fate.time_is_up))
            battle.limit_time = 500;
        battle.surrender_flg = fates.Contains(Fate.surrender);

        var messages = instance.step(NOW + 500).ToList();

        // The report is there after the deciding step, before the closing messages have all been
        // handed out.
        Assert.Equal((int)result, instance.report!["result_code"].Int);
        Assert.Equal(battle.surrender_flg, instance.report["surrender"].Truth);
        // After a surrender nothing is left to be shown; otherwise the result waits a moment.
        var told = NOW + 500 + (battle.surrender_flg ? 0 : Battle.WAIT_SEC_FOR_CLIENT);
        // Message times are in seconds, while the wait is added to a time in milliseconds.
        Assert.Equal(told / 1000.0, messages[^1]["time"].Real);
        messages.AddRange(instance.step(NOW + 1000));
        messages.AddRange(instance.step(NOW + 1500));
        Assert.Equal(["battle_result", "battle_finished"], Types(messages));
        Assert.Equal(result == Battle.RESULT.player_won, messages[0]["data"]["info"]["won"].Truth);
        Assert.True(instance.terminate_flg);
    }

    [Fact]
    public void Who_is_about_to_rise_again_keeps_the_battle_open()
    {
        var instance = Fighting(new SnapshotBuilder());
        var battle = instance.battle;
        var unit = battle.player_units[0];
        unit.real_hp = 0;
        // A pending revival counts as standing: with no hp left and no other unit, the player
        // would otherwise have lost.
        unit.revive_timer = new();

        instance.step(NOW + 500);

        Assert.Equal(Battle.MODE.in_battle, battle.mode);
    }

    [Fact]
    public void The_next_wave_enters_when_one_has_fallen()
    {
        var instance = Fighting(new SnapshotBuilder().Wave(new { }).Wave(new { }, new { }));
        var battle = instance.battle;
        // The last enemy of the wave falls, so one step brings in the next group, with a message
        // for each of its two enemies, instead of a victory.
        battle.enemy_units[0].real_hp = 0;

        var messages = instance.step(NOW + 500);

        Assert.Equal(["gush_enemy", "gush_enemy"], Types(messages));
        Assert.Equal([1, 2], battle.current_enemy_group.enemy_units.Select(enemy => enemy.pos));
        Assert.Equal(Battle.MODE.in_battle, battle.mode);
    }

    [Fact]
    public void Units_act_in_the_order_of_their_clocks()
    {
        var instance = Fighting(new SnapshotBuilder().Unit().Unit());
        var battle = instance.battle;
        // All three clocks run out within the same 500 msec. The turns must follow the clocks
        // across both sides, not the order of the lists: 50, 70, 100 gives 102, 1, 101.
        battle.player_units[0].until_next_turn_msec = 100;
        battle.player_units[1].until_next_turn_msec = 50;
        battle.enemy_units[0].until_next_turn_msec = 70;

        var messages = instance.step(NOW + 500);

        var actors = messages
            .Where(message => message["data"]["info_type"].Text == "action")
            .Select(message => message["data"]["info"]["actor"]);
        Assert.Equal([102, 1, 101], actors.Select(actor => actor["battle_index"].Int));
        Assert.Equal(101, battle.last_attack_actor_battle_index);
    }

    /// <summary>Fails at its first draw once it is armed.</summary>
    sealed class FailingRandom() : Random(1)
    {
        public bool armed;

        protected override int next()
        {
            if (!armed)
                return base.next();
            // Disarmed before it throws, so a single turn fails and later draws work again.
            armed = false;
            throw new InvalidOperationException("no luck");
        }
    }

    [Fact]
    public void A_unit_whose_turn_fails_loses_it_and_the_others_act()
    {
        var random = new FailingRandom();
        var errors = new List<Exception>();
        // Built by hand to pass log_error, which collects the exceptions that the battle catches.
        var setup = new BattleSetup
        {
            battle_id = 1,
            snapshot = new SnapshotBuilder().Unit().Unit().Build(),
            masters = new TestMasters(),
            random = random,
            log_error = errors.Add,
        };
        var instance = new Instance(setup, NOW);
        var battle = instance.battle;
        instance.step(NOW);
        battle.start();
        instance.step(NOW + 500);
        // The smallest clock acts first, so the failing draw falls into this unit's turn and not
        // into that of the other.
        battle.player_units[0].until_next_turn_msec = 0;
        battle.player_units[1].until_next_turn_msec = 1;
        random.armed = true;

        var messages = instance.step(NOW + 1000);

        Assert.Equal("no luck", Assert.Single(errors).Message);
        Assert.Equal(102, Assert.Single(messages)["data"]["info"]["actor"]["battle_index"].Int);
        // The failed unit's clock was set to a full 5000 again; left at 0, it would try again at
        // once.
        Assert.Equal(5000, battle.player_units[0].until_next_turn_msec);
    }

    [Fact]
    public void An_enemy_whose_turn_fails_acts_again_at_the_next()
    {
        var random = new FailingRandom();
        var errors = new List<Exception>();
        var row = new
        {
            hp_ratio = 100,
            ratio = 1,
            attack_indexes = new[] { "enemy_attack", "enemy_attack", "enemy_attack" },
        };
        var setup = new BattleSetup
        {
            battle_id = 1,
            snapshot = new SnapshotBuilder().Wave(new { ais = new[] { row } }).Build(),
            masters = new TestMasters(),
            random = random,
            log_error = errors.Add,
        };
        var instance = new Instance(setup, NOW);
        var battle = instance.battle;
        instance.step(NOW);
        battle.start();
        instance.step(NOW + 500);

        Assert.Single(Turn(1));
        // The row is drawn: what fails now is the attack itself.
        random.armed = true;
        // The failed turn gives no message and one logged error, and the following turn must work
        // without any repair.
        Assert.Empty(Turn(2));
        Assert.Single(errors);
        Assert.Single(Turn(3));

        IEnumerable<Document> Turn(int step)
        {
            // Keeps the player's unit out of this step, so that messages can come from the enemy
            // alone, whose turn is due at once.
            battle.player_units[0].until_next_turn_msec = 5000;
            battle.enemy_units[0].until_next_turn_msec = 0;
            return instance.step(NOW + 500 + step * 500);
        }
    }
}
