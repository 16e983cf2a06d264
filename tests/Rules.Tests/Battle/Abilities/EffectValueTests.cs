/*
 * Checks the numbers an ability effect works out before any damage is dealt: the bonus from a stat
 * of its caster, the gross offense and the ratio for conditional damage. The values are read
 * straight from the effect, without a cast. One helper gives the caster stats and buffs that
 * differ from each other, so that a result shows which stat was used.
 */
namespace BattleServer.Tests;

public class EffectValueTests
{
    static ActiveAbilityEffect Effect(object effect, object? ability = null)
    {
        var fighter = new
        {
            active_ability_codes = new[] { "ability" },
            total_strength = 10,
            total_intellect = 20,
            total_dexterity = 30,
            total_agility = 40,
            total_mind = 200,
            total_offense = 100,
            total_defense = 60,
        };
        var unit = new SnapshotBuilder().Ability("ability", ability, effect).Unit(fighter).Start().battle.player_units[0];
        // Buffs are percentages. The one for mind comes from a timer, the other four from fields.
        unit.mind_buff_timer = new() { value = 10 };
        (unit.strength_bonus, unit.intellect_bonus, unit.dexterity_bonus, unit.agility_bonus) = (100, 50, 20, 10);
        return unit.active_abilities[0].main_effect;
    }

    /// <summary>
    /// The buff is applied before the ratio: strength 10 with 100 percent more is 20, and half of
    /// that is 10; mind 200 with 10 percent more gives 110. Offense and defense are halved as they
    /// are, and 0 and 8 name no stat.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(2, 15)]
    [InlineData(3, 18)]
    [InlineData(4, 22)]
    [InlineData(5, 110)]
    [InlineData(6, 50)]
    [InlineData(7, 30)]
    [InlineData(0, 0)]
    [InlineData(8, 0)]
    public void A_stat_of_the_caster_adds_to_the_effect(int revision_attr, int expected) =>
        Assert.Equal(expected, Effect(new { revision_attr, revision_ratio = 0.5f }).revision_bonus);

    /// <summary>
    /// The two elements give 200 and the strength bonus 10. A ratio of 0 counts as 1, and 1.5
    /// raises the elements alone: 300 + 10. A limit of 0 sets no bound.
    /// </summary>
    [Theory]
    [InlineData(0f, 0, 0, 210)]
    [InlineData(1.5f, 0, 0, 310)]
    [InlineData(1.5f, 500, 0, 500)]
    [InlineData(1.5f, 0, 250, 250)]
    public void Gross_offense_adds_up_the_elements_within_bounds(float damage_ratio, int lower, int upper, int expected)
    {
        var effect = new
        {
            damage_ratio,
            main_bonus_attrs = new[] { 10, 11 },
            revision_attr = 1,
            revision_ratio = 0.5f,
        };

        Assert.Equal(expected, Effect(effect, new { value_lower_limiter = lower, value_upper_limiter = upper }).gross_offense);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Damage_grows_only_while_its_condition_holds(int conditional_damage_kind)
    {
        var effect = Effect(new { conditional_damage_kind, conditional_damage_ratio = 1.5f });
        var battle = effect.active_ability.unit.battle;
        var enemy = (EnemyUnit)battle.enemy_units[0];
        Assert.Equal(1, effect.conditional_damage_ratio_for(enemy, default));

        // Just the condition under test is made true, so that no other one can account for the
        // ratio.
        enemy.dot_timer = conditional_damage_kind == 3 ? new() : null;
        enemy.stun_timer = conditional_damage_kind == 4 ? new() : null;
        enemy.stance_timer = conditional_damage_kind == 5 ? battle.timer.add(10, false, null) : null;

        Assert.Equal(
            1.5f,
            effect.conditional_damage_ratio_for(enemy, new DamageInfo(conditional_damage_kind == 1, conditional_damage_kind == 2))
        );
        // A ratio of 0 counts as 1 even while the condition holds; otherwise it would wipe out the
        // damage.
        effect.conditional_damage_ratio = 0;
        Assert.Equal(1, effect.conditional_damage_ratio_for(enemy, new DamageInfo(true, true)));
    }
}
