/*
 * Checks when a unit may use an ability: whether it is charged and affordable, whether silence
 * forbids it, and whether the statuses it asks for are there. The status tests share Start, which
 * gives a unit two abilities that grant a status and a third that requires it. They cast, ask
 * can_use_ability, call consume_buff and ask again, so the order of the calls is what is being
 * tested.
 */
using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class UsabilityTests
{
    /// <summary>
    /// Costs may be met exactly: 30 percent of 1000 hp is 300, so 300 suffices and 299 does not. In
    /// the row with 100000000 hp, multiplying by 30 before dividing gives 3000000000, beyond the
    /// range of an int, yet the ability must stay usable. A required status that is not defined
    /// makes the ability unusable without an error.
    /// </summary>
    [Theory]
    [InlineData("{}", "{}", true)]
    [InlineData("{ recast_sec: 10, charge_type: 1 }", "{}", false)]
    [InlineData("{ mp: 500 }", "{ real_mp: 500 }", true)]
    [InlineData("{ mp: 500 }", "{ real_mp: 499 }", false)]
    [InlineData("{ reduce_hp_ratio: 30 }", "{ real_hp: 300 }", true)]
    [InlineData("{ reduce_hp_ratio: 30 }", "{ real_hp: 299 }", false)]
    [InlineData("{ reduce_hp_ratio: 30 }", "{ max_hp: 100000000, real_hp: 30000000 }", true)]
    [InlineData("{ required_buff_codes: ['unknown'], required_buff_amount: 1 }", "{}", false)]
    public void An_ability_must_be_ready_and_affordable(string ability, string unit, bool usable)
    {
        var fields = JObject.Parse(unit);
        // Added after parsing, so each row lists only the fields it is about.
        fields["active_ability_codes"] = new JArray("it");
        var battle = new SnapshotBuilder().Ability("it", JObject.Parse(ability), new { kind = 3 }).Unit(fields).Start().battle;

        Assert.Equal(usable, battle.player_units[0].active_abilities[0].can_use_ability);
    }

    [Fact]
    public void Silence_forbids_spells_alone()
    {
        var battle = new SnapshotBuilder()
            .Ability("spell", new { silence_flg = true }, new { kind = 3 })
            .Ability("skill", null, new { kind = 3 })
            .Unit(new { active_ability_codes = new[] { "spell", "skill" } })
            .Start()
            .battle;
        var unit = battle.player_units[0];
        unit.silence_timer = new();

        // The results follow the order of the unit's ability codes: the spell is refused and the
        // skill, which lacks silence_flg, is allowed.
        Assert.Equal([false, true], unit.active_abilities.Select(unit.can_use_ability));
    }

    /// <summary>
    /// For kinds that can help or harm, the sign of the bonus has to agree with buff. A positive
    /// one is the buff for most of them, but resist and defence_damage turn it round: -10 is the
    /// buff and 10 the debuff.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.regene, true)]
    [InlineData(ABILITY_KIND.poison, false)]
    [InlineData(ABILITY_KIND.refresh, true)]
    [InlineData(ABILITY_KIND.anti_regene, false)]
    [InlineData(ABILITY_KIND.counter, true)]
    [InlineData(ABILITY_KIND.stun, false)]
    [InlineData(ABILITY_KIND.fog, false)]
    [InlineData(ABILITY_KIND.berserker, false)]
    [InlineData(ABILITY_KIND.silence, false)]
    [InlineData(ABILITY_KIND.collapse, false, -10)]
    [InlineData(ABILITY_KIND.protect, true)]
    [InlineData(ABILITY_KIND.mind, true, 10)]
    [InlineData(ABILITY_KIND.resist, true, -10)]
    [InlineData(ABILITY_KIND.resist, false, 10)]
    [InlineData(ABILITY_KIND.speed, true, 10)]
    [InlineData(ABILITY_KIND.speed, false, -10)]
    [InlineData(ABILITY_KIND.critical, true, 10)]
    [InlineData(ABILITY_KIND.critical, false, -10)]
    [InlineData(ABILITY_KIND._double, true, 10)]
    [InlineData(ABILITY_KIND._double, false, -10)]
    [InlineData(ABILITY_KIND.attack_damage, true, 10)]
    [InlineData(ABILITY_KIND.attack_damage, false, -10)]
    [InlineData(ABILITY_KIND.defence_damage, true, -10)]
    [InlineData(ABILITY_KIND.defence_damage, false, 10)]
    [InlineData(ABILITY_KIND.offense, true, 10)]
    [InlineData(ABILITY_KIND.offense, false, -10)]
    public void An_ability_can_ask_for_a_status_and_uses_it_up(ABILITY_KIND kind, bool buff, int main_bonus = 0)
    {
        // With an amount of 1, a single cast is enough to allow the asking ability, and a single
        // use takes that status away again.
        var unit = Start(kind, buff, main_bonus, is_total: false, amount: 1);
        var (first, asking) = (unit.active_abilities[0], unit.active_abilities[2]);

        Assert.False(unit.can_use_ability(asking));
        unit.cast_ability(first);
        Assert.True(unit.can_use_ability(asking));
        unit.consume_buff(asking);
        Assert.False(unit.can_use_ability(asking));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Statuses_that_have_run_the_longest_are_used_up_first(bool is_total)
    {
        var unit = Start(ABILITY_KIND.attack_damage, buff: true, main_bonus: 10, is_total, amount: 2);
        var asking = unit.active_abilities[2];
        unit.cast_ability(new ActiveAbility(unit, "first", 0));
        // Time must pass between the casts; otherwise both statuses would have run equally long
        // and neither would be the older one.
        unit.battle.timer.update(1000);
        unit.cast_ability(unit.active_abilities[1]);
        Assert.True(unit.can_use_ability(asking));
        unit.battle.timer.update(1000);
        // Two statuses were needed to pass the check above, but lowering the amount makes
        // consume_buff take just one, which shows which goes first.
        asking.required_buff_amount = 1;

        unit.consume_buff(asking);

        Assert.Equal((false, true), (unit.attack_damage_buff_timers.Has("first"), unit.attack_damage_buff_timers.Has("second")));
        // Raised to 2 again to show that the one status left no longer satisfies the first
        // requirement.
        asking.required_buff_amount = 2;
        Assert.False(unit.can_use_ability(asking));
    }

    /// <summary>A unit with two abilities that give it the status, and a third that asks for it.</summary>
    static PlayerUnit Start(ABILITY_KIND kind, bool buff, int main_bonus, bool is_total, int amount)
    {
        // Both granting abilities share this effect. Statuses are kept by ability code, so two
        // codes are needed to have two of them at once.
        var status = new
        {
            kind,
            target_kind = 4,
            main_bonus,
        };
        var asking = new
        {
            required_buff_codes = new[] { "asked" },
            required_buff_amount = amount,
            required_buff_is_total = is_total,
        };
        // The tests pick abilities by position, so the order of the codes matters: 0 and 1 grant
        // the status, 2 asks for it.
        return new SnapshotBuilder()
            .Buff("asked", kind, buff)
            .Ability("first", null, status)
            .Ability("second", null, status)
            .Ability("asking", asking, new { kind = 3, target_kind = 4 })
            .Unit(new { active_ability_codes = new[] { "first", "second", "asking" } })
            .Start(new FixedRandom(0))
            .battle.player_units[0];
    }
}
