/*
 * Checks the arithmetic of ability damage and of resistance to ailments with numbers that can be
 * followed by hand. Start pits one unit with the ability "strike" against one enemy, where a plain
 * hit does 100 and the enemy has 1000 hit points; each test then bends one side. Some tests cast
 * the ability and read hit points and the shown effects, others ask Damage for the bare number.
 * Battles with chance in them get FixedRandom(0), so results repeat.
 */
using Newtonsoft.Json.Linq;

namespace BattleServer.Tests;

public class AbilityDamageTests
{
    /// <summary>
    /// The rows bend the plain hit of 100. Resistances count in thousandths: 505 leaves 49.5, shown
    /// as 50, and only the resistance to an element of the ability matters. Damage never turns into
    /// healing: defence 500 or a ratio of -2.5 gives 0. A critical hit does 150, and a chance of
    /// 1200 turns its surplus into 5 more. A double strike adds a hit of 100 without the ratio of
    /// 3.0, but not for magic. Revenge includes its limit: 300 of 1000 hit points is 30 percent and
    /// doubles the hit, 301 doesn't.
    /// </summary>
    [Theory]
    [InlineData("{}", "{}", "{}", "{}", -100)]
    [InlineData("{}", "{ attack_count: 3 }", "{ revision_attr: 4, revision_ratio: 0.5 }", "{}", -150, -100, -100)]
    [InlineData("{}", "{}", "{ damage_ratio: 2.5 }", "{}", -250)]
    [InlineData("{}", "{}", "{ damage_ratio: -2.5 }", "{}", 0)]
    [InlineData("{}", "{}", "{ main_bonus_attrs: [] }", "{}", 0)]
    [InlineData("{}", "{}", "{}", "{ total_defense: 200 }", -50)]
    [InlineData("{}", "{}", "{}", "{ total_defense: 500 }", 0)]
    [InlineData("{}", "{}", "{}", "{ total_resistance_attr10: 505 }", -50)]
    [InlineData("{}", "{}", "{ main_bonus_attrs: [11] }", "{ total_resistance_attr11: 500 }", -50)]
    [InlineData("{}", "{}", "{ main_bonus_attrs: [12] }", "{ total_resistance_attr12: 500 }", -50)]
    [InlineData("{}", "{}", "{ main_bonus_attrs: [20] }", "{ total_resistance_attr20: 500 }", -50)]
    [InlineData("{}", "{}", "{ main_bonus_attrs: [21] }", "{ total_resistance_attr21: 500 }", -50)]
    [InlineData("{}", "{}", "{ main_bonus_attrs: [2] }", "{ total_resistance_attr10: 505 }", -100)]
    [InlineData("{}", "{ value_lower_limiter: 150 }", "{}", "{}", -150)]
    [InlineData("{}", "{ value_upper_limiter: 60 }", "{}", "{}", -60)]
    [InlineData("{}", "{}", "{}", "{ weakness_weapon_kinds: [3, 2], weakness_weapon_kinds_resistance: [500, 1500] }", -150)]
    [InlineData("{ total_critical_ratio: 1000 }", "{}", "{}", "{}", -150)]
    [InlineData("{ total_critical_ratio: 1200 }", "{}", "{}", "{}", -155)]
    [InlineData("{ total_critical_ratio: 300 }", "{}", "{ kind: 51 }", "{}", -157)]
    [InlineData("{ total_double_ratio: 1000 }", "{}", "{ damage_ratio: 3.0 }", "{}", -300, -100)]
    [InlineData("{ total_double_ratio: 1000 }", "{ magic_flg: true }", "{ damage_ratio: 3.0 }", "{}", -300)]
    [InlineData("{ real_hp: 300 }", "{}", "{ revenge_hp_ratio: 30, revenge_damage_ratio: 200 }", "{}", -200)]
    [InlineData("{ real_hp: 301 }", "{}", "{ revenge_hp_ratio: 30, revenge_damage_ratio: 200 }", "{}", -100)]
    public void A_hit_follows_from_both_units_and_the_ability(string unit, string ability, string effect, string enemy, params int[] hits)
    {
        var battle = Start(unit, ability, effect, enemy);
        var target = battle.enemy_units[0];

        battle.player_units[0].cast_ability(battle.player_units[0].active_abilities[0]);

        var shown = target.pop_effect_infos()[0].Object;
        // One entry for each strike, in order, so a wrong split fails even where the sum is right.
        Assert.Equal(hits, shown["hp_value"].List.Select(value => value.Int));
        // The strikes -150, -100 and -100 must leave 650.
        Assert.Equal(1000 + hits.Sum(), target.real_hp);
    }

    [Fact]
    public void Hits_beyond_all_measure_kill()
    {
        // A single hit is far above 2,147,483,647, the largest int. If it wrapped round to a
        // negative number, the enemy would survive.
        var battle = Start("{ total_offense: 2000000000 }", "{ attack_count: 3 }", "{ damage_ratio: 9.0 }", "{}");

        battle.player_units[0].cast_ability(battle.player_units[0].active_abilities[0]);

        Assert.True(battle.enemy_units[0].dead);
    }

    [Fact]
    public void Special_matchups_and_statuses_multiply_the_damage()
    {
        var battle = Start(
            "{ sp_attack_units: [{ sp_attack_enemy: '', hp: 20 }, { sp_attack_enemy: 'other', hp: 90 }] }",
            "{}",
            "{}",
            "{}"
        );
        var (unit, enemy) = (battle.player_units[0], battle.enemy_units[0]);
        // Of each list only the three strongest count: 30 + 20 + 10 - 40 - 10 = 10, and the 5 is
        // left out.
        Add(unit.attack_damage_buff_timers, 30, 20, 10, 5);
        Add(unit.attack_damage_debuff_timers, -40, -10);
        // These run from weak to strong, so taking the first three would give 30 instead of -60 +
        // 110 = 50. Both statuses of 50 count, although their names are the same.
        Add(enemy.defence_damage_buff_timers, -5, -10, -20, -30);
        Add(enemy.defence_damage_debuff_timers, 5, 10, 50, 50);

        Assert.Equal((10, 50), (unit.total_attack_damage_change_value, enemy.total_defence_damage_change_value));
        // 100 × 1.2 × 1.1 × 1.5 = 198: the matchup of 20 percent, then the two sums above. The
        // matchup with 'other' adds nothing.
        Assert.Equal(198, Damage(unit, enemy));

        void Add(StackedStatuses statuses, params int[] values)
        {
            foreach (var value in values)
                statuses.Add(new StackedStatus($"of {value}", battle.timer.add(30, false, null), value));
        }
    }

    [Fact]
    public void A_fighter_can_be_hardened_against_a_monster()
    {
        var battle = Start("{ sp_defense_weapons: [{ sp_attack_enemy: 'enemy_1100', hp: 30 }] }", "{}", "{}", "{}");

        // Here the enemy strikes and the player's unit is the target. Its 30 percent against
        // 'enemy_1100' takes 100 down to 70.
        Assert.Equal(70, Damage(battle.enemy_units[0], battle.player_units[0]));
    }

    [Fact]
    public void In_a_duel_damage_is_a_twelfth()
    {
        var battle = new SnapshotBuilder()
            .Ability("strike", null, new { kind = 1, target_kind = 11 })
            .Unit(new { active_ability_codes = new[] { "strike" }, total_offense = 1200 })
            .Rival()
            .Start()
            .battle;

        // 1200 / 12 = 100. In a duel enemy_units holds the rival's units.
        Assert.Equal(100, Damage(battle.player_units[0], battle.enemy_units[0]));
    }

    [Fact]
    public void Only_its_element_wears_a_barrier_down_and_the_rest_goes_through()
    {
        var battle = new SnapshotBuilder()
            .Ability("fire", null, new { kind = 1, target_kind = 13 })
            .Ability(
                "water",
                null,
                new
                {
                    kind = 1,
                    target_kind = 13,
                    main_bonus_attrs = new[] { 11 },
                }
            )
            .Unit(new { active_ability_codes = new[] { "fire", "water" } })
            .Wave(new { attribute_barrier_kind = 10, attribute_barrier_hp = 150 })
            .Start(new FixedRandom(0))
            .battle;
        var (unit, enemy) = (battle.player_units[0], (EnemyUnit)battle.enemy_units[0]);

        // The order of the casts matters, as the barrier keeps its losses. Water, element 11,
        // neither wears down the barrier of element 10 nor gets past it.
        unit.cast_ability(unit.active_abilities[1]);
        Assert.Equal((150, 1000), (enemy.real_barrier_hp, enemy.real_hp));
        unit.cast_ability(unit.active_abilities[0]);
        Assert.Equal((50, 1000), (enemy.real_barrier_hp, enemy.real_hp));
        // Only 50 of the barrier are left. They swallow half of the hit, and the other 50 reach
        // the enemy: 1000 - 50 = 950.
        unit.cast_ability(unit.active_abilities[0]);
        Assert.Equal(950, enemy.real_hp);
    }

    [Fact]
    public void A_special_skill_of_the_tutorial_fells_everything()
    {
        // By the usual rules three hits of about 50 would hardly scratch 900000 hit points.
        var battle = Start("{}", "{ special: true, attack_count: 3 }", "{}", "{ max_hp: 900000, total_resistance_attr10: 505 }");
        battle.players[0].limit_break_tutorial = true;

        battle.player_units[0].cast_ability(battle.player_units[0].active_abilities[0]);

        var told = battle.enemy_units[0].pop_effect_infos()[0];
        // The three strikes are shown as a single one that takes everything, and the resistance of
        // 505 is passed over, as the ratio 1.0 below tells.
        Assert.Equal((0, 1), (battle.enemy_units[0].real_hp, told["hp_value"].List.Count));
        Assert.Equal("1.0", told["attr_ratio"].ToString());
    }

    /// <summary>
    /// Stun resistance stays within 0 and 1000, while poison has only the upper bound: -10 stays
    /// -10.
    /// </summary>
    [Theory]
    [InlineData(400, -10, 400, 0, 400)]
    [InlineData(1500, 1500, 1000, 1000, 1000)]
    public void Ailments_are_resisted_within_bounds_and_always_under_protection(int ratio, int poison, int stun, int least, int silence)
    {
        var battle = Start(
            $"{{ total_stun_resistance_ratio: {ratio}, total_silence_resistance_ratio: {ratio}, total_poison_resistance_ratio: {poison} }}",
            "{}",
            "{}",
            "{}"
        );
        var unit = battle.player_units[0];

        Assert.Equal(
            (stun, silence, Math.Min(poison, 1000)),
            (unit.stun_resistance_ratio, unit.silence_resistance_ratio, unit.poison_resistance_ratio)
        );
        // One step past the lower bound, -1, must give 0; one step inside the upper bound, 999,
        // must stay as it is.
        unit.total_stun_resistance_ratio = least - 1;
        Assert.Equal(Math.Max(least - 1, 0), unit.stun_resistance_ratio);
        // Protection overrides the computed values, even the poison resistance of -10.
        unit.protect_buff_timer = new();
        Assert.Equal((1000, 1000, 1000), (unit.stun_resistance_ratio, unit.silence_resistance_ratio, unit.poison_resistance_ratio));
    }

    /// <summary>
    /// Only calculates the main effect; nothing is cast, so the target keeps its hit points.
    /// </summary>
    static int Damage(Unit unit, Unit target) => unit.calc_ability_damage(unit.active_abilities[0].main_effect, target).damage;

    /// <summary>A unit with one ability against one enemy; every draw that can be won is won.</summary>
    static Battle Start(string unit, string ability, string effect, string enemy)
    {
        var fields = JObject.Parse(unit);
        // Set after parsing, so the unit has "strike" whatever else a test gives it.
        fields["active_ability_codes"] = new JArray("strike");
        // The default effect. What the test passes is merged over it, so { kind: 51 } replaces the
        // kind and keeps the target.
        var attack = JObject.Parse("{ kind: 1, target_kind: 13 }");
        attack.Merge(JObject.Parse(effect));
        return new SnapshotBuilder()
            .Ability("strike", JObject.Parse(ability), attack)
            .Unit(fields)
            .Wave(JObject.Parse(enemy))
            .Start(new FixedRandom(0))
            .battle;
    }
}
