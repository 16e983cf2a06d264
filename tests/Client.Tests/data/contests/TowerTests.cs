/*
 * Checks towers from their masters to a player's run: weekly reset, daily group rotation, steps
 * with enemies and rules, sealed chests and fallen units. Master objects such as slope answer by
 * the clock, while a TowerVO finds its place through its tower and step codes, so both need a
 * TestWorld to be open. The last test walks through the sample towers and checks their numbering
 * and chests.
 */
using Orvane.VO;

namespace Client.Tests.data.contests;

public class TowerTests
{
    /// <summary>
    /// The tower slope resets, rotates its groups and has extra steps; event has none of these and
    /// covers the empty answers. The rotation turns at 04:00, an hour before the reset at 05:00.
    /// </summary>
    private const string Masters = """
        {
          "application_config": { "date_time_string_to_reset_day": "2000/01/01 05:00", "tower_group_rotation_beginning_at": "2026/04/01 04:00" },
          "enemy_unit_masters": [{ "code": "dog" }],
          "enemy_group_masters": [{ "code": "one", "enemy_unit_codes": ["dog"] }, { "code": "two", "enemy_unit_codes": ["dog", "dog"] }],
          "unit_masters": [{ "code": "becca" }],
          "tower_rule_choice_masters": [{ "code": "light", "group_code": "rules" }],
          "tower_rule_masters": [{ "choice_code": "light", "party_rule_kind": 1 }, { "choice_code": "other" }],
          "tower_masters": [
            {
              "code": "slope", "reset_flg": true,
              "groups": [{ "groups": [1], "day": 0 }, { "groups": [2], "day": 1 }, { "groups": [3], "day": 2 }],
              "floors": [
                { "code": "f1", "steps": [{ "code": "s1", "floor_code": "f1", "position": 1, "kind_codes": ["one"] }] },
                {
                  "code": "f2",
                  "steps": [
                    { "code": "s2", "floor_code": "f2", "position": 1, "kind_codes": ["two", "one"], "tower_rule_choice_group_code": "rules" },
                    { "code": "s3", "floor_code": "f2", "position": 2 },
                    { "code": "s4", "floor_code": "f2", "position": 3, "extra_flg": true },
                    { "code": "s5", "floor_code": "f2", "position": 4, "extra_flg": true }
                  ]
                }
              ]
            },
            { "code": "event" }
          ]
        }
        """;

    // 2026/04/06 is a Monday.
    [Fact]
    public void The_weekly_reset_is_worked_out_anew_once_it_has_passed()
    {
        // The same tower object is read before and after the reset, so a date remembered from the
        // first read would fail. At exactly 05:00:00 the reset counts as passed and the next one
        // is a week later.
        using var world = new TestWorld("2026/04/06 04:59:59", Masters);
        var slope = world.Masters.TowerMasterDic["slope"];
        Assert.Equal(new DateTime(2026, 4, 6, 5, 0, 0), slope.nextResetAt);

        world.MoveTo("2026/04/06 05:00:00");
        Assert.Equal(new DateTime(2026, 4, 13, 5, 0, 0), slope.nextResetAt);

        // A tower without the reset flag gives the largest date, so comparisons with it need no
        // null check.
        Assert.Equal(DateTime.MaxValue, world.Masters.TowerMasterDic["event"].nextResetAt);
    }

    /// <summary>
    /// Full days since the rotation began pick the group, and they change at 04:00, not at
    /// midnight. One second before 04:00 on April 3 only one day is complete, which gives group 2.
    /// On April 4 three days have passed, and 3 modulo 3 groups leads back to the first. Before the
    /// beginning, or without groups, there is none.
    /// </summary>
    [Theory]
    [InlineData("slope", "2026/04/01 04:00:00", 1)]
    [InlineData("slope", "2026/04/03 03:59:59", 2)]
    [InlineData("slope", "2026/04/04 04:00:00", 1)]
    [InlineData("slope", "2026/03/30 04:00:00", null)]
    [InlineData("event", "2026/04/01 04:00:00", null)]
    public void Another_group_climbs_each_day(string tower, string now, int? group)
    {
        using var world = new TestWorld(now, Masters);
        Assert.Equal(group, world.Masters.TowerMasterDic[tower].currentTowerGroupMaster?.groups[0]);
    }

    /// <summary>
    /// Extra steps are numbered among themselves: s5 has position 4, two normal steps come before
    /// the extras, so it shows as extra stage 2. A step code that is not found puts the run on the
    /// first step of the first floor.
    /// </summary>
    [Theory]
    [InlineData("s3", "f2", "2")]
    [InlineData("s5", "f2", "EXステージ2")]
    [InlineData("gone", "f1", "1")]
    public void A_run_stands_on_a_step(string step, string floor, string position)
    {
        using var world = new TestWorld(masters: Masters);
        var run = new TowerVO { tower_code = "slope", current_step_code = step };

        Assert.Equal((floor, position), (run.currentTowerFloorMasterVO.code, run.CurrentPostiontoString()));
    }

    [Fact]
    public void Steps_have_their_own_enemies_and_rules()
    {
        using var world = new TestWorld(masters: Masters);
        var steps = world.Masters.TowerMasterDic["slope"].floors[1].steps;
        var run = new TowerVO { tower_code = "slope", current_step_code = "s2" };

        // Step s2 names two groups, with two dogs and one dog, which makes 3. The run counts for
        // its current step, the other method for the step it is given, and s3 without groups gives
        // 0.
        Assert.Equal(
            (3, 3, 0),
            (run.GetEnemyNum("dog"), run.GetEnemyNumforSelectStep("dog", steps[0]), run.GetEnemyNumforSelectStep("dog", steps[1]))
        );
        // The step leads to its rules through the choice group: "rules" holds the choice light,
        // and only the rule with that choice code is returned.
        Assert.Equal([1], steps[0].TowerRuleMasterVOs.Select(rule => rule.party_rule_kind));
        Assert.Empty(steps[1].TowerRuleMasterVOs);
        Assert.Equal(2, world.Masters.TowerMasterDic["slope"].GetLastStepPositionExceptEx());
    }

    /// <summary>
    /// The time left is the sealed time minus the whole seconds since the drop. The clock's 0.7 s
    /// is cut, so 120 - 90 leaves 30 and not 29.3. At exactly 0 the chest opens, and beyond that
    /// the value goes negative.
    /// </summary>
    [Theory]
    [InlineData(60, -30, true)]
    [InlineData(90, 0, true)]
    [InlineData(120, 30, false)]
    public void A_chest_opens_when_its_seal_has_run_out(int sealedSeconds, int left, bool open)
    {
        using var world = new TestWorld("2026/04/01 12:01:30.7");
        var chest = new TowerChestVO { dropped_at = "2026/04/01 12:00:00", sealed_seconds = sealedSeconds };

        Assert.Equal((TimeSpan.FromSeconds(left), open), (chest.sealedTimeSpan, chest.CanReceive));
    }

    [Fact]
    public void The_dead_of_event_towers_are_counted_by_themselves()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var run = new TowerVO
        {
            units =
            [
                new TowerUnitVO
                {
                    // The two counters disagree deliberately: hp is 0 but real_hp is 5, so the
                    // unit is dead by one and alive by the other.
                    unit_id = 7,
                    hp = 0,
                    real_hp = 5,
                },
            ],
        };

        Assert.True(run.isDeadUnit(7));
        Assert.False(run.isDeadUnitEventTower(7));
        // A unit that has no entry in the run counts as living.
        Assert.False(run.isDeadUnit(8));
        Assert.True(run.units[0].IsDead);
        // IsDead depends on the page the player came from, which is held in the session, so the
        // same unit changes its answer without any change to its own fields.
        world.Core._beforeTowerPageKind = Orvane.VO.EVENT_ENTER_STATE.Quest;
        Assert.False(run.units[0].IsDead);

        Assert.False(run.units[0].CanRevive);
        // Reviving a unit that cannot be revived does nothing, and hp stays 0.
        run.units[0].Revive();
        Assert.Equal(0, run.units[0].hp);
        Assert.False(run.IsDamegedChara);
    }

    [Fact]
    public void The_samples_count_their_steps_up_to_the_top_and_show_their_treasure()
    {
        using var world = TestWorld.WithSamples();
        foreach (var tower in world.Masters.tower_masters)
        {
            var steps = tower.floors.SelectMany(floor => floor.steps).ToList();
            // In the samples the positions run on from floor to floor without restarting, so
            // flattening the floors in order must give 1, 2, 3 and so on without gaps.
            Assert.Equal(Enumerable.Range(1, steps.Count), steps.Select(step => step.position));
            // Sorting may reorder the treasure of a chest but must not lose an item.
            Assert.All(steps.SelectMany(step => step.chests), chest => Assert.Equal(chest.items.Count, chest.sorted_items.Count));
        }
    }
}
