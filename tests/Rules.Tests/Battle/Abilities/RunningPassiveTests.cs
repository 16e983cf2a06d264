/*
 * Checks passives that are weighed anew at each question, in contrast to those applied once at the
 * start of a battle. One helper builds a unit whose talent adds half the damage under a given
 * condition; the tests then change the battle, the hit or the target and ask passive_bonus for the
 * sum. A bonus of 0 means that the condition does not hold.
 */
using static BattleServer.ActiveAbilityConst;
using static BattleServer.PassiveAbilityConst;

namespace BattleServer.Tests;

public class RunningPassiveTests
{
    /// <summary>A unit with 400 of 1000 HP, 300 of 1000 MP and 1500 special points, whose talent adds half the damage under a condition.</summary>
    static PlayerUnit Start(CONDITION_KIND condition_kind, int[] condition_details, int passive_timer = 0)
    {
        // The ratio is in thousandths, so 500 comes back as 0.5.
        var effect = new
        {
            kind = EFFECT_KINDS.attack_damage_buff,
            ratio = 500,
            condition_kind,
            condition_details,
            passive_timer,
        };
        var unit = new SnapshotBuilder()
            .Passive("talent", null, effect)
            .Ability("threefold", new { attack_count = 3 }, new { kind = 1, target_kind = 11 })
            .Unit(
                new
                {
                    real_hp = 400,
                    real_mp = 300,
                    active_ability_codes = new[] { "threefold" },
                    passive_ability_code = "talent",
                }
            )
            .Start()
            .battle.player_units[0];
        unit.side.special_point = 1500;
        return unit;
    }

    /// <summary>
    /// The bounds for points, HP and MP include the value itself, as the pairs one step apart show.
    /// The attack count must match exactly: 3 hits do not satisfy a condition of 2. A passive for
    /// the start of the battle adds nothing here.
    /// </summary>
    [Theory]
    [InlineData(CONDITION_KIND.none, 0, true)]
    [InlineData(CONDITION_KIND.battle_start, 0, false)]
    [InlineData(CONDITION_KIND.attack_count, 3, true)]
    [InlineData(CONDITION_KIND.attack_count, 2, false)]
    [InlineData(CONDITION_KIND.higher_special_point, 1500, true)]
    [InlineData(CONDITION_KIND.higher_special_point, 1501, false)]
    [InlineData(CONDITION_KIND.lower_special_point, 1500, true)]
    [InlineData(CONDITION_KIND.lower_special_point, 1499, false)]
    [InlineData(CONDITION_KIND.higher_hp, 400, true)]
    [InlineData(CONDITION_KIND.higher_hp, 401, false)]
    [InlineData(CONDITION_KIND.lower_hp, 400, true)]
    [InlineData(CONDITION_KIND.lower_hp, 399, false)]
    [InlineData(CONDITION_KIND.higher_mp, 300, true)]
    [InlineData(CONDITION_KIND.higher_mp, 301, false)]
    [InlineData(CONDITION_KIND.lower_mp, 300, true)]
    [InlineData(CONDITION_KIND.lower_mp, 299, false)]
    public void A_passive_counts_while_its_condition_holds(CONDITION_KIND kind, int detail, bool holds)
    {
        var unit = Start(kind, [detail]);

        Assert.Equal(holds ? 0.5f : 0, unit.passive_bonus(EFFECT_KINDS.attack_damage_buff, unit.active_abilities[0].main_effect));
    }

    /// <summary>
    /// The ability makes 3 hits, but each is judged as a single one. A condition of 3 therefore
    /// fails and the hits take 100 each, while a condition of 1 holds and they take 150, leaving
    /// 550 of 1000 HP. The ability's own count must still be 3 after the cast.
    /// </summary>
    [Theory]
    [InlineData(3, 100)]
    [InlineData(1, 150)]
    public void Hits_that_are_spread_by_chance_are_single_ones(int attack_count, int damage)
    {
        var unit = Start(CONDITION_KIND.attack_count, [attack_count]);
        unit.active_abilities[0].main_effect.kind = ABILITY_KIND.random_attack;
        var enemy = unit.battle.enemy_units[0];

        unit.cast_ability(unit.active_abilities[0]);

        Assert.Equal((1000 - 3 * damage, 3), (enemy.real_hp, unit.active_abilities[0].attack_count));
    }

    [Theory]
    [InlineData(CONDITION_KIND.critical, true, false, false)]
    [InlineData(CONDITION_KIND.@double, false, true, false)]
    [InlineData(CONDITION_KIND.counter, false, false, true)]
    public void Some_passives_are_for_one_kind_of_hit(CONDITION_KIND kind, bool critical, bool twice, bool counter)
    {
        var unit = Start(kind, []);

        Assert.Equal(0.5f, Bonus(critical, twice, counter));
        // The two other marks are set and the right one is missing, which shows that the passive
        // does not answer to just any special hit.
        Assert.Equal(0, Bonus(!critical, !twice, !counter));

        float Bonus(bool critical, bool twice, bool counter) =>
            unit.passive_bonus(EFFECT_KINDS.attack_damage_buff, null, new DamageInfo(critical, twice, counter));
    }

    [Theory]
    [InlineData(ABILITY_KIND.poison)]
    [InlineData(ABILITY_KIND.stun)]
    public void Some_passives_are_against_the_ill(ABILITY_KIND ailment)
    {
        // The condition names the ailment by its ability kind, and what is looked at is the timer
        // on the target.
        var unit = Start(CONDITION_KIND.attached_debuff, [(int)ailment]);
        var enemy = unit.battle.enemy_units[0];
        Assert.Equal(0, unit.passive_bonus(EFFECT_KINDS.attack_damage_buff, target: enemy));

        // Both ailments are set at once, as each row asks about one of them.
        enemy.dot_timer = enemy.stun_timer = new();
        Assert.Equal(0.5f, unit.passive_bonus(EFFECT_KINDS.attack_damage_buff, target: enemy));
    }

    /// <summary>
    /// The timer is in seconds and the battle time in milliseconds, compared in whole seconds. With
    /// 30 the passive begins once more than 30 have passed, so 30,999 is too early and 31,000 is
    /// not. With -30 it counts while fewer than 30 have passed.
    /// </summary>
    [Theory]
    [InlineData(30, 30_999, false)]
    [InlineData(30, 31_000, true)]
    [InlineData(-30, 29_999, true)]
    [InlineData(-30, 30_000, false)]
    public void A_passive_can_begin_late_or_end_early(int passive_timer, long total_time, bool counts)
    {
        var unit = Start(CONDITION_KIND.none, [], passive_timer);
        unit.battle.total_time = total_time;

        Assert.Equal(counts ? 0.5f : 0, unit.passive_bonus(EFFECT_KINDS.attack_damage_buff));
    }
}
