/*
 * Checks the passives that change a unit once, when the battle starts. Most tests build a unit
 * with a weapon passive through one helper, which turns the effects into starting ones and calls
 * update_status_by_passive; the others build their own battle and make that call themselves.
 * Afterwards they read the changed stats, costs, recasts and special points. Ratios of these
 * effects are mostly thousandths of a base value, and much of what is checked is which base is
 * used and how fractions are cut.
 */
namespace BattleServer.Tests;

public class StartingPassiveTests
{
    /// <summary>
    /// A unit under the effects, all from the start. Its weapons give 200 of its 1205 HP, 100 of its MP and 50 of its mind; it has two
    /// abilities and a special skill.
    /// </summary>
    static PlayerUnit Start(params object[] effects)
    {
        var attack = new { kind = 1, target_kind = 11 };
        var plain = new
        {
            mp = 30,
            recast_sec = 20,
            duration_sec = 15,
            reduce_hp_ratio = 10,
        };
        var unit = new SnapshotBuilder()
            .Ability("slash", plain, attack)
            .Ability("guard", plain, attack)
            .Ability("storm", new { special = true, reduce_special_point = 1000 }, attack)
            .Passive("talent", null, effects)
            .Unit(
                new
                {
                    max_hp = 1205,
                    max_hp_without_weapons = 1005,
                    max_mp = 1100,
                    total_mind = 250,
                    total_mind_without_weapons = 200,
                    special_point_by_damage = 10,
                    special_point_normal_attack = 25,
                    active_ability_codes = new[] { "slash", "guard" },
                    special_ability_codes = new[] { "storm" },
                    weapon_passive_ability_codes = new[] { "talent" },
                }
            )
            .Start()
            .battle.player_units[0];
        // The condition is set here so that the tests need not repeat it. It has to be done before
        // the update below, which passes over effects meant for another moment.
        foreach (var effect in unit.weapon_passive_abilities[0].effects)
            effect.condition_kind = PassiveAbilityConst.CONDITION_KIND.battle_start;
        unit.update_status_by_passive();
        return unit;
    }

    /// <summary>
    /// A ratio of 100 adds a tenth of the HP without weapons: 1205 + 100.5, cut to 1305. With -5000
    /// the sum would fall below zero and is held at 1. Mind gains 20 from its 200 and not 25 from
    /// 250. The chances and resistances take the 50 as it is. The special points are cut as well:
    /// 11.5 to 11 and 28.75 to 28.
    /// </summary>
    [Theory]
    [InlineData(1, 100, nameof(Unit.max_hp), 1305)]
    [InlineData(1, -5000, nameof(Unit.max_hp), 1)]
    [InlineData(2, 100, nameof(Unit.max_mp), 1200)]
    [InlineData(5, 100, nameof(Unit.total_mind), 270)]
    [InlineData(11, 50, nameof(Unit.total_double_ratio), 50)]
    [InlineData(12, 50, nameof(Unit.total_critical_ratio), 50)]
    [InlineData(13, 50, nameof(Unit.total_counter_ratio), 50)]
    [InlineData(21, 50, nameof(Unit.total_poison_resistance_ratio), 50)]
    [InlineData(22, 50, nameof(Unit.total_stun_resistance_ratio), 50)]
    [InlineData(23, 50, nameof(Unit.total_silence_resistance_ratio), 50)]
    [InlineData(33, 150, nameof(PlayerUnit.special_point_by_damage), 11)]
    [InlineData(33, 150, nameof(PlayerUnit.special_point_normal_attack), 28)]
    public void A_stat_grows_by_a_share_of_what_the_unit_has_without_weapons(int kind, int ratio, string stat, int expected)
    {
        var unit = Start(new { kind, ratio });

        // The stat is looked up by name among the public fields, so turning one into a property
        // would break this line at run time and not at compile time.
        Assert.Equal(expected, typeof(PlayerUnit).GetField(stat)!.GetValue(unit));
        // A unit begins with full HP and MP, so the current values must follow the changed maxima.
        Assert.Equal((unit.max_hp, unit.max_mp), (unit.real_hp, unit.real_mp));
    }

    [Fact]
    public void Shares_of_one_stat_are_cut_to_an_integer_only_in_their_sum()
    {
        var effect = new { kind = 1, ratio = 100 };

        // Two times 100.5.
        Assert.Equal(1406, Start(effect, effect).max_hp);
    }

    [Fact]
    public void A_collapse_takes_the_hp_bonus_away_for_good()
    {
        var unit = Start(new { kind = 1, ratio = 200 });
        // The bonus is 201, a fifth of 1005, while org_max_hp keeps the value without it.
        Assert.Equal((1406, 1205), (unit.max_hp, unit.org_max_hp));

        // The 20 percent come off the 1205 without the bonus, which gives 964; from 1406 it would
        // be 1124. A changed timer takes effect with the call of set_hp_value.
        unit.collapse_timer = new() { value = -20 };
        unit.set_hp_value();
        Assert.Equal((964, 964), (unit.max_hp, unit.real_hp));

        // The end of the collapse restores 1205 and not 1406.
        unit.collapse_timer = null;
        unit.set_hp_value();
        Assert.Equal((1205, 1205), (unit.max_hp, unit.real_hp));
    }

    /// <summary>
    /// The base is 5 seconds: 500 takes half of it away and -500 adds half. With 2000 the result
    /// would be negative, and it is held at 1. Despite its name, action_per_sec holds the seconds
    /// between two turns.
    /// </summary>
    [Theory]
    [InlineData(500, 2.5f)]
    [InlineData(2000, 1f)]
    [InlineData(-500, 7.5f)]
    public void The_interval_between_turns_shrinks_to_one_second_at_most(int ratio, float seconds)
    {
        var unit = Start(new { kind = 31, ratio });

        Assert.Equal((seconds, seconds), (unit.action_per_sec, unit.status_action_per_sec));
    }

    [Fact]
    public void Costs_and_times_change_by_shares_of_what_the_record_says()
    {
        var unit = Start(
            new { kind = 34, ratio = -250 },
            new { kind = 35, ratio = -250 },
            new { kind = 36, ratio = -100 },
            new { kind = 211, ratio = 300 },
            new { kind = 211, ratio = 300 },
            new { kind = 213, ratio = 100 }
        );
        var (ability, special) = (unit.active_abilities[0], unit.special_abilities[0]);

        // 10 - 2.5 and 30 - 7.5: halves go away from zero.
        Assert.Equal((7, 22), (ability.reduce_hp_ratio, ability.mp));
        // The two shares of 300 add up to 600, so the recast falls from 20 to 8. The restricted
        // recast stays at half of the recorded 20. For this kind a positive ratio shortens the
        // time.
        Assert.Equal((8, 10), (ability.recast_sec, ability.restricted_recast_sec));
        // Here a positive ratio lengthens: 15 + 1.5, with the half again going away from zero.
        Assert.Equal(17, ability.duration_sec);
        Assert.Equal(800, special.reduce_special_point);
    }

    /// <summary>
    /// Action 12 is the second slot, so the first ability keeps its price of 30 and the second pays
    /// half.
    /// </summary>
    [Fact]
    public void A_passive_changes_only_the_slots_it_names()
    {
        var unit = Start(
            new
            {
                kind = 35,
                ratio = -500,
                target_actions = new[] { 12 },
            }
        );

        Assert.Equal([30, 15], unit.active_abilities.Select(ability => ability.mp));
    }

    /// <summary>
    /// The unit is no leader and gets the points all the same, because they come from a weapon. The
    /// side holds 3000 at most, so 2800 + 500 is cut.
    /// </summary>
    [Theory]
    [InlineData(0, 500)]
    [InlineData(2800, 3000)]
    public void Special_points_of_a_weapon_count_for_every_unit(int before, int after)
    {
        var unit = new SnapshotBuilder()
            .Passive(
                "fire",
                null,
                new
                {
                    condition_kind = 1,
                    kind = 201,
                    ratio = 500,
                }
            )
            .Unit(new { weapon_passive_ability_codes = new[] { "fire" } })
            .Start()
            .battle.player_units[0];
        // The points belong to the side and have to be set before the update that adds to them.
        unit.side.special_point = before;

        unit.update_status_by_passive();

        Assert.Equal(after, unit.side.special_point);
    }

    /// <summary>
    /// Action 0 stands for any action. The same effect gives nothing when it names slot 11, or when
    /// its unit is not the leader.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 500)]
    [InlineData(false, 0, 0)]
    [InlineData(true, 11, 0)]
    public void Special_points_of_a_talent_need_a_leader_and_any_action(bool leader_flag, int action, int points)
    {
        var effect = new
        {
            condition_kind = 1,
            kind = 201,
            ratio = 500,
            target_actions = new[] { action },
        };
        var unit = new SnapshotBuilder()
            .Passive("talent", null, effect)
            .Unit(new { leader_flag, passive_ability_code = "talent" })
            .Start()
            .battle.player_units[0];

        unit.update_status_by_passive();

        Assert.Equal(points, unit.side.special_point);
    }

    /// <summary>
    /// An empty list sets no limit. Attribute 10 and kind "02" fit the units of this battle, 11 and
    /// "03" do not, and one list that does not fit is enough to rule the passive out. Condition 0
    /// is not for the start of the battle.
    /// </summary>
    [Theory]
    [InlineData(1, new int[0], new string[0], 50)]
    [InlineData(1, new[] { 10 }, new[] { "02" }, 50)]
    [InlineData(1, new[] { 11 }, new string[0], 0)]
    [InlineData(1, new int[0], new[] { "03" }, 0)]
    [InlineData(0, new int[0], new string[0], 0)]
    public void Only_passives_for_this_unit_and_this_moment_count(
        int condition_kind,
        int[] target_attributes,
        string[] target_kinds,
        int ratio
    )
    {
        var battle = new SnapshotBuilder()
            .Passive(
                "talent",
                new { target_attributes, target_kinds },
                new
                {
                    condition_kind,
                    kind = 12,
                    ratio = 50,
                }
            )
            .Unit(new { passive_ability_code = "talent" })
            .Rival(new { passive_ability_code = "talent" })
            .Start()
            .battle;

        // The same rules must hold for a player's unit and for a rival, so both go through the
        // same check.
        foreach (var unit in new PartyUnit[] { battle.player_units[0], battle.pvprival_units[0] })
        {
            unit.update_status_by_passive();
            Assert.Equal(ratio, unit.total_critical_ratio);
        }
    }

    /// <summary>
    /// The kind of the effect decides which actions set it off, and target_actions names the slots
    /// whose recast gets shorter. Two equal effects add up to 4 for each slot.
    /// </summary>
    [Theory]
    [InlineData(214, new[] { 1 })]
    [InlineData(215, new[] { 11, 12, 13 })]
    [InlineData(216, new[] { 21, 22, 23 })]
    public void Actions_shorten_the_recast_of_the_named_slots(int kind, int[] actions)
    {
        var effect = new
        {
            kind,
            amount = 2,
            target_actions = new[] { 11, 21 },
        };
        var amounts = Start(effect, effect).recast_amount_when_actions!;

        Assert.Equal(actions, amounts.Keys.Select(action => (int)action));
        Assert.All(amounts.Values, slots => Assert.Equal(new Dictionary<int, int> { [11] = 4, [21] = 4 }, slots));
    }

    /// <summary>
    /// The jab turns into the hook after 2 uses. An amount of 1 leaves it in place with one use
    /// counted; with 2 the hook takes over, starts at 0 uses and remembers where it came from.
    /// </summary>
    [Theory]
    [InlineData(1, "jab")]
    [InlineData(2, "hook")]
    public void Uses_that_a_passive_counts_lead_on_to_the_next_ability(int amount, string expected)
    {
        var attack = new { kind = 1, target_kind = 11 };
        var builder = new SnapshotBuilder()
            .Ability(
                "jab",
                new
                {
                    mp = 10,
                    next_active_ability_code = "hook",
                    next_change_count = 2,
                },
                attack
            )
            .Ability(
                "hook",
                new
                {
                    mp = 10,
                    charge_type = 1,
                    recast_sec = 9,
                },
                attack
            )
            .Passive(
                "practice",
                null,
                new
                {
                    condition_kind = 1,
                    kind = 212,
                    amount,
                    target_actions = new[] { 11 },
                },
                new
                {
                    condition_kind = 1,
                    kind = 35,
                    ratio = 100,
                }
            );
        var fighter = new { active_ability_codes = new[] { "jab" }, passive_ability_code = "practice" };
        var battle = builder.Unit(fighter).Rival(fighter).Start().battle;
        var unit = battle.player_units[0];

        unit.update_status_by_passive();
        battle.pvprival_units[0].update_status_by_passive();

        var ability = unit.active_abilities[0];
        Assert.Equal(expected, ability.code);
        // The hook can be cast at once, although it has a recast of 9 seconds.
        Assert.True(ability.can_cast);
        Assert.Equal(expected == "hook" ? "jab" : "", ability.prev_active_ability_code);
        Assert.Equal(expected == "hook" ? 0 : 1, unit.active_ability_use_count[expected]);
        // The ability is in the list and in the chain, and still pays the dearer price once.
        Assert.Equal(11, ability.mp);
        // A rival's uses are not counted.
        Assert.Equal("jab", battle.pvprival_units[0].active_abilities[0].code);
    }
}
